using System.Diagnostics;

namespace GaleFront.Harness;

/// <summary>The real game as a process of its own, watched through what it prints with --dev.</summary>
public sealed class Executable : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private readonly Process process;
    private readonly List<string> lines = [];
    private int openStreams = 2;

    /// <param name="variables">Changes to the environment; a null value takes the variable out. The tutorial is off unless they say otherwise.</param>
    /// <param name="folder">Where the game is installed, if not beside this program.</param>
    public Executable(IEnumerable<string> arguments, IEnumerable<(string Name, string? Value)> variables, string? folder = null)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(folder ?? AppContext.BaseDirectory, "galefront.dll"), "--dev", .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["GALEFRONT_Tutorial"] = "off" },
        };
        foreach (var (name, value) in variables)
        {
            start.Environment[name] = value;
        }

        process = Process.Start(start)!;
        process.OutputDataReceived += Hear;
        process.ErrorDataReceived += Hear;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    /// <summary>All that it has printed so far, on either stream.</summary>
    public string Output
    {
        get
        {
            lock (lines)
            {
                return string.Join('\n', lines);
            }
        }
    }

    /// <summary>The most memory that it has held at once so far.</summary>
    public long PeakBytes
    {
        get
        {
            process.Refresh();
            return process.PeakWorkingSet64;
        }
    }

    /// <summary>The first line with the text, as soon as it is printed.</summary>
    public string WaitForLine(string text)
    {
        lock (lines)
        {
            for (var next = 0; ; next++)
            {
                while (next == lines.Count)
                {
                    if (openStreams == 0 || !Monitor.Wait(lines, Patience))
                    {
                        throw new InvalidOperationException($"The game never printed \"{text}\", only:\n{Output}");
                    }
                }

                if (lines[next].Contains(text, StringComparison.Ordinal))
                {
                    return lines[next];
                }
            }
        }
    }

    /// <summary>Gives the exit code, once all of the output is in.</summary>
    public int WaitForExit()
    {
        if (!process.WaitForExit(Patience))
        {
            throw new TimeoutException($"The game does not end. It printed:\n{Output}");
        }

        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Asks it to quit in good order, and gives the exit code.</summary>
    public int Quit()
    {
        Signals.Terminate(process);
        return WaitForExit();
    }

    /// <summary>Quits, and fails if it ends badly or has logged an error.</summary>
    public void QuitCleanly()
    {
        if (Quit() != 0 || Output.Contains($"{LogLevel.Error}: ", StringComparison.Ordinal))
        {
            throw new InvalidOperationException($"The game failed:\n{Output}");
        }
    }

    /// <summary>Kills it outright if it still runs.</summary>
    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private void Hear(object sender, DataReceivedEventArgs received)
    {
        lock (lines)
        {
            if (received.Data is { } line)
            {
                lines.Add(line);
            }
            else
            {
                openStreams--;
            }

            Monitor.PulseAll(lines);
        }
    }
}
