/*
 * Supplies shared colours and sprites. Both fraction colours are white whatever the fraction, and
 * a reward sprite is null, so callers must cope without one.
 */
namespace GaleFront.Game.StandIns;

public sealed class SpriteManager
{
    public Texture? transparentSprite;
    public Color selectedUnitColor, selectedUnitAttackColor;
    public void CacheFactionColors(List<FractionType> fractions) { }
    public Color GetFractionColor(FractionType fraction) => Color.White;
    public Color GetSpotFractionColor(FractionType fraction) => Color.White;
    public Color cardsFull, cardsNotFull;
    public Sprite? GetRewardSprite(int sid) => null;
}
