using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Duels;

namespace GaleFront.Harness;

// The rooms and duels of a test move with its frames.
public sealed partial class TestGame
{
    private static readonly int FramesPerDuelStep = Maths.RoundToInt(1f / IDuelHost.StepsPerSecond / Frames.Length);

    /// <summary>The game's line to the room service.</summary>
    public TestLine Line { get; private set; } = null!;

    private void TapLine(Scene scene, LoadMode mode)
    {
        Scenes.Loaded -= TapLine;
        ServerListener.Instance.RoomService = Line = new TestLine(ServerListener.Instance.RoomService!);
    }

    private void StepRooms()
    {
        if (Clock.Frame % FramesPerDuelStep != 0)
            return;

        Line?.Exchange();
        server?.Rooms.StepDuels().GetAwaiter().GetResult();
    }
}
