namespace GaleFront.Game.StandIns;

public sealed class SystemMessage
{
    public static SystemMessage Instance { get; } = new();
    public void LogMessage(Texture? icon, string message, float duration, bool important, Action? action, string? actionText) { }
    public void ServerConnectionLost() { }
}
