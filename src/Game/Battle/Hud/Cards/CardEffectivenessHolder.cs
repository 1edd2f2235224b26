/*
 * Builds a row of class icons and tints them by a card's damage factors. Build makes the icons
 * through Chip, which also stores each by its slot, so that Init can later colour the icon at the
 * same index as its class.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>The four class icons under one slot of the hand, each in the colour of how well the slot's card hits that class.</summary>
public class CardEffectivenessHolder : Component
{
    private const float ChipSize = 28f;

    protected static readonly UnitClassType[] Classes =
        [UnitClassType.Infantry, UnitClassType.Vechicles, UnitClassType.Airforces, UnitClassType.Building];

    private readonly Image[] chips = new Image[Classes.Length];

    /// <summary>Infantry, vehicles, aircraft and buildings.</summary>
    public IReadOnlyList<Image> effectivenessImages => chips;

    public static T Build<T>() where T : CardEffectivenessHolder, new() => Kit.Widget<T>(holder =>
    [
        Kit.Row([.. Classes.Select(holder.Chip)]).Gap(5).Pad(new Insets(9, 3)).On("ui_plate", Theme.Ink).Set(row => row.Require<Image>().BorderScale = 0.5f),
    ]);

    /// <summary>
    /// The bounds are exclusive: 1.5 is effective, exactly 1 is average, and 0 is not effective.
    /// </summary>
    public static Color GetEffectivenessColour(float effectiveness) => effectiveness switch
    {
        > 1f => ManagerUtility.Sprite.effectiveModeColor,
        > 0f => ManagerUtility.Sprite.averageModeColor,
        _ => ManagerUtility.Sprite.notEffectiveModeColor,
    };

    public virtual void Init(IReadOnlyDictionary<UnitClassType, float>? damageFactors)
    {
        foreach (var (slot, unitClass) in Classes.Index())
        {
            // Without factors, or with none for this class, the icon turns white, which keeps it
            // apart from a factor of 0.
            chips[slot].Color = damageFactors?.TryGetValue(unitClass, out var factor) == true ? GetEffectivenessColour(factor) : Color.White;
        }
    }

    /// <summary>
    /// The array is private, so an override has to call this method, or Init finds no image in the
    /// slot.
    /// </summary>
    protected virtual Image Chip(UnitClassType unitClass, int slot) => chips[slot] = Kit.Icon(ManagerUtility.Sprite.GetUnitClassSprite(unitClass), ChipSize);
}
