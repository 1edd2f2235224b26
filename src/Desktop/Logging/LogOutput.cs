namespace GaleFront.Desktop.Logging;

/// <summary>Sends the engine log to the console and to a file, without its colour markup.</summary>
internal sealed class LogOutput : IDisposable
{
    private const long LargestFile = 1 << 20;

    private readonly Lock gate = new();
    private readonly bool printsAll;
    private BoundedFile? file;

    private LogOutput(BoundedFile file, bool printsAll)
    {
        this.printsAll = printsAll;
        this.file = file;
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
        TaskScheduler.UnobservedTaskException += WriteLostFault;
    }

    /// <summary>As the first thing to write to the data folder, this also finds out whether it can be written to.</summary>
    /// <param name="printsAll">Off, the console gets warnings and errors only.</param>
    public static LogOutput Open(string path, bool printsAll)
    {
        try
        {
            return new LogOutput(new BoundedFile(path, LargestFile), printsAll);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartupException($"The data folder {DataFolder.Root} cannot be written to; choose another with --data-dir.", failure);
        }
    }

    public void Dispose()
    {
        // Only a collection finds out that nobody has asked how some work went.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        TaskScheduler.UnobservedTaskException -= WriteLostFault;
        lock (gate)
        {
            CloseFile();
        }
    }

    public void WriteToFile(string line)
    {
        lock (gate)
        {
            try
            {
                file?.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line}");
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // A full disk must not end the battle.
                Print(Console.Error, $"The log file is given up: {failure.Message}");
                CloseFile();
            }
        }
    }

    private static void Print(TextWriter console, string line)
    {
        try
        {
            console.WriteLine(line);
        }
        catch (IOException)
        {
            // The terminal is gone, but the game needs none, and the file has the line too.
        }
    }

    private void Write(LogLevel level, string message)
    {
        var line = (level == LogLevel.Info ? "" : $"{level}: ") + Log.StripMarkup(message);
        lock (gate)
        {
            if (level != LogLevel.Info)
            {
                Print(Console.Error, line);
            }
            else if (printsAll)
            {
                Print(Console.Out, line);
            }

            WriteToFile(line);
        }
    }

    // The runtime itself prints it to the console.
    private void WriteCrash(object sender, UnhandledExceptionEventArgs crash) => WriteToFile($"{LogLevel.Error}: The program ends, for it threw {crash.ExceptionObject}");

    private void WriteLostFault(object? sender, UnobservedTaskExceptionEventArgs lost) => WriteToFile($"{LogLevel.Error}: Background work threw {lost.Exception}");

    private void CloseFile()
    {
        file?.Dispose();
        file = null;
    }
}
