namespace GaleFront.Engine.Audio;

/// <summary>The way out of the engine for sound: a host with a device takes the commands after each frame, any other lets them drop.</summary>
public static class SoundCommands
{
    private static readonly Queue<SoundCommand> Waiting = [];

    /// <summary>Set by a host that takes the commands.</summary>
    public static bool AreKept { get; set; }

    public static bool TryTake(out SoundCommand command) => Waiting.TryDequeue(out command);

    internal static void Send(SoundCommand command)
    {
        if (AreKept)
        {
            Waiting.Enqueue(command);
        }
    }
}
