/*
 * Shows one chest's picture, name and number of cards, and opens a hint about it on a tap. Build
 * ties the tap to ShowChestHint, which reads the data and the sprite that Init stores, so Init has
 * to run before the chest can be tapped.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>One chest on a league's page. A tap tells what it holds.</summary>
public sealed class LeagueChestInfo : Component
{
    private Image chestIcon = null!;
    private Label chestName = null!, cardsAmountText = null!;
    private LeagueChestData chestData = null!;

    public static LeagueChestInfo Build()
    {
        var chest = new LeagueChestInfo();
        var look = Kit.Column(
            Kit.Icon("ui_clear", 152).Into(out chest.chestIcon),
            Kit.Paragraph("", Theme.SmallSize).Height(60).Into(out chest.chestName),
            Kit.Row(Kit.Icon("icon_cards", 44), Kit.Heading("", Theme.BodySize).Into(out chest.cardsAmountText)).Gap(8));
        return Kit.Tappable(look.Gap(2).Pad(12).On(PanelStyle.Raised), chest.ShowChestHint).Named(nameof(LeagueChestInfo)).As(chest);
    }

    public void Init(LeagueChestData data)
    {
        chestData = data;
        chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(data.ChestSid);
        // A chest that storage does not know gets an empty name instead of failing.
        chestName.Saying(DataUtility.Storage.GetObjectBySid(data.ChestSid)?.title ?? "");
        cardsAmountText.Text = $"x{data.TotalCards}";
    }

    /// <summary>
    /// Passes on the name of the sprite that Init put on the icon, so the icon must have one by
    /// now.
    /// </summary>
    public void ShowChestHint() => WindowChestInfo.Describe(chestIcon.Node, chestData.ChestSid, chestIcon.Sprite!.Name);
}
