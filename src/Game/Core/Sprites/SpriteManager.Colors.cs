/*
 * Gives widgets their colours, text materials and gradients by role, mostly taken from Theme, so
 * that a change of theme reaches them all. Roles with no theme colour hold their own value, made
 * once per manager. A few methods choose a colour from a rarity, an online status or a flag, with
 * white for values they don't know. After a widget is recoloured, ResetParentAlphaTweens has to be
 * called so that fades pick up the new colours.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    /// <summary>
    /// Indexed by the rarity number, from 0 for normal to 3 for legendary, so the order matters.
    /// </summary>
    private static readonly Color[] _rangeColors = [Theme.Normal, Theme.Rare, Theme.Epic, Theme.Legendary];

    public Color cardsFull => Theme.Good;
    public Color cardsNotFull => Theme.Rare;
    public Color progressBarColor => Theme.Rare;
    public Color fullProgressBarColor => Theme.Good;
    public Color maxCardLevelProgressColor => Theme.Gold;
    public Color notEnoughCardsColor => Theme.Bad;
    public Color enoughCardsColor => Theme.Good;

    // In a battle blue and red are the sides', white is the player's own orders, and amber is where to strike.
    public Color selectedUnitColor => Color.White;
    public Color deselectedUnitColor => Color.White.WithAlpha(0.6f);
    public Color selectedUnitAttackColor => Theme.Gold;
    public Color deselectedUnitAttackColor => Theme.Gold.WithAlpha(0.7f);
    public Color effectiveModeColor => Theme.Gold;
    public Color averageModeColor { get; } = Color.Hex("#A5A59E");
    public Color notEffectiveModeColor { get; } = Color.Hex("#343B47");

    public Color shadeColorForWindows => Theme.Shade;
    public Color firstPlaceInRating => Theme.Gold;
    public Color secondPlaceInRating { get; } = Color.Hex("#D5DEE9");
    public Color thirdPlaceInRating { get; } = Color.Hex("#D08A52");
    public Color userPlaceInRating => Theme.Rare;
    public Color playerColor => Theme.BlueSide;
    public Color enemyColor => Theme.RedSide;
    public Color spotPlayerColor => Theme.BlueSide;
    public Color spotEnemyColor => Theme.RedSide;
    public Color ghostHealthBarPlayerColor { get; } = Color.Hex("#BFDDFF");
    public Color ghostHealthBarEnemyColor { get; } = Color.Hex("#FFD0A8");

    public TextMaterial textMaterialCommon => Theme.Outlined;
    /// <summary>
    /// The with expression copies the outlined material and replaces the face colour, leaving
    /// Theme.Outlined itself as it was.
    /// </summary>
    public TextMaterial textMaterialGray { get; } = Theme.Outlined with { Face = Theme.QuietText };
    public TextMaterial textMaterialRed { get; } = Theme.Outlined with { Face = Theme.BadText };
    public TextMaterial textMaterialGreen { get; } = Theme.Outlined with { Face = Theme.Good };
    /// <summary>
    /// Unlike its neighbours this one changes the outline and keeps the common face.
    /// </summary>
    public TextMaterial textMaterialGlow { get; } = Theme.Outlined with { Outline = Theme.Gold.Shade(0.55f) };

    public TextGradient MainGradient => Theme.Steel;
    /// <summary>
    /// The second colour lies 40% of the way from the text colour to gold.
    /// </summary>
    public TextGradient MediumGradient { get; } = new(Color.White, Color.Lerp(Theme.Text, Theme.Gold, 0.4f));
    public TextGradient WhiteGradient { get; } = new(Color.White, Color.White);
    public TextGradient OrangeGradient => Theme.Brass;
    public TextGradient OrangeGradient_BP { get; } = new(Theme.Gold, Theme.Legendary);
    public TextGradient RedGradient { get; } = new(Color.Hex("#FF9C8F"), Theme.Bad);

    /// <summary>Call it after recolouring a widget, or a fade above it brings the old colours back.</summary>
    public static void ResetParentAlphaTweens(Node obj)
    {
        // Starts at the node itself and climbs to the root, because a fade on any ancestor may
        // hold cached colours. A null node does nothing.
        for (var node = obj; node != null; node = node.Parent)
        {
            node.GetAll<TweenAlphaUI>().ForEach(tween => tween.ResetCache());
        }
    }

    /// <summary>
    /// The cast to uint checks both ends at once: -1 becomes 4294967295 and fails like 4 does, and
    /// both give white.
    /// </summary>
    public Color GetRarityColor(int cardRarity) => (uint)cardRarity < _rangeColors.Length ? _rangeColors[cardRarity] : Color.White;

    public Color GetOnlineStatusColor(OnlineStatusType onlineStatusType) => onlineStatusType switch
    {
        OnlineStatusType.Offline => Theme.QuietText,
        OnlineStatusType.Online => Theme.Good,
        OnlineStatusType.Away => Theme.Gold,
        _ => Color.White,
    };

    public Color GetLineColor(bool light) => light ? Theme.Gold : Theme.Edge;
}
