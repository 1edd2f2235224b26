/*
 * Passes the room's log text to TWDebug and its time to the battle timer; a time that comes while
 * there is no battle is dropped.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Net.Realtime;

/// <summary>Reads the room's "ser" messages: log lines and the battle clock.</summary>
public sealed class ServerReader(ServerListener listener) : MessageReader
{
    public ServerListener listener { get; } = listener;

    public override void Read(Message message)
    {
        switch ((MServer)GetMessageType(message))
        {
            case MServer.Log:
                TWDebug.Log(message.GetString(1));
                break;
            case MServer.Time when BattleCore.Current is { } core:
                ShowTime(core, message.GetInt(1));
                break;
        }
    }

    private static void ShowTime(BattleCore core, int seconds)
    {
        if (core.isBattleStart)
        {
            core.TimerBattle.SetTime(seconds);
        }
        else
        {
            // The time is held until the battle starts. If several arrive before that, each adds a
            // handler, and the last one added sets the final value.
            core.OnBattleStart += () => core.TimerBattle.SetTime(seconds);
        }
    }
}
