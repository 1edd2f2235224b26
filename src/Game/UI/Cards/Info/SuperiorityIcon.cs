/*
 * Draws one unit class as an icon on a coloured plate. Build lays out the plate, the class icon
 * and the ban sign, and Init then sets all three from a unit class and a damage factor. The
 * colours are read from ManagerUtility.Sprite.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>A unit class on the colour of how well a card hits it, crossed out when it cannot be hit at all.</summary>
public sealed class SuperiorityIcon : Component
{
    private const float IconSize = 76f;

    private Image plate = null!;
    private Image icon = null!;
    private Node dontAttackSign = null!;

    public Color strongColor => ManagerUtility.Sprite.effectiveModeColor;

    public Color weakColor => ManagerUtility.Sprite.averageModeColor;

    public Color noInteraction => ManagerUtility.Sprite.notEffectiveModeColor;

    public static SuperiorityIcon Build() => Kit.Widget<SuperiorityIcon>(widget =>
    [
        Kit.Image("ui_plate").Into(out widget.plate).Fill(),
        Kit.Icon((Sprite?)null, IconSize - 12f).Into(out widget.icon),
        Kit.Icon("icon_ban", 40).At(Anchor.BottomRight, -8, -8).Into(out widget.dontAttackSign),
    ]).Size(IconSize, IconSize);

    public void Init(float damageFactor, UnitClassType unitClass)
    {
        icon.Sprite = ManagerUtility.Sprite.GetUnitClassSprite(unitClass);
        dontAttackSign.SetActive(damageFactor == 0f);
        // A factor of 1.5 takes the strong colour and 0 the no-interaction one; the rest, an exact
        // 1 included, take the weak one.
        plate.Color = damageFactor switch
        {
            0f => noInteraction,
            > 1f => strongColor,
            _ => weakColor,
        };
    }
}
