namespace GaleFront.Game.Core.Levels;

/// <summary>Everything that a battle is launched with: the map, the opponent and how a bot plays.</summary>
public sealed class LoadingInfo
{
    public string? loadingBack;
    public BattleType battleType = BattleType.Training;
    public GameModeType battleMode = GameModeType.PvP;
    public string battleID = "";
    public string enemyID = "";
    public string enemyName = "";
    public string enemyClanName = "";
    public string enemyHeroPreview = "";
    public float botEnergyGain = 1;
    public int battleMapSid;
    public int enemyLevel = 1;
    public int enemyRating;
    public int enemyLeague = 1;
    public int enemyHeroSquadSid;
    public int botDifficulty;
}
