namespace GaleFront.Game.StandIns;

public sealed class ManagerUtility
{
    public static ManagerUtility Instance { get; } = new();
    public static EventManager EventManager { get; } = new();
    public static IAPManager IAP_Manager { get; } = new();
    public static UserData User { get; } = new();
    public static UnixTime unixTime { get; } = new();
    public static WindowManager WindowManager { get; } = new();
    public StockManager Stock { get; } = new();
}
