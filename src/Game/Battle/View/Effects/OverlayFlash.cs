/*
 * Runs the alpha parameter of a material along a curve over flashTime seconds, starting over
 * whenever Flash is called or the component is enabled.
 */
namespace GaleFront.Game.Battle.View.Effects;

/// <summary>Flashes a sprite's material, and so everything that shares it, each time it is switched on.</summary>
public sealed class OverlayFlash : Component
{
    private Routine? animationCoroutine;

    public required SpriteRenderer flashRenderer { get; init; }

    public float flashTime { get; init; } = 0.5f;

    public Curve animationCurve { get; init; } = Curve.Arc;

    public string alphaParameterName { get; init; } = ShaderValues.Alpha;

    public void Flash()
    {
        StopRoutine(animationCoroutine);
        animationCoroutine = StartRoutine(Animate(flashRenderer.Material));
    }

    protected override void WhenEnabled() => Flash();

    private IEnumerator<Wait> Animate(Material flashMaterial)
    {
        for (var time = 0f; time < flashTime; time += Clock.DeltaTime)
        {
            flashMaterial.SetFloat(alphaParameterName, animationCurve.Evaluate(time / flashTime));
            yield return Wait.Frame;
        }

        // The loop stops short of the end: with 0.2 s frames and a flashTime of 0.5 it samples the
        // curve at 0, 0.4 and 0.8, so the last value is set here.
        flashMaterial.SetFloat(alphaParameterName, animationCurve.Evaluate(1));
    }
}
