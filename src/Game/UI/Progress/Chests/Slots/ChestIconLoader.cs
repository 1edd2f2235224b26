namespace GaleFront.Game.UI.Progress.Chests.Slots;

/// <summary>Shows the picture of one chest that a template names.</summary>
public sealed class ChestIconLoader(Image chestIcon, int chestSid) : Component
{
    protected override void WhenCreated() => chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(chestSid);
}
