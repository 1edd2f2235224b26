namespace GaleFront.Game.StandIns;

public enum WindowPriority
{
    OverOtherWindows,
}
