namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>One of the two chests that the stars of missions open, as the player's state has it now.</summary>
public sealed record StarChest(int Sid, int StarSid, int Need)
{
    private const int ContractStar = (int)MaterialType.ContractChallengeChestStar;

    /// <summary>Null until the state has told of it.</summary>
    public static StarChest? Daily => ManagerUtility.User.DailyChestInfo is { chest: > 0 } info ? new(info.chest, info.previewMatSid, info.need) : null;

    /// <summary>Challenges fill it too. Null when the player has none, or their league has no table for it.</summary>
    public static StarChest? OfContracts =>
        ManagerUtility.User.Chests.QuestChest is { } chest && DataUtility.Rating.GetCurrentLeague()?.GetEventChestBySid(chest.Sid) is { } table
            ? new(chest.Sid, ContractStar, table.openPrice.GetValueOrDefault(ContractStar))
            : null;

    public int Stars => ManagerUtility.Instance.Stock.GetItemCount(StarSid);

    public bool IsReady => Stars >= Need;
}
