namespace GaleFront.Game.Net.State;

/// <summary>The chest of the daily quests: its sid, the item shown as its preview, and the stars that it needs.</summary>
public sealed class DailyChestInfo
{
    public int chest;
    public int previewMatSid;
    public int need;
}
