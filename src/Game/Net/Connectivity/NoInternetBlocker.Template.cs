/*
 * Builds the offline dialog over a shade, on a canvas of its own, and fills the blocker's holder
 * and fade fields for Show and Hide to use.
 */
using GaleFront.Game.UI.Framework;

namespace GaleFront.Game.Net.Connectivity;

public sealed partial class NoInternetBlocker
{
    private const int AboveEverything = 10_000;

    public static NoInternetBlocker Build()
    {
        var blocker = new NoInternetBlocker();
        var overlay = Kit.Box(
            Kit.Shade(),
            Kit.Column(
                Kit.Icon("icon_no_connection", 200),
                Kit.Title(CommonTexts.OfflineTitle),
                Kit.Paragraph(CommonTexts.OfflineText),
                Kit.Spinner(88)).Width((float)DialogSize.Small).Pad(56).On("ui_dialog"));

        // Starts hidden, since Show skips the fade while holder is active.
        overlay.Fill().Into(out blocker.holder).Hidden().As(new TweenAlpha { From = 0, To = 1 }).Into(out blocker.fade);
        return Kit.Canvas(AboveEverything, overlay).As(blocker);
    }
}
