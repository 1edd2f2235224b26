namespace GaleFront.Game.Battle.Hud.Timers;

/// <summary>A steady tick of a tenth of a second. The hands time their refills themselves.</summary>
public sealed class NextCardTimer : CustomTimer
{
    public const float TICKTIME = 0.1f;

    protected override float tickTime => TICKTIME;
}
