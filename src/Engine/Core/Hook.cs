namespace GaleFront.Engine.Core;

/// <summary>The calls that the engine makes on a component.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    Created = 1 << 0,
    Enabled = 1 << 1,
    FirstFrame = 1 << 2,
    FixedStep = 1 << 3,
    Update = 1 << 4,
    LateUpdate = 1 << 5,
    Focus = 1 << 6,
    Pause = 1 << 7,
    Quit = 1 << 8,
    Disabled = 1 << 9,
    Destroyed = 1 << 10,
}
