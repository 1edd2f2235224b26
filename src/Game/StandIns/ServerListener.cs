/*
 * Accepts messages without sending them; Instance is null, so callers must check it.
 */
namespace GaleFront.Game.StandIns;

public sealed class ServerListener
{
    public static ServerListener? Instance => null;

    public void Send(Message message)
    {
    }
}
