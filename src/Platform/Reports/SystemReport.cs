/*
 * Builds a plain text block anew at each call, from what the app, runtime, screen and clock report
 * at that moment.
 */
using System.Runtime.InteropServices;
using GaleFront.Platform.Identity;

namespace GaleFront.Platform.Reports;

/// <summary>What the game runs on, without anything that names the machine or its user.</summary>
public static class SystemReport
{
    /// <summary>
    /// Dividing by this in whole numbers drops the remainder, so 1,610,612,735 bytes are given as
    /// 1535 MB.
    /// </summary>
    private const int BytesInMegabyte = 1024 * 1024;

    public static string Create() => $"""
        Game: {App.Version}
        System: {DeviceIdentity.Model}
        Runtime: {RuntimeInformation.FrameworkDescription}
        Processors: {Environment.ProcessorCount}
        Memory: {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte} MB
        Screen: {Screen.Width}x{Screen.Height}, {Screen.Dpi} dpi, at most {App.TargetFrameRate} fps
        Language: {Device.Language}
        Running for: {(int)Clock.RealTime} s
        """;
}
