namespace GaleFront.Game.StandIns;

/// <summary>Reads the room's "uni" messages.</summary>
public sealed class UnitsReader
{
    public void Read(Message message)
    {
    }
}
