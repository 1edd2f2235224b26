namespace GaleFront.Game.Data.Chests;

/// <summary>A chest from an event.</summary>
public sealed class ChestEvent : ChestBasic
{
    public int addTime;
    public string eventType = "";
}
