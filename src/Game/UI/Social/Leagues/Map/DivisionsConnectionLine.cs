/*
 * Draws one stretch of the route as two lines: the drawn part from this node to the point reached,
 * and the dark remainder from there to the next point. Init must set the ends before SetLine picks
 * the look. For the current stretch, SetProgress moves both lines and the player's position on the
 * map together. PlayProgressChange animates that over time and calls back once at the end.
 */
using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The stretch of the route from one point to the next. The current one is drawn up to the player, and tells the map where that is.</summary>
public sealed class DivisionsConnectionLine : Component
{
    private const float animationTime = 2;
    private const float Width = 0.62f, TileLength = 1.1f;
    /// <summary>
    /// Overlap is a share of the stretch, and NearEnough is the progress left at which the
    /// animation ends.
    /// </summary>
    private const float Overlap = 0.001f, NearEnough = 0.02f;

    // The drawn part lies over the remainder, which a passed stretch leaves where it was.
    private readonly LineRenderer firstLine = new() { Width = Width, LiesFlat = true, SortingOrder = -1 };
    private readonly LineRenderer secondLine = new() { Width = Width, LiesFlat = true, SortingOrder = -2, TileLength = TileLength };

    private Vector3 firstPoint, secondPoint;
    private float targetProgress, oldProgress;
    private Action? OnProgressAnimationFinish;
    private Routine? animation;

    public static DivisionsConnectionLine Build()
    {
        var line = new Node("Line").Add(new DivisionsConnectionLine());
        line.Node.AddChild("Drawn").Add(line.firstLine);
        line.Node.AddChild("Remainder").Add(line.secondLine);
        return line;
    }

    public void Init(Node firstPointTransform, Node secondPointTransform) =>
        (firstPoint, secondPoint) = (firstPointTransform.Position, secondPointTransform.Position);

    public void SetLine(DivisionLineMode mode, float progress)
    {
        var sprites = ManagerUtility.Sprite;
        firstLine.Material = mode switch
        {
            DivisionLineMode.DashedDark => sprites.divisionsDashedDarkLineMaterial,
            DivisionLineMode.DashedBlue => sprites.divisionsDashedBlueLineMaterial,
            DivisionLineMode.SolidBlue => sprites.divisionsSolidBlueLineMaterial,
            DivisionLineMode.SolidCurrent => sprites.divisionsSolidCurrentLineMaterial,
            _ => sprites.divisionsSolidDarkLineMaterial,
        };
        // Only the current look goes without tiling.
        firstLine.TileLength = mode == DivisionLineMode.SolidCurrent ? 0 : TileLength;
        secondLine.Material = sprites.divisionsSolidDarkLineMaterial;
        // A dark or dashed stretch has no progress to show, so the first line alone covers it.
        secondLine.SetActive(mode is DivisionLineMode.SolidBlue or DivisionLineMode.SolidCurrent);

        if (mode == DivisionLineMode.SolidCurrent)
        {
            // All three values are set alike, so the line stands still at this progress; this also
            // moves the player's position.
            SetProgress(targetProgress = oldProgress = progress);
        }
        else
        {
            firstLine.SetEnds(Node.Position, secondPoint);
        }
    }

    /// <summary>Draws the line on in real time. If the map is hidden meanwhile, it finishes at once.</summary>
    public void PlayProgressChange(float from, float to, Action? OnProgressFinish)
    {
        (oldProgress, targetProgress, OnProgressAnimationFinish) = (from, to, OnProgressFinish);
        // A run that is cut short here never calls back, since its callback has just been
        // replaced.
        CoroutineTools.StopAndNullCoroutine(ref animation, this);
        animation = StartRoutine(Animate());
    }

    protected override void WhenDisabled()
    {
        if (animation is null)
        {
            return;
        }

        StopRoutine(animation);
        // The routine will not run again, so the line jumps to its target and the callback still
        // comes.
        Finish();
    }

    private IEnumerator<Wait> Animate()
    {
        float passedTime = 0, current;
        do
        {
            passedTime += Clock.RealDeltaTime;
            // From 0.2 to 0.6, the line stands at 0.4 after one second. It ends at about 1.9
            // seconds, when less than 0.02 is left, and Finish covers the rest.
            current = Maths.Lerp(oldProgress, targetProgress, passedTime / animationTime);
            SetProgress(current);
            yield return Wait.Frame;
        }
        while (MathF.Abs(current - targetProgress) > NearEnough);

        Finish();
    }

    private void Finish()
    {
        // Cleared before the callback, which may start a new animation whose routine must not be
        // lost.
        animation = null;
        SetProgress(targetProgress);
        OnProgressAnimationFinish?.Invoke();
    }

    private void SetProgress(float progress)
    {
        var reached = Vector3.Lerp(firstPoint, secondPoint, progress);
        GlobalMapHolder.SetCurrentUserPosition(reached);
        firstLine.SetEnds(Node.Position, reached);
        // Starts slightly before the point reached, at 0.499 for a progress of 0.5, so that no gap
        // shows between the lines.
        secondLine.SetEnds(Vector3.Lerp(firstPoint, secondPoint, progress - Overlap), secondPoint);
    }
}
