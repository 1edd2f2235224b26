/*
 * Shows the endless chest's picture and one of two hints, depending on the ticket. Build makes
 * both hint labels empty. Init, which the progress panel calls on each reload, fills both and
 * shows the one that fits.
 */
namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Tells of the chest that a ticket's owner earns again and again after the last level.</summary>
public sealed class EndlessChest : Component
{
    private Image chestIcon = null!;
    private Label activeChestHint = null!;
    private Label inactiveChestHint = null!;

    public static EndlessChest Build()
    {
        var chest = new EndlessChest();
        return Kit.Row(
            Kit.Box(
                Kit.Glow(Theme.Energy.WithAlpha(0.6f), 200),
                Kit.Icon((Sprite?)null, 140).Into(out chest.chestIcon))
                .Size(140, 132),
            Kit.Column(
                Kit.Heading(PassTexts.EndlessChest, Theme.BodySize).Set(name => name.Gradient = Theme.Brass),
                Hint().Into(out chest.activeChestHint),
                Hint().Into(out chest.inactiveChestHint))
                .Gap(4).Aligned(Anchor.Left).GrowWidth())
            .Pad(new Insets(Theme.Gap, 0)).Width(576).GrowHeight().On(PanelStyle.Plain).As(chest);

        static Label Hint() => Kit.Paragraph("", Theme.SmallestSize).Aligned(Anchor.Left);
    }

    public void Init(bool ticketBought, int starsForChest, bool canTake)
    {
        // With no current pass there is no chest to look up, so the empty item's id is used.
        chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(DataUtility.BattlePasses.CurrentPass?.endlessChest ?? Constants.EMPTY_OBJECT_SID);
        // The order of the tests matters: a chest that is due has full colour, a ticket without
        // enough points gives 0.35 grey, and no ticket gives 0.8.
        chestIcon.Grey = canTake ? 0 : ticketBought ? 0.35f : 0.8f;
        activeChestHint.SetActive(ticketBought);
        inactiveChestHint.SetActive(!ticketBought);
        activeChestHint.Text = TextTranslate.Format(canTake ? PassTexts.EndlessChestReady : PassTexts.EndlessChestNeeds, starsForChest);
        inactiveChestHint.Text = TextTranslate.Format(PassTexts.EndlessChestLocked, Hex(Theme.Good), Hex(Theme.Gold), Hex(Theme.QuietText), starsForChest);
    }

    /// <summary>
    /// Two hex digits for each of red, green and blue, with alpha left out: (1, 0.2, 0) becomes
    /// 255, 51 and 0, and so FF3300.
    /// </summary>
    private static string Hex(Color color) => $"{Maths.RoundToInt(color.R * 255):X2}{Maths.RoundToInt(color.G * 255):X2}{Maths.RoundToInt(color.B * 255):X2}";
}
