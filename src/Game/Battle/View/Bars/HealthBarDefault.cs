/*
 * Dresses a squad's world bar in its side's colour and level, and cuts it into shares of its
 * maximum health.
 */
using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A squad's health bar for templates that carry their own.</summary>
public sealed class HealthBarDefault() : WorldHealthBar(fixedEnd: -1)
{
    public required Func<Node> separateLinePrefab { get; init; }

    public required Node separateLinesHolder { get; init; }

    public override bool Enable
    {
        get;
        set => SetActive(field = value);
    }

    public void Init(FractionType side, int level, int maxHealth)
    {
        ShowOwner(side, level);
        // Lines from an earlier Init would otherwise stay among the new ones.
        separateLinesHolder.DestroyChildren();
        foreach (var share in BarParts.SeparateLines(maxHealth))
        {
            // The bar is one unit long and centred on zero, so a share of 0.25 lands at -0.25.
            separateLinesHolder.AddChild(separateLinePrefab()).LocalPosition = Vector3.UnitX * (share - 0.5f);
        }
    }
}
