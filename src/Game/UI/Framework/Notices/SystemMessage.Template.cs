/*
 * Builds the toast's node tree and hands its parts to the fields that Show, Hide and Reposition
 * work on. The shade and the holder start hidden, so nothing is seen until Show runs. The arrow
 * hangs from the body's lower edge, and Reposition moves and flips it when the body has to go
 * under the point.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Notices;

public sealed partial class SystemMessage
{
    private const float WidestText = 820;
    /// <summary>
    /// Kept free at both ends of the body's edge, so that the arrow does not slide onto a corner.
    /// </summary>
    private const float CornerCut = 16;

    /// <summary>The toast on the canvas that lies over all others.</summary>
    public static SystemMessage Build()
    {
        var message = Kit.Widget<SystemMessage>(toast =>
        [
            Kit.Shade().Tagged(Canvases.OverMapTag).Hidden().Into(out toast.Fader),
            Kit.Column(
                Kit.Paragraph("").Into(out toast.messageText),
                Kit.Button("", ButtonStyle.Primary).Into(out toast.ActionButton),
                Kit.Image("ui_toast_arrow").At(Anchor.Bottom).Pivot(Anchor.Top).Into(out toast.arrowRect))
                .Gap(24).Pad(new Insets(48, 28)).On("ui_toast").At(Anchor.BottomLeft).Named("Toast").Into(out toast.messageBack)
                .With(new FadeGroup()).With(toast.tween = new TweenAlpha { From = 0, Curve = Curve.Through((0, 0), (0.04f, 1), (0.92f, 1), (1, 0)) })
                .Hidden().Into(out toast.messageHolder),
        ]).Fill();
        Kit.Canvas(Canvases.SystemOrder, message).Named(Canvases.SystemTag).Tagged(Canvases.SystemTag);
        return message;
    }
}
