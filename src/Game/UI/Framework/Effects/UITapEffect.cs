/*
 * Plays a short ripple at the place of a finished touch, on a canvas of its own. Update finds the
 * touch, moves the mark and restarts its ImageAnimator.
 */
using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>Shows a ripple where the finger is lifted, outside battles.</summary>
public sealed class UITapEffect : Component
{
    private const int SortingOrder = 20_000;
    private const int RippleFrames = 6;

    private ImageAnimator tapAnimation = null!;
    private RectNode tapHolderRect = null!;

    private static bool watchTaps => Scenes.Active.Name is SceneNames.Menu or SceneNames.PreGame;

    public static UITapEffect Build()
    {
        // The animator keeps its last picture, so the list ends with the clear one to make the
        // ripple vanish.
        var ripple = Kit.Icon("ui_clear", 128).Named("TapMark").At(Anchor.BottomLeft).Pivot(Anchor.Center).As(new ImageAnimator
        {
            spritesList = [.. Enumerable.Range(1, RippleFrames).Select(frame => Pictures.Get($"ui_tap_{frame}")), Pictures.Get("ui_clear")],
            PlayOnEnable = false,
            LoopAnimation = false,
        });
        var canvas = Kit.Canvas(SortingOrder, ripple).Set(canvas => canvas.TakesPointer = false);
        return canvas.As(new UITapEffect { tapAnimation = ripple, tapHolderRect = canvas.RectNode });
    }

    /// <summary>
    /// Lives on through scene changes, which is why watchTaps checks the active scene.
    /// </summary>
    protected override void FirstFrame() => Node.KeepAcrossScenes();

    protected override void Update()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Ended } touch, ..] || !watchTaps)
        {
            return;
        }

        // Scales from screen to canvas units: on a canvas half the screen's size, 500 becomes 250.
        tapAnimation.RectNode.AnchoredPosition = touch.Position * tapHolderRect.Size / Screen.Size;
        tapAnimation.Play();
    }
}
