namespace GaleFront.Game.Data.Store;

/// <summary>One row of what a store item gives.</summary>
public sealed class RewardData
{
    public int sid;
    public int count;
    public string? preview;

    public string? Preview => string.IsNullOrEmpty(preview) ? DataUtility.Storage.GetObjectPreview(sid) : preview;
}
