namespace GaleFront.Game.UI.Social;

/// <summary>A lock that leaves its button in sight, grey and with a padlock.</summary>
public abstract class TabButtonLocker(Image lockIconImage) : SocialButtonLocker
{
    public override void UpdateButtonStatus()
    {
        if (Get<Button>() is null)
        {
            base.UpdateButtonStatus();
            return;
        }

        Require<Image>().Sprite = ManagerUtility.Sprite.GetSquareButton(!IsLocked);
        lockIconImage.SetActive(IsLocked);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        lockIconImage.Sprite = ManagerUtility.Sprite.lockedSprite;
    }
}
