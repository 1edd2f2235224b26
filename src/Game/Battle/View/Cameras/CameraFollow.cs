namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>Eases its node after a target.</summary>
public sealed class CameraFollow : Component
{
    public Node? targetTransform;

    /// <summary>The easing rate, per second.</summary>
    public float followParameter = 5;

    protected override void Update()
    {
        if (targetTransform.IsAlive())
        {
            Node.Position = Maths.Lerp(Node.Position, targetTransform.Position, followParameter * Clock.DeltaTime);
        }
    }
}
