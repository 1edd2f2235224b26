namespace GaleFront.Game.Core.Diagnostics;

/// <summary>Starts the <see cref="DebugConsole"/> with its scene.</summary>
public sealed class DebugConsoleInit : Component
{
    protected override void WhenCreated() => DebugConsole.Init();
}
