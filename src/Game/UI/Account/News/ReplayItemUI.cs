/*
 * Row that shows a sample battle between two sides, with fixed names, ratings and trophy change.
 * Build lays out the sides around a middle column, whose map button shows or hides a map over the
 * enemy's hand. Init must follow Build: it hides the map and sets up both hands with empty lists.
 */
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Account.News;

/// <summary>One battle of the replays list: both sides with their hands, and its map. No battle is recorded, so it shows a sample.</summary>
public sealed class ReplayItemUI : Component
{
    private Image mapImage = null!;
    private HandCardsHolder playerHand = null!;
    private HandCardsHolder enemyHand = null!;

    public static ReplayItemUI Build()
    {
        var item = new ReplayItemUI();
        // The map is added to the enemy's side with an inset of the plate's height plus 8, the gap
        // used in Side. It therefore covers the hand and leaves the name and rating visible;
        // change these sizes together.
        return Kit.Row(
            Side(AccountTexts.ReplayPlayer, Theme.BlueSide, "1 240", item.playerHand = HandCardsHolder.Build(origin: 0)),
            Kit.Column(
                Kit.Icon("icon_fight", 144),
                Kit.Chip(Kit.Icon("icon_trophy", 48), Kit.Heading("+28").Tinted(Theme.Good)),
                Kit.IconButton("menu_map", ButtonStyle.Secondary, item.ToggleMapImage).Named("MapButton")).Gap(Theme.Margin).GrowWidth(),
            Side(AccountTexts.ReplayEnemy, Theme.RedSide, "1 215", item.enemyHand = HandCardsHolder.Build(origin: 1))
                .Holding(Kit.Image("replay_map").Fill(new Insets(0, Theme.SmallButtonHeight + 8, 0, 0)).Appearing().Into(out item.mapImage)))
            .Pad(20).GrowWidth().On(PanelStyle.Raised).As(item);
    }

    public void Init()
    {
        mapImage.SetActive(false);
        playerHand.Init([]);
        enemyHand.Init([]);
    }

    /// <summary>
    /// Reads the node's own flag, so no separate field can fall out of step with what is shown.
    /// </summary>
    public void ToggleMapImage() => mapImage.SetActive(!mapImage.Node.ActiveSelf);

    private static LinearLayout Side(string name, Color side, string rating, HandCardsHolder hand) => Kit.Column(
        Kit.Row(
            Kit.Heading(name),
            Kit.Icon("icon_no_clan", 36),
            Kit.Label(ProfileTexts.NoClan, Theme.SmallSize),
            Kit.Spacer(),
            Kit.Icon("icon_trophy", 44),
            Kit.Heading(rating, Theme.LeadSize).Tinted(Theme.Gold))
            .Pad(new Insets(24, 0)).Height(Theme.SmallButtonHeight).GrowWidth().On("ui_plate", side.Shade(0.6f)),
        hand.On(PanelStyle.Well)).Gap(8);
}
