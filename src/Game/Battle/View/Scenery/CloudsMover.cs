namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Slides the textures of two materials as time passes.</summary>
public sealed class CloudsMover : Component
{
    // Beyond this a float is too coarse for a smooth drift.
    private const float LongestProgress = 1000;

    public float cloudsSpeed;
    public required Material cloudsMaterial1;
    public required Material cloudsMaterial2;
    public float timeProgress;
    public string TimeProgressVar = ShaderValues.TimeProgress;

    protected override void Update()
    {
        timeProgress += Clock.DeltaTime * cloudsSpeed;
        cloudsMaterial1.SetFloat(TimeProgressVar, timeProgress);
        cloudsMaterial2.SetFloat(TimeProgressVar, timeProgress);
    }

    protected override void WhenDisabled()
    {
        if (timeProgress > LongestProgress)
        {
            timeProgress = 0;
        }
    }
}
