namespace GaleFront.Game.Data.Chests;

/// <summary>The chest that the day's wins fill.</summary>
public sealed class ChestDaily : ChestBasic
{
    public int addTime;
    public int wins;
}
