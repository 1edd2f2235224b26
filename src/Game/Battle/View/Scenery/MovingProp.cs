/*
 * Moves the prop by a progress from 0 to 1 between two points, then puts it back at the start and
 * sets off again, restarting its trails each time.
 */
namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Carries a prop across the map in a straight line, over and over.</summary>
public sealed class MovingProp : Component
{
    public List<ParticleEmitter> trails = [];
    public float moveSpeed;
    public Vector3 startPoint, finishPoint;
    public required Node propTransform;

    private float flyProgress;
    private float flyDelta;

    protected override void FirstFrame()
    {
        SetOff();
        propTransform.LookAt(finishPoint);
        // Progress per second: speed 2 over 10 units gives 0.2, a crossing of 5 seconds. It is
        // worked out once, so later changes to speed or points don't alter it.
        flyDelta = moveSpeed / Vector3.Distance(startPoint, finishPoint);
    }

    protected override void Update()
    {
        flyProgress += flyDelta * Clock.DeltaTime;
        propTransform.Position = Maths.Lerp(startPoint, finishPoint, flyProgress);
        if (flyProgress < 1)
        {
            return;
        }

        // Any overshoot past 1 is dropped. The trails stop before the jump back and play again
        // only at the start.
        flyProgress = 0;
        foreach (var trail in trails)
        {
            trail.Stop();
        }

        SetOff();
    }

    private void SetOff()
    {
        propTransform.Position = startPoint;
        foreach (var trail in trails)
        {
            trail.Play();
        }
    }
}
