/*
 * Keeps one impulse number that AddImpulse raises and OnUpdate wears down, and writes noise scaled
 * by it into the node's position and roll. OnUpdate is driven by the battle core, with which the
 * component registers when it is created.
 */
using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Effects;

/// <summary>Turns the jolts of explosions into a tremble of the camera that dies away.</summary>
public sealed class ScreenShake : Component, IUpdateComponent
{
    /// <summary>The shake owns this node's local pose.</summary>
    public required Node cameraTransform { get; init; }

    public float shakeCalmRate { get; init; } = 5;

    public float shakeFrequency { get; init; } = 22;

    public float maxZRotationChange { get; init; } = 1.2f;

    public float currentImpulse { get; private set; }

    public void Init() => BattleCore.Current?.AddUpdateListener(this);

    public void AddImpulse(float impulse) => currentImpulse += impulse;

    public void OnUpdate()
    {
        // At rate 5 and a 0.02 s frame a tenth is lost, so an impulse of 1 becomes 0.9.
        currentImpulse = Maths.Lerp(currentImpulse, 0, shakeCalmRate * Clock.DeltaTime);
        cameraTransform.LocalPosition = new Vector3(Tremble(1000), Tremble(2000), 0);
        cameraTransform.LocalEulerAngles = new Vector3(0, 0, Tremble(3000) * maxZRotationChange);
    }

    protected override void WhenCreated() => Init();

    protected override void Update()
    {
        if (Input.KeyPressed(Key.Space))
        {
            AddImpulse(1);
        }
    }

    /// <summary>
    /// Stretches noise from 0..1 to -1..1: 0.75 at impulse 2 gives 1. Separate lanes keep the axes
    /// from moving alike.
    /// </summary>
    private float Tremble(float lane) => (2 * Noise.Perlin(lane, Clock.Time * shakeFrequency) - 1) * currentImpulse;
}
