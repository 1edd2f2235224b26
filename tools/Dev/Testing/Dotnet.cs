using System.Diagnostics;

namespace GaleFront.Dev.Testing;

/// <summary>Runs a command of the SDK, and keeps what it prints.</summary>
internal static class Dotnet
{
    public static (bool Succeeded, string Output) Run(params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,

            // A build node that stayed behind would hold the pipes open.
            Environment = { ["DOTNET_CLI_UI_LANGUAGE"] = "en", ["DOTNET_NOLOGO"] = "1", ["MSBUILDDISABLENODEREUSE"] = "1" },
        })!;
        process.StandardInput.Close();
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd() + errors.GetAwaiter().GetResult();
        process.WaitForExit();
        return (process.ExitCode == 0, output);
    }

    /// <exception cref="InvalidOperationException">The command failed; the message is its output.</exception>
    public static void Require(params string[] arguments)
    {
        if (Run(arguments) is (false, var output))
        {
            throw new InvalidOperationException(output);
        }
    }
}
