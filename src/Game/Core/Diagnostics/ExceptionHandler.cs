/*
 * Posts a text report of each logged exception to the service and waits for the answer.
 * SetupExceptionHandling hooks HandleException to Log.Thrown, and that formats the exception for
 * ReportException, which can also be called directly. Setup doesn't look at the address itself;
 * that is left to its caller.
 */
using System.Runtime.InteropServices;
using GaleFront.Platform;
using GaleFront.Platform.Identity;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Core.Diagnostics;

/// <summary>Sends every logged exception to a report service. It is installed only when the settings name one.</summary>
public static class ExceptionHandler
{
    public const string ServiceAddressKey = "CrashReportUrl";

    /// <summary>
    /// Gives whole megabytes: 8589934592 bytes are written as 8192.
    /// </summary>
    private const int BytesInMegabyte = 1024 * 1024;

    /// <summary>
    /// Keeps a second setup from subscribing again, which would send each exception twice.
    /// </summary>
    private static bool isExceptionHandlingSetup;

    public static string? serviceAddress => Settings.Address(ServiceAddressKey);

    public static void SetupExceptionHandling()
    {
        if (!isExceptionHandlingSetup)
        {
            isExceptionHandlingSetup = true;
            Log.Thrown += HandleException;
        }
    }

    /// <summary>Waits for the service's reply, since the game may be about to go down.</summary>
    public static void ReportException(string message, string stack)
    {
        var report = $"""
            {Settings.Get("ProductTitle") ?? "Gale Front"} {RuntimeInformation.RuntimeIdentifier}

            {message}
            {stack}
            {DeviceIdentity.Model} {Environment.MachineName} Desktop {DeviceIdentity.Fingerprint}
            {RuntimeInformation.OSDescription} {Lang.currentLanguage} {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte} MB {Environment.ProcessorCount} x {RuntimeInformation.ProcessArchitecture}
            {Screen.Width}x{Screen.Height} {Screen.Dpi} dpi

            {ManagerUtility.loadedScene} {App.Version}
            """;
        using var request = Http.PostForm(serviceAddress + "/ReportCrash", [new("report", report)]);
        // Blocks the calling thread, so the caller stands still while the request is under way.
        request.Completion.Wait();
        if (!request.Succeeded)
        {
            Log.Info($"Report Crash: {request.Error}");
        }
    }

    /// <summary>
    /// StackTrace is null for an exception that was never thrown; the report then has an empty line
    /// there.
    /// </summary>
    private static void HandleException(Exception exception) =>
        ReportException($"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "");
}
