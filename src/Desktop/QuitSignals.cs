using System.Runtime.InteropServices;

namespace GaleFront.Desktop;

/// <summary>Turns Ctrl-C, a closed terminal and SIGTERM into an orderly quit. A second signal ends a process that hangs.</summary>
internal sealed class QuitSignals : IDisposable
{
    private static readonly TimeSpan WindowsGrace = TimeSpan.FromSeconds(4);

    private readonly TaskCompletionSource finished = new();
    private readonly List<PosixSignalRegistration> registrations = [];
    private bool asked;

    public QuitSignals(Action quit)
    {
        foreach (var signal in (ReadOnlySpan<PosixSignal>)[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
        {
            registrations.Add(PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = !Interlocked.Exchange(ref asked, true);
                quit();

                // Windows ends the process of a closed console as soon as this returns.
                if (OperatingSystem.IsWindows() && signal != PosixSignal.SIGINT)
                {
                    finished.Task.Wait(WindowsGrace);
                }
            }));
        }
    }

    public void Dispose()
    {
        finished.TrySetResult();
        registrations.ForEach(registration => registration.Dispose());
    }
}
