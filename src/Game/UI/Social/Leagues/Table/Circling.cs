/*
 * Moves its node along an oval on the ground by advancing a share of a lap each frame and placing
 * the node anew.
 */
namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>Carries its node round and round an oval.</summary>
internal sealed class Circling(TablePlan.Round round) : Component
{
    private float lap = round.Start;

    protected override void WhenCreated()
    {
        Node.LocalScale = new Vector3(round.Size);
        Place();
    }

    protected override void Update()
    {
        lap = Maths.Repeat(lap + Clock.DeltaTime / round.Seconds, 1);
        Place();
    }

    private void Place()
    {
        var (sin, cos) = MathF.SinCos(lap * MathF.Tau);
        Node.Position = round.Centre + (new Vector2(cos, sin) * round.Radii).OnGround();
        if (!round.Drifts)
        {
            // This is the direction of the oval at that point; the sign turns it round for
            // negative Seconds, so the node faces the way it travels.
            Node.LookAt(Node.Position + (new Vector2(-sin, cos) * round.Radii).OnGround() * MathF.Sign(round.Seconds));
        }
    }
}
