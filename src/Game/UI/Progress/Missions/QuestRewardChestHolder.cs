/*
 * Shows a star chest's progress or, once it is ready, the button that opens it. Build creates the
 * parts once and Init fills them for a given chest, so Init has to run before a tap can describe
 * or request the right one. MissionsTab calls Init again on state replies and stock updates, and
 * that is how the panel follows the player's stars.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>A tab's star chest: the stars collected for it, and the button that opens it once they are enough.</summary>
public sealed class QuestRewardChestHolder : Component
{
    /// <summary>How far the chest stands above the middle of the panel.</summary>
    private const float ChestRise = 96;

    private Button takeButton = null!;
    private Node progressHolder = null!;
    private Node readyLight = null!;
    private Image chestIcon = null!;
    private Image starIcon = null!;
    private Label chestName = null!;
    private Label chestLeague = null!;
    private ProgressBarWithText progressBar = null!;
    /// <summary>
    /// Kept from the last Init, because the tap and both requests run later and have no chest
    /// passed to them.
    /// </summary>
    private int chestSid;

    public Node Star => starIcon.Node;

    /// <summary>
    /// The lambda receives the new holder and stores the parts it will need later through Into. The
    /// progress bar and the take button fill the same box, so Init must show only one of them.
    /// </summary>
    public static QuestRewardChestHolder Build() => Kit.Widget<QuestRewardChestHolder>(holder =>
    [
        Kit.Box(Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.7f), 760), Fireworks.Glitter(new Vector2(150, 110), perSecond: 12).Tinted(Theme.Gold)).At(Anchor.Center, 0, ChestRise))
            .Fill(6).With(new ClipMask()).Into(out holder.readyLight),
        Kit.Column(
            Kit.Spacer(),
            Kit.Tappable(Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.45f), 420), Kit.Icon((Sprite?)null, 300).Into(out holder.chestIcon)).Size(300, 280), holder.OnChestClick)
                .Named("ChestButton"),
            Kit.Heading().Set(name => name.Gradient = Theme.Brass).Into(out holder.chestName),
            Kit.Heading("", Theme.CaptionSize).Tinted(Theme.QuietText).Into(out holder.chestLeague),
            Kit.Spacer(),
            Kit.Box(
                Kit.Box(
                    ProgressBarWithText.Build().Fill(new Insets(48, 22, 8, 22)).Into(out holder.progressBar),
                    Kit.Icon((Sprite?)null, 84).At(Anchor.Left, -8, 2).Into(out holder.starIcon))
                    .Fill().Into(out holder.progressHolder),
                Kit.Button(MissionTexts.OpenChest, ButtonStyle.Primary).Fill().Named("TakeChestButton").Into(out holder.takeButton))
                .Height(Theme.ButtonHeight).GrowWidth())
            .Gap(4).Fill(24),
    ]).On(PanelStyle.Plain);

    public void Init(StarChest chest, MissionsTypeEnum chestType)
    {
        chestSid = chest.Sid;
        // Assigned on each Init, so the handler is replaced and does not pile up. Contracts and
        // challenges both take the second branch, as they share a chest.
        takeButton.OnClick = chestType == MissionsTypeEnum.DailyQuests ? TakeDailyChest : TakeContractChallengeChest;
        takeButton.SetActive(chest.IsReady);
        readyLight.SetActive(chest.IsReady);
        progressHolder.SetActive(!chest.IsReady);
        progressBar.Init(chest.Stars, chest.Need);
        chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(chestSid);
        starIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(chest.StarSid);
        chestName.Text = TextTranslate.GetTitleForSid(chestSid);
        // A player without a league gets an empty line.
        chestLeague.Text = ManagerUtility.User.League?.Name ?? "";
    }

    /// <summary>
    /// Only describes the chest, ready or not; opening it is left to the take button.
    /// </summary>
    public void OnChestClick() => WindowChestInfo.Describe(chestIcon.Node, chestSid, $"{chestSid}");

    /// <summary>
    /// This chest is requested as a market item, one piece of its sid, while the daily one needs
    /// only the sid. Nothing on the panel changes here: the new state shows at the next Init, and a
    /// failed request calls CatchUp.
    /// </summary>
    public void TakeContractChallengeChest() =>
        ServerBridge.SendRequest(new GetQuestChestResponce(new BuyItemData(MarketType.Chest, chestSid, 1)) { OnFailed = ManagerUtility.User.CatchUp });

    public void TakeDailyChest() => ServerBridge.SendRequest(new GetDailyChestResponce(chestSid) { OnFailed = ManagerUtility.User.CatchUp });
}
