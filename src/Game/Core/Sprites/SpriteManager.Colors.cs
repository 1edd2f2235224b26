namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    private static readonly Color Good = Color.Hex("#6FD25B");
    private static readonly Color Bad = Color.Hex("#F0524A");
    private static readonly Color Gold = Color.Hex("#FFB52E");
    private static readonly Color Quiet = Color.Hex("#A3B1C6");
    private static readonly Color Sky = Color.Hex("#3FA7F5");

    private readonly Color[] _rangeColors = [Color.Hex("#9FB0C3"), Sky, Color.Hex("#B45CF2"), Color.Hex("#FFA62B")];

    public Color cardsFull => Good;
    public Color cardsNotFull => Sky;
    public Color progressBarColor => Sky;
    public Color fullProgressBarColor => Good;
    public Color maxCardLevelProgressColor => Gold;
    public Color notEnoughCardsColor => Bad;
    public Color enoughCardsColor => Good;
    public Color selectedUnitColor { get; } = Color.Hex("#7DF4FF");
    public Color deselectedUnitColor => Color.White.WithAlpha(0.7f);
    public Color selectedUnitAttackColor => Bad;
    public Color deselectedUnitAttackColor => Bad.WithAlpha(0.7f);
    public Color shadeColorForWindows { get; } = Color.Hex("#10161F").WithAlpha(0.78f);
    public Color effectiveModeColor { get; } = Color.Hex("#2EE85A");
    public Color averageModeColor => Gold;
    public Color notEffectiveModeColor => Bad;
    public Color firstPlaceInRating => Gold;
    public Color secondPlaceInRating { get; } = Color.Hex("#D5DEE9");
    public Color thirdPlaceInRating { get; } = Color.Hex("#D08A52");
    public Color userPlaceInRating => Sky;
    public Color playerColor { get; } = Color.Hex("#3A8DF0");
    public Color enemyColor { get; } = Color.Hex("#E8483C");
    public Color spotPlayerColor => playerColor;
    public Color spotEnemyColor => enemyColor;
    public Color ghostHealthBarPlayerColor { get; } = Color.Hex("#BFDDFF");
    public Color ghostHealthBarEnemyColor { get; } = Color.Hex("#FFD0A8");

    public Color GetRarityColor(int cardRarity) => (uint)cardRarity < _rangeColors.Length ? _rangeColors[cardRarity] : Color.White;

    public Color GetOnlineStatusColor(OnlineStatusType onlineStatusType) => onlineStatusType switch
    {
        OnlineStatusType.Offline => Quiet,
        OnlineStatusType.Online => Good,
        OnlineStatusType.Away => Gold,
        _ => Color.White,
    };

    public Color GetLineColor(bool light) => light ? Gold : Quiet;
}
