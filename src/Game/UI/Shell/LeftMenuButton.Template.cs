/*
 * Builds the side bar button and hands its nodes and tweens to the fields that the rest of the
 * class works with. The two backgrounds become the elements swapped by Light, the growth tween
 * plays along with them, and the glow and badge are kept for the highlight and the notifications.
 * The locked look is fixed here once, since isLocked cannot change after creation.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Shell;

public sealed partial class LeftMenuButton
{
    private const float Width = 152;
    private const float Height = 122;

    /// <summary>The tag of a button's icon, to which rewards fly.</summary>
    public static string TagOf(LeftMenuButtonType type) => $"{type}WindowButton";

    /// <summary>Named after its tab: "MapButton", "CardsButton" and so on.</summary>
    public static LeftMenuButton Build(LeftMenuButtonType type, string picture, string caption, bool isLocked = false)
    {
        var button = new LeftMenuButton
        {
            buttonType = type,
            isLocked = isLocked,
            hideInTutorial = type is not (LeftMenuButtonType.Map or LeftMenuButtonType.Cards),
        };
        // This one tween is both attached to the icon and listed in toggleElementsTweens, so
        // lighting the button makes its icon grow by 12 percent.
        var growth = new TweenScale(1, 1.12f) { Duration = Theme.EaseTime, Curve = Curve.EaseOutBack };
        var plain = Kit.Image("ui_panel_raised").Fill().Tinted(button.isLocked ? Theme.QuietText : Color.White);
        var lit = Kit.Image("ui_panel_accent").Fill();
        (button.toggleElements, button.deactiveteWhileActive, button.toggleElementsTweens) = ([lit.Node], [plain.Node], [growth]);

        // The two backgrounds come first so that the rest lies over them. The growth tween scales
        // the icon and the arc tween scales the tagged box around it, so the two effects do not
        // write to the same node.
        var look = Kit.Box(
            plain,
            lit,
            Kit.Glow(Theme.Gold, 150).At(Anchor.Center, 0, 14).As(new TweenAlpha { From = 0, To = 0.7f }).Into(out button.highlightTween),
            Kit.Box(Kit.Icon(picture, 76).With(growth).Set(icon => icon.Grey = button.isLocked ? 0.55f : 0)).At(Anchor.Center, 0, 15)
                .Tagged(TagOf(type)).With(new TweenScale(1, 1.3f) { Curve = Curve.Arc }),
            Kit.Heading(caption, Theme.SmallSize).Tinted(button.isLocked ? Theme.QuietText : Theme.Text).Along(Anchor.Bottom, 8, 6).Height(30),
            Kit.Icon("icon_lock", 34).At(Anchor.TopRight, 8, 8).Set(padlock => padlock.SetActive(button.isLocked)),
            Kit.Badge().At(Anchor.TopRight, -12, -6).Into(out button.notificationMarker));
        return Kit.Tappable(look.Size(Width, Height), button.OnClick).As(button).Named($"{type}Button").Tagged(Canvases.OverMapTag);
    }
}
