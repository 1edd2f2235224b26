using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace GaleFront.Duel;

/// <summary>A host in a process of its own. The battle runs on statics, and all that it holds goes when the process does.</summary>
public sealed class DuelProcess : IDuelHost
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly BlockingCollection<(IReadOnlyList<DuelInput> Inputs, TaskCompletionSource<DuelStep> Reply)> steps = [];
    private readonly Process process;
    private bool disposed;

    public DuelProcess(DuelPlan plan)
    {
        var start = new ProcessStartInfo(Dotnet, [Path.Combine(AppContext.BaseDirectory, $"{typeof(DuelProcess).Assembly.GetName().Name}.dll")])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };

        // A killed runtime would leave its debugging pipes in the temporary folder.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        process = Process.Start(start)!;
        ProcessId = process.Id;

        // Pipes block, and a slow host must not hold a thread that the server's requests need.
        var pipe = new DuelPipe(process.StandardOutput.BaseStream, process.StandardInput.BaseStream);
        new Thread(() => Talk(pipe, plan)) { IsBackground = true, Name = "Duel host" }.Start();
    }

    public int ProcessId { get; }

    private static string Dotnet => Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "..", "..", "..", "dotnet"));

    public async Task<DuelStep> Step(IReadOnlyList<DuelInput> inputs)
    {
        var reply = new TaskCompletionSource<DuelStep>(TaskCreationOptions.RunContinuationsAsynchronously);
        try
        {
            steps.Add((inputs, reply));
            return await reply.Task.WaitAsync(Patience).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or InvalidOperationException)
        {
            throw new IOException("The host of a duel has died or hangs.", failure);
        }
    }

    public void Dispose()
    {
        if (Interlocked.Exchange(ref disposed, true))
        {
            return;
        }

        steps.CompleteAdding();
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private void Talk(DuelPipe pipe, DuelPlan plan)
    {
        using var open = pipe;
        var failure = Attempt(() => pipe.Write(plan));
        foreach (var (inputs, reply) in steps.GetConsumingEnumerable())
        {
            failure ??= Attempt(() =>
            {
                pipe.Write(inputs);
                reply.SetResult(pipe.ReadStep());
            });
            if (failure is not null)
            {
                reply.SetException(failure);
            }
        }

        // Nothing may escape this thread, or a host would take the server with it.
        static Exception? Attempt(Action talk)
        {
            try
            {
                talk();
                return null;
            }
            catch (Exception failure)
            {
                return failure;
            }
        }
    }
}
