namespace GaleFront.Game.UI.Social.Profile;

/// <summary>One fact about a player, for a screen that lays them out one by one.</summary>
public sealed class PlayerInfoItem(PlayerInfoType playerInfoType, Label ValueText) : Component
{
    public PlayerInfoType Type => playerInfoType;

    public void Init(string valueText) => ValueText.Text = valueText;
}

public enum PlayerInfoType
{
    NotDefine,
    Expiriens,
    PlayerName,
    Level,
    Rating,
    ID,
    Calan,
    MaxPoint,
    BestRank,
    BattleWin,
    UnitsCount,
}
