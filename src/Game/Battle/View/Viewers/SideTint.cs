/*
 * Replaces each renderer's value overrides with those of a side. Clearing comes first, so that
 * without a battle or a tint no colour of the former side remains.
 */
using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>Paints models in the colour of their side.</summary>
public static class SideTint
{
    public static void Apply(FractionType side, IEnumerable<Renderer> renderers)
    {
        var tint = BattleCore.Current?.GetUnitMaterialProperty(side);
        foreach (var renderer in renderers)
        {
            renderer.Values.Clear();
            if (tint is not null)
            {
                renderer.Values.CopyFrom(tint);
            }
        }
    }
}
