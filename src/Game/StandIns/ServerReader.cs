namespace GaleFront.Game.StandIns;

/// <summary>Reads the room's "ser" messages.</summary>
public sealed class ServerReader(ServerListener listener)
{
    public ServerListener Listener { get; } = listener;

    public void Read(Message message)
    {
    }
}
