using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.Hud.Timers;

/// <summary>The clock of energy income: it ticks <see cref="EnergyParts"/> times for each whole point.</summary>
public sealed class EnergyTimer : CustomTimer
{
    public const int STARTENERGY = 3;
    public const int MAXENERGY = 10;

    /// <summary>How often the cards redraw their energy masks, in seconds.</summary>
    public const float TICKTIME = 0.09f;

    private const int MaxEnergyParts = 300;

    public int EnergyParts { get; private set; } = 10;

    public float TimePerEnergy { get; private set; } = 2f;

    protected override float tickTime => TimePerEnergy / EnergyParts;

    public override void Init()
    {
        SetTime(DataUtility.Options.GetEnergyTime(BattleCore.Instance is { IsOnline: true } or { IsHosted: true } ? "pvp" : "standart"));
        base.Init();
    }

    public void SetTime(float t) => TimePerEnergy = t;

    public void SetEnergyParts(int partValue) => EnergyParts = Math.Clamp(partValue, 1, MaxEnergyParts);
}
