using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Notices;

/// <summary>The shade that swallows touches while the server is being asked. It shows only when the answer is slow.</summary>
public sealed class BlockActivityWindow : Component
{
    private const float ShadeDelay = 0.8f;
    private const float TextDelay = 1;

    private TweenAlpha shadeTween = null!;
    private Node text = null!;
    private Label caption = null!;

    public static BlockActivityWindow Build() => Kit.Widget<BlockActivityWindow>(blocker =>
    [
        Kit.Shade().Tagged(Canvases.OverMapTag).With(new FadeGroup()).As(new TweenAlpha { From = 0, Delay = ShadeDelay }).Into(out blocker.shadeTween),
        Kit.Column(Kit.Spinner(), Kit.Heading().Into(out blocker.caption)).Pad(48).On(PanelStyle.Plain).Appearing().Hidden().Into(out blocker.text),
    ]).Fill().Hidden();

    public void Enable()
    {
        SetActive(true);
        shadeTween.Restart();
        After(TextDelay, ShowText);
    }

    /// <summary>Going inactive also stops the wait for the text.</summary>
    public void Disable()
    {
        text.SetActive(false);
        SetActive(false);
    }

    private void ShowText()
    {
        caption.Text = TextTranslate.GetTextByPath(CommonTexts.WaitingForServer);
        text.SetActive(true);
    }
}
