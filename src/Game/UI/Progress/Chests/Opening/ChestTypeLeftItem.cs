/*
 * Pairs one chest picture with the number still to open, as a single row: Build lays it out empty,
 * and Init must fill it before it has anything to show.
 */
namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>How many chests of one kind are still to be opened.</summary>
public sealed class ChestTypeLeftItem : Component
{
    private Image chestIcon = null!;
    private Label chestsLeftText = null!;

    public static ChestTypeLeftItem Build()
    {
        // Created ahead of its contents so that the two parts can be stored in its fields as the
        // row is put together.
        var row = new ChestTypeLeftItem();
        return Kit.Row(Kit.Icon((Sprite?)null, 96).Into(out row.chestIcon), Kit.Heading().Into(out row.chestsLeftText)).As(row);
    }

    public void Init(int chestSid, int amountLeft) => (chestIcon.Sprite, chestsLeftText.Text) = (ManagerUtility.Sprite.GetChestSprite(chestSid), $"x{amountLeft}");
}
