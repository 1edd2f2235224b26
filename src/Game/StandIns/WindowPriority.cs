/*
 * Ranks windows in the queue; OverOtherWindows follows Normal and so is 3.
 */
namespace GaleFront.Game.StandIns;

public enum WindowPriority
{
    Normal = 2,
    OverOtherWindows,
}
