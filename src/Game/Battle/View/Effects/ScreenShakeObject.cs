namespace GaleFront.Game.Battle.View.Effects;

/// <summary>One jolt that an effect gives the camera.</summary>
public readonly record struct ScreenShakeObject(float time, float impulse);
