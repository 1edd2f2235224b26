/// <summary>
/// Throws on demand where nobody catches it, inside any program that DOTNET_STARTUP_HOOKS gives this assembly. The runtime knows it by its name.
/// </summary>
internal static class StartupHook
{
    public const string Lost = "Nobody waits for this.";
    public const string Fatal = "Nobody survives this.";

    public static void Initialize() => new Thread(Obey) { IsBackground = true }.Start();

    private static void Obey()
    {
        if (Console.ReadLine() == Fatal)
        {
            throw new InvalidOperationException(Fatal);
        }

        FailUnseen();
        Console.WriteLine("done");
    }

    private static void FailUnseen()
    {
        var work = Task.Run(() => throw new InvalidOperationException(Lost));
        SpinWait.SpinUntil(() => work.IsCompleted);
    }
}
