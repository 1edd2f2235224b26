/*
 * Lays out the chest panel: a bubble with a heading, the chest's contents and a zone of actions.
 * Build creates the tree, and Heading and Actions are instance methods because they store its
 * parts in the panel's fields. Those fields are null until Build has run. Parts that may need to
 * come and go separately are kept as nodes, and those that take text or pictures as labels and
 * images.
 */
namespace GaleFront.Game.UI.Progress.Chests.Hints;

public sealed partial class WindowChestInfo
{
    private const float verticalOffset = 24;
    /// <summary>
    /// Shared by the three buttons, so the action zone keeps its width whichever one is shown.
    /// </summary>
    private const float ActionWidth = 400;

    /// <summary>
    /// Fills the window and is the bubble's parent, so it is the area that PointAt keeps the bubble
    /// inside.
    /// </summary>
    public Node holderObject = null!;

    private Bubble mainHolder = null!;
    private Image chestIcon = null!;
    private Label chestNameText = null!;
    private Label chestLeagueText = null!;
    private Image chestLeagueIcon = null!;
    private ChestContents contentHolder = null!;
    /// <summary>
    /// Holds the divider too, so hiding it leaves no stray line under the contents.
    /// </summary>
    private Node bottomHolderObject = null!;
    private Node timerTextObject = null!;
    private Node timerIconObject = null!;
    private Node alreadyOpeningHolder = null!;
    private Label chestTimer = null!;
    private Node startOpeningHolder = null!;
    /// <summary>
    /// Built with an empty caption and no click action. Its face comes from the two holders inside
    /// it, one with a price and one with the Free text.
    /// </summary>
    private KitButton speedUpButton = null!;
    /// <summary>
    /// Wraps the gold icon and the number, so that both give way together to the Free text.
    /// </summary>
    private Node boostPriceHolder = null!;
    private Label boostThisChestPrice = null!;
    private Node freeBoostHolder = null!;
    private Node thisChestOpenedHolder = null!;

    /// <summary>
    /// The field keeps only the node, so the button is looked up on it at each call.
    /// </summary>
    public Button OpenButton => startOpeningHolder.Require<Button>();

    public static WindowChestInfo Build() => Kit.Widget<WindowChestInfo>(panel =>
    [
        Kit.Box(Bubble.Build(800, panel.Heading(), panel.contentHolder = ChestContents.Build(), panel.Actions()).Into(out panel.mainHolder))
            .Fill().Into(out panel.holderObject),
    ]).Fill();

    private LinearLayout Heading() => Kit.Row(
            Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.5f), 200), Kit.Icon((Sprite?)null, 132).Into(out chestIcon)).Size(132, 96),
            Kit.Column(
                    Kit.Heading("", Theme.SubtitleSize).Set(name => name.Gradient = Theme.Brass).Into(out chestNameText),
                    Kit.Note().FontSize(Theme.CaptionSize).Into(out chestLeagueText))
                .Gap(0).Aligned(Anchor.Left).GrowWidth(),
            Kit.Icon((Sprite?)null, 96).Into(out chestLeagueIcon))
        .GrowWidth();

    private LinearLayout Actions() => Kit.Column(
            Kit.Divider(),
            Kit.Row(
                    Kit.Column(
                            Kit.Note(ChestTexts.UnlockTime).Into(out timerTextObject),
                            Kit.Note(ChestTexts.OtherOpening).Into(out alreadyOpeningHolder),
                            Kit.Row(Kit.Icon("icon_clock", 48).Into(out timerIconObject), Kit.Heading().Into(out chestTimer)).Gap(8))
                        .Gap(2).GrowWidth(),
                    Kit.Button(ChestTexts.Start, ButtonStyle.Good, ConfirmChestOpen).Width(ActionWidth).Named("StartButton").Into(out startOpeningHolder),
                    Kit.Button("", ButtonStyle.Blue).Width(ActionWidth).Into(out speedUpButton).Holding(
                        Kit.Row(Kit.Icon("icon_gold", 48), Kit.Heading("", Theme.LeadSize).Into(out boostThisChestPrice)).Gap(4).Into(out boostPriceHolder),
                        Kit.Heading(ChestTexts.Free, Theme.LeadSize).Set(free => free.Gradient = Theme.Brass).Into(out freeBoostHolder)),
                    Kit.Button(ChestTexts.Take, ButtonStyle.Good, TakeOpenedChest).Width(ActionWidth).Named("TakeButton").Into(out thisChestOpenedHolder))
                .GrowWidth())
        .GrowWidth().Into(out bottomHolderObject);
}
