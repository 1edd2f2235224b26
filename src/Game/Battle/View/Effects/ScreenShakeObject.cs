namespace GaleFront.Game.Battle.View.Effects;

/// <summary>One jolt that an effect gives the camera.</summary>
public sealed class ScreenShakeObject
{
    public float time;
    public float impulse;
}
