/*
 * Raises bonus events from world messages. The first integer picks the case and those after it
 * become the event's arguments; a code without a case is ignored.
 */
namespace GaleFront.Game.StandIns;

/// <summary>Reads the room's "wor" messages.</summary>
public sealed class WorldReader
{
    public event Action<int>? OnBonusWarningDrop;

    public event Action<int, int>? OnBonusDrop;

    public void Read(Message message)
    {
        switch ((MessageType.MWorld)message.GetInt(0))
        {
            case MessageType.MWorld.BonusDropWarning:
                OnBonusWarningDrop?.Invoke(message.GetInt(1));
                break;
            case MessageType.MWorld.BonusDrop:
                // A drop carries two integers where a warning carries one, so index 2 is read only
                // in this case.
                OnBonusDrop?.Invoke(message.GetInt(1), message.GetInt(2));
                break;
        }
    }
}
