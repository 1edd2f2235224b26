using System.Runtime.CompilerServices;

namespace GaleFront.Game.UI;

/// <summary>What a template says about a widget. Each call gives the widget back.</summary>
public static partial class Fluent
{
    public static T Named<T>(this T widget, string name) where T : Component => widget.Set(_ => widget.Node.Name = name);

    public static T Tagged<T>(this T widget, string tag) where T : Component => widget.Set(_ => widget.Node.Tag = tag);

    public static T Hidden<T>(this T widget) where T : Component => widget.Set(_ => widget.SetActive(false));

    /// <summary>Anything for which there is no word here.</summary>
    public static T Set<T>(this T widget, Action<T> change) where T : Component
    {
        change(widget);
        return widget;
    }

    /// <summary>Keeps the widget in a field. One that has no name of its own yet takes the field's: cancelButton gives "CancelButton".</summary>
    public static T Into<T, TField>(this T widget, out TField field, [CallerArgumentExpression(nameof(field))] string name = "") where T : Component, TField
    {
        field = widget;
        return widget.NamedAfter(name);
    }

    /// <summary>Keeps the widget's node in a field.</summary>
    public static T Into<T>(this T widget, out Node field, [CallerArgumentExpression(nameof(field))] string name = "") where T : Component
    {
        field = widget.Node;
        return widget.NamedAfter(name);
    }

    /// <summary>Keeps the widget's rectangle in a field.</summary>
    public static T Into<T>(this T widget, out RectNode field, [CallerArgumentExpression(nameof(field))] string name = "") where T : Component
    {
        field = widget.RectNode;
        return widget.NamedAfter(name);
    }

    /// <summary>Adds children.</summary>
    public static T Holding<T>(this T widget, params ReadOnlySpan<Component> children) where T : Component
    {
        foreach (var child in children)
        {
            widget.Node.AddChild(child.Node.Root);
        }

        return widget;
    }

    /// <summary>Adds a component to the widget's node.</summary>
    public static T With<T>(this T widget, Component component) where T : Component => widget.Set(_ => widget.Node.Add(component));

    /// <summary>Adds a component to the widget's node, and goes on with that one.</summary>
    public static T As<T>(this Component widget, T component) where T : Component
    {
        if (widget is Box or Graphic or LayoutGroup or Canvas && widget.HasDefaultName())
        {
            widget.Node.Name = component.GetType().Name;
        }

        return widget.Node.Add(component);
    }

    /// <summary>Lays a panel behind the widget, which is usually a padded row or column.</summary>
    public static T On<T>(this T widget, PanelStyle style) where T : Component => widget.With(Kit.Surface(style));

    /// <summary>Lays a picture behind the widget.</summary>
    public static T On<T>(this T widget, string picture, Color? tint = null) where T : Component =>
        widget.With(new Image { Sprite = Pictures.Get(picture), Color = tint ?? Color.White });

    /// <summary>Makes the widget's rectangle stop the pointer.</summary>
    public static T Blocking<T>(this T widget) where T : Component =>
        widget.Set(_ => (widget.Get<Graphic>() ?? widget.Node.Add<HitArea>()).RaycastTarget = true);

    /// <summary>Hears taps without looking or sounding like a button.</summary>
    public static T OnTap<T>(this T widget, Action action) where T : Component => widget.Blocking().With(new Button { OnClick = action, ShowsFeedback = false });

    public static T Tinted<T>(this T graphic, Color color) where T : Graphic => graphic.Set(_ => graphic.Color = color);

    /// <summary>Shows a text, or keeps showing the translation of a key.</summary>
    public static Label Saying(this Label label, string text)
    {
        label.Get<TranslatorComponent>()?.DestroyComponentNow();
        if (text is [>= 'a' and <= 'z', ..] && text.Contains(':') && !text.Contains(' '))
        {
            return label.With(new TranslatorComponent { translateId = text });
        }

        label.Text = text;
        return label;
    }

    public static Label FontSize(this Label label, float size) => label.Set(_ => (label.FontSize, label.MinFontSize) = (size, MathF.Min(size, Theme.SmallestSize)));

    /// <summary>Reads no tags, for a text that a player has typed.</summary>
    public static Label Verbatim(this Label label) => label.Set(_ => label.ReadsTags = false);

    public static Label Outlined(this Label label) => label.Set(_ => label.Material = Theme.Outlined);

    /// <summary>Eases in each time it is shown.</summary>
    public static T Appearing<T>(this T widget, float fromScale = 0.88f, float delay = 0) where T : Component => widget.With(new Entrance(fromScale, delay));

    /// <summary>Breathes for ever, to draw the eye.</summary>
    public static T Pulsing<T>(this T widget, float scale = 1.06f) where T : Component =>
        widget.With(new TweenScale(1, scale) { Duration = 0.6f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong, Enabled = true });

    public static T Spinning<T>(this T widget, float secondsPerTurn) where T : Component =>
        widget.With(new TweenRotation { To = new(0, 0, -360), Duration = secondsPerTurn, Style = PlayStyle.Loop, Enabled = true });

    /// <summary>Waits at the tween's beginning, and plays it when first shown.</summary>
    public static T Playing<T>(this T widget, Tween tween) where T : Component => widget.With(tween).Set(_ => tween.Restart());

    /// <summary>Falls onto the screen from close to the eye, and lands hard.</summary>
    public static T Slamming<T>(this T widget, float seconds) where T : Component => widget
        .Playing(new TweenScale(3.2f, 1) { Duration = seconds, Curve = Curve.EaseIn })
        .With(new FadeGroup()).Playing(new TweenAlpha { From = 0, Duration = seconds });

    private static bool HasDefaultName(this Component widget) => widget.Node.Components.Any(component => component.GetType().Name == widget.Node.Name);

    private static T NamedAfter<T>(this T widget, string expression) where T : Component =>
        widget.HasDefaultName() && expression.Split('.', ' ')[^1].TrimStart('_') is [var first, .. var rest] ? widget.Named(char.ToUpperInvariant(first) + rest) : widget;
}
