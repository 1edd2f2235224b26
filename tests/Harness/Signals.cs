using System.Diagnostics;
using System.Runtime.InteropServices;

namespace GaleFront.Harness;

/// <summary>Asks a process to end, where <see cref="Process.Kill()"/> would give it no chance to tidy up.</summary>
public static class Signals
{
    private const int SigTerm = 15;

    public static void Terminate(Process process)
    {
        if (!process.HasExited)
        {
            _ = Send(process.Id, SigTerm);
        }
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Send(int processId, int signal);
}
