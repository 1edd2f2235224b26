/*
 * Turns each connection message into an event or a call on the listener. The first integer picks
 * the case: scene load, bonus drop and confirmation go to subscribers, while the two connection
 * checks go to the listener. A code without a case is ignored.
 */
namespace GaleFront.Game.StandIns;

/// <summary>Reads the room's "con" messages; so far only those that concern the channel itself.</summary>
public sealed class ConnectReader(ServerListener listener)
{
    public event Action? OnSceneLoad;

    public event Action? OnDropBonusSend;

    public event Action? OnConnectConfirmed;

    public void Read(Message message)
    {
        switch ((MessageType.MConnect)message.GetInt(0))
        {
            case MessageType.MConnect.SceneLoad:
                OnSceneLoad?.Invoke();
                break;
            case MessageType.MConnect.DropBonus:
                OnDropBonusSend?.Invoke();
                break;
            case MessageType.MConnect.ConnectConfirm:
                OnConnectConfirmed?.Invoke();
                break;
            case MessageType.MConnect.CheckConnection:
                // Answers the check with a message of the same CONNECT type, which tells the other
                // side that this client is present.
                listener.Send(Message.Create(MessageType.CONNECT, MessageType.MConnect.ConnectionIsPresent));
                break;
            case MessageType.MConnect.ConnectionIsPresent:
                listener.ServerConnectionChecked();
                break;
        }
    }
}
