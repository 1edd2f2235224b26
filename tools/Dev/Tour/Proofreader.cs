/*
 * Walks the node tree of every active screen canvas and describes the faults it finds, each with
 * the path of its node. Read carries paint state and movement down from parent to child, so that a
 * label is judged with the fading, clipping and animation of its ancestors in mind. Sizes are
 * turned into canvas units before they are compared with the theme's limits.
 */
using System.Text.RegularExpressions;
using GaleFront.Engine.UI.Drawing;
using GaleFront.Game.UI.Framework.Helpers;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Store;

namespace GaleFront.Dev.Tour;

/// <summary>Finds what is wrong with the interface as it stands: texts that can't be read, and buttons too small for a finger.</summary>
internal static partial class Proofreader
{
    /// <summary>In canvas units: less than the eye can tell.</summary>
    private const float Slack = 0.6f;

    public static IEnumerable<string> Faults()
    {
        // Brings pending layout up to date first, as sizes and overflow would otherwise be stale.
        // The walk itself runs when the result is enumerated.
        Layouts.Flush();
        // Only root canvases start a walk, since nested ones are reached through their parents and
        // would be reported twice.
        return Scenes.FindAll<Canvas>().Where(canvas => canvas is { IsActiveAndEnabled: true, InWorld: false } && canvas.Root == canvas)
            .SelectMany(canvas => Read(canvas.Node, new PaintState(1, 0, 0, null, Matrix4x4.Identity), canvas.ScaleFactor, moving: false));
    }

    private static IEnumerable<string> Read(Node node, PaintState state, float pixelsPerUnit, bool moving)
    {
        var components = node.Components.Where(component => component.Enabled).ToList();
        foreach (var modifier in components.OfType<IPaintModifier>())
        {
            // Modifiers come before the visibility test, because they may fade the node out, and
            // then its whole subtree is skipped.
            modifier.Modify(ref state);
        }

        if (!node.ActiveInHierarchy || state.Alpha <= 0)
        {
            return [];
        }

        // What is easing in or flying has not reached its size and place yet.
        moving |= components.Exists(component => component is Tween or CollectResourceEffectController);

        // World scale includes the canvas's own factor. A scale of 1.5 on a canvas at 2 pixels per
        // unit gives 0.75, so a font of 40 counts as 30.
        var scale = node.WorldScale.Y / pixelsPerUnit;
        var faults = components.Select(component => component switch
        {
            Label { Text: not "", Alpha: > 0 } label when FaultOf(label, scale, moving, scrolls: state.Clip is not null) is { } fault => $"\"{label.Text}\" {fault}",
            Button { Interactable: true } button when !moving => FaultOf(button, scale),
            _ => null,
        });
        return faults.OfType<string>().Select(fault => $"{node.Path}: {fault}")
            .Concat(node.Children.SelectMany(child => Read(child, state, pixelsPerUnit, moving)));
    }

    /// <summary>
    /// Returns the first fault only. Raw keys and overflow count even in motion, while size and
    /// place are judged only at rest.
    /// </summary>
    private static string? FaultOf(Label label, float scale, bool moving, bool scrolls)
    {
        if (RawText().IsMatch(label.Text))
        {
            return "is a key or an unfilled pattern";
        }

        if (label.Overflows && label.Overflow != TextOverflow.Pages)
        {
            return "does not fit";
        }

        if (moving || scale == 0)
        {
            return null;
        }

        if (label.FittedFontSize * scale is var size and < Theme.SmallestSize - Slack)
        {
            return $"is only {size:0.#} units tall";
        }

        // The screen is widened by one pixel on each side, so that rounding at the edge is no
        // fault.
        var (box, screen) = (label.RectNode.WorldRect, new Rect(-Vector2.One, Screen.Size + new Vector2(2)));
        // Scrolled content, track items and panels that slide by tween may rightly lie outside the
        // screen.
        var mayLeave = scrolls || label.Node.GetInParents<TrackItem>() is not null || label.Node.GetInParents<TweenPositionUI>() is not null;
        return mayLeave || (screen.Contains(box.Min) && screen.Contains(box.Max)) ? null : "is off screen";
    }

    private static string? FaultOf(Button button, float scale)
    {
        // Takes the narrower side of each graphic that catches touches, then the largest of these:
        // 200 by 40 and 60 by 60 give 60. With no such graphic the result is 0, which is not
        // reported.
        var reach = button.Node.GetAllInChildren<Graphic>().Where(graphic => graphic.RaycastTarget)
            .Select(graphic => graphic.RectNode.Size * scale * graphic.Node.WorldScale.Y / button.Node.WorldScale.Y)
            .Select(size => MathF.Min(size.X, size.Y)).DefaultIfEmpty().Max();
        return reach is > 0 and < Theme.SmallButtonHeight - Slack ? $"the target is only {reach:0.#} units across" : null;
    }

    /// <summary>
    /// Matches a known prefix directly followed by a word character, or a one-digit placeholder:
    /// "velmar:title" and "{0}" match, "velmar: title" does not.
    /// </summary>
    [GeneratedRegex(@"\b(flash|storage|velmar|inform):\w|\{\d\}")]
    private static partial Regex RawText();
}
