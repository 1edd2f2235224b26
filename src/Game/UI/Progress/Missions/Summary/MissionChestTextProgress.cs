/*
 * Builds a compact chest widget once, with empty pictures and text, and fills it from a StarChest
 * on each Init. It reads the values at that moment only, so its owner must call Init again when
 * the stars change.
 */
namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>A star chest in small: its picture, and its stars against its price.</summary>
public sealed class MissionChestTextProgress : Component
{
    private Image chestSprite = null!;
    private Image starImg = null!;
    private Label starsCount = null!;
    private Image progressFiller = null!;

    public static MissionChestTextProgress Build() => Kit.Widget<MissionChestTextProgress>(chest =>
    [
        Kit.Box(
            Kit.Image("ui_fill").Tinted(Theme.Gold.Shade(0.8f)).Fill(4).Into(out chest.progressFiller),
            Kit.Heading("", Theme.SmallSize).Fill(new Insets(16, 0, 4, 0)).Into(out chest.starsCount))
            .On("ui_track").Fill(new Insets(48, 16, 0, 16)),
        Kit.Icon((Sprite?)null, 68).At(Anchor.Left).Into(out chest.chestSprite),
        Kit.Icon((Sprite?)null, 32).At(Anchor.BottomLeft, 36, 0).Into(out chest.starImg),
    ]).Height(Theme.SmallButtonHeight).GrowWidth();

    /// <summary>Without a chest it stays as it is.</summary>
    public void Init(StarChest? chest)
    {
        if (chest is not null)
        {
            chestSprite.Sprite = ManagerUtility.Sprite.GetChestSprite(chest.Sid);
            starImg.Sprite = ManagerUtility.Sprite.GetCurrencySprite(chest.StarSid);
            starsCount.Text = $"{chest.Stars}/{chest.Need}";
            // The cast makes this a fraction: 15 stars of 20 give 0.75, where integer division
            // would give 0 until the chest is full.
            progressFiller.FillAmount = (float)chest.Stars / chest.Need;
        }
    }
}
