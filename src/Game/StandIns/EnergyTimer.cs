/*
 * Ticks EnergyParts times within the energy time that the options give for online or offline play.
 */
namespace GaleFront.Game.StandIns;

public sealed class EnergyTimer : CustomTimer
{
    public const int STARTENERGY = 3;
    public const int MAXENERGY = 10;

    public int EnergyParts => 10;

    public override void Init()
    {
        // Set before base.Init, which starts the routine that waits for this time.
        tickTime = DataUtility.Options.GetEnergyTime(BattleCore.Instance.IsOnline ? "pvp" : "standart") / EnergyParts;
        base.Init();
    }
}
