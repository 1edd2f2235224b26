using GaleFront.Duel;
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Duels;

namespace GaleFront.Harness;

// The rooms and duels of a test move with its frames.
public sealed partial class TestGame
{
    public static readonly int FramesPerDuelStep = Maths.RoundToInt(1f / IDuelHost.StepsPerSecond / Frames.Length);

    private Rival? rival;

    /// <summary>The game's line to the room service.</summary>
    public TestLine Line { get; private set; } = null!;

    /// <summary>The host of the latest duel on this game's server.</summary>
    public WatchedHost? Host { get; private set; }

    /// <summary>Launches a second player's game on this game's server. From now on a frame of either is a frame of both.</summary>
    public Rival Invite() => rival = new Rival(options with { ServerUrl = ServerUrl, DataFolder = null, Now = Calendar.GetUtcNow(), Seed = options.Seed + 1 });

    private WatchedHost StartHost(DuelPlan plan) => Host = new WatchedHost(new DuelProcess(plan));

    private void StepRival() => rival?.Follow();

    private void DismissRival() => rival?.Dispose();

    private void TapLine(Scene scene, LoadMode mode)
    {
        Scenes.Loaded -= TapLine;
        ServerListener.Instance.RoomService = Line = new TestLine(ServerListener.Instance.RoomService!);
    }

    private void StepRooms()
    {
        if (Clock.Frame % FramesPerDuelStep != 0)
        {
            return;
        }

        Line?.Exchange();
        server?.Rooms.StepDuels().GetAwaiter().GetResult();
    }
}
