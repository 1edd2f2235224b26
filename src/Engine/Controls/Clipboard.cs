namespace GaleFront.Engine.Controls;

/// <summary>The text that was last copied. A host with a window connects it to the system's; otherwise it is this process's own.</summary>
public static class Clipboard
{
    private static string kept = "";
    private static Func<string> read = () => kept;
    private static Action<string> write = text => kept = text;

    public static string Text
    {
        get => read();
        set => write(value);
    }

    public static void Connect(Func<string> readSystem, Action<string> writeSystem)
    {
        read = readSystem;
        write = writeSystem;
    }
}
