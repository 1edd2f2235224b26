/*
 * Packs layers 0 to 31 into the bits of one int, so a membership test is a single AND; Of(0, 3)
 * gives 9.
 */
namespace GaleFront.Engine.Core;

/// <summary>A set of node layers, one bit each.</summary>
public readonly record struct LayerMask(int Bits)
{
    public static LayerMask All => new(~0);

    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        var bits = 0;
        foreach (var layer in layers)
        {
            bits |= 1 << layer;
        }

        return new LayerMask(bits);
    }

    public bool Contains(int layer) => (Bits & (1 << layer)) != 0;
}
