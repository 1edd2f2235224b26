namespace GaleFront.Game.Battle.View.Bullets;

/// <summary>Something that flies from one point to another at a steady speed.</summary>
public abstract class FlyingObject : BaseObject
{
    private Vector3 startPosition;
    private float flightDuration;
    private float time;

    /// <summary>World units a second; the shooter sets it before the flight.</summary>
    public float speed { get; set; } = 5;

    protected Vector3 finishPosition { get; private set; }

    protected void Launch(Vector3 start, Vector3 finish)
    {
        (startPosition, finishPosition, time) = (start, finish, 0);
        flightDuration = Vector3.Distance(start, finish) / speed;
    }

    protected abstract void Fly(Vector3 pointOnLine, float progress);

    protected abstract void Arrive();

    protected override void LateUpdate()
    {
        time += Clock.DeltaTime;
        if (time >= flightDuration)
        {
            Arrive();
        }
        else
        {
            Fly(Vector3.Lerp(startPosition, finishPosition, time / flightDuration), time / flightDuration);
        }
    }
}
