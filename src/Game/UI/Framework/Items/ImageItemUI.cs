namespace GaleFront.Game.UI.Framework.Items;

/// <summary>The base of every card and reward widget: an item's icon by its sid.</summary>
public class ImageItemUI : Component, ILoadImage
{
    public int sid;
    public Image? icon;
    public Action<Sprite?>? OnLoad;
    public Sprite? sprite;

    public virtual int Sid
    {
        get => sid;
        set => sid = value;
    }

    public virtual Image? Icon
    {
        get => icon;
        set => icon = value;
    }

    public void LoadIcon() => LoadIcon(sid);

    /// <summary>Shows another item's icon, and stays the widget of its own.</summary>
    public void LoadIcon(int specialSid)
    {
        sprite = ManagerUtility.Sprite.GetRewardSprite(specialSid);
        SetIconSprite();
    }

    public void SetIconSprite()
    {
        icon?.Sprite = sprite;
        OnLoad?.Invoke(sprite);
    }
}
