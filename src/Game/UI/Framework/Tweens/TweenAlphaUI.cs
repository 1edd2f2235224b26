namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Fades images and labels. A label on its own node keeps the colour that it had when the targets were collected.</summary>
public sealed class TweenAlphaUI : AlphaTween<Graphic>
{
    private Label? _thisText;
    private Color _thisTextColor;

    public override void ResetCache()
    {
        base.ResetCache();
        _thisText = Get<Label>();
        _thisTextColor = _thisText?.Color ?? default;
    }

    protected override void Apply(float newAlpha)
    {
        _thisText?.Color = _thisTextColor;
        base.Apply(newAlpha);
    }
}
