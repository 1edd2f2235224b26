namespace GaleFront.Game.StandIns;

/// <summary>Reads the room's "wor" messages.</summary>
public sealed class WorldReader
{
    public void Read(Message message)
    {
    }
}
