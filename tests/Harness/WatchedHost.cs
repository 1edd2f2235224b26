using System.Diagnostics;
using GaleFront.Duel;
using GaleFront.Platform.Duels;

namespace GaleFront.Harness;

/// <summary>A real host, with what it said kept for the test.</summary>
public sealed class WatchedHost(DuelProcess host) : IDuelHost
{
    public DuelResult? Result { get; private set; }

    /// <summary>As of the latest step.</summary>
    public IReadOnlyList<DuelUnit> Units { get; private set; } = [];

    /// <summary>The health of every living unit, by id.</summary>
    public Dictionary<int, int> Survivors => Units.ToDictionary(unit => unit.Id, unit => unit.Health);

    public bool IsRunning => Array.Exists(Process.GetProcesses(), process => process.Id == host.ProcessId);

    public async Task<DuelStep> Step(IReadOnlyList<DuelInput> inputs)
    {
        var step = await host.Step(inputs);
        Units = step.Units;
        Result = step.Result;
        return step;
    }

    public void Crash() => Process.GetProcessById(host.ProcessId).Kill();

    public void Dispose() => host.Dispose();
}
