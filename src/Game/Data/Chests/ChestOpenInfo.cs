namespace GaleFront.Game.Data.Chests;

/// <summary>A chest's timer in unix seconds; all zero until it is started.</summary>
public sealed class ChestOpenInfo
{
    public int Opening;
    public int Started;
    public int Finish;
}
