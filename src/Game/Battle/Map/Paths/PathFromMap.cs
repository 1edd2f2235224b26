/*
 * Builds a next-step table for one destination, wholly in the constructor: weights spread outwards
 * from the destination over the neighbour lists, then each reached cell is pointed at its lowest
 * neighbour. GetNextCase and GetPathLine afterwards only read that table, so later changes to the
 * cells do not show in it. Weights of -1 and 0 mark closed and not yet reached cells, which is why
 * the destination starts at 1.
 */
namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>The next step towards one destination from every cell of the map, units ignored.</summary>
public sealed class PathFromMap
{
    private const float CLOSE = -1f;
    private const float Unreached = 0f;

    private readonly int finalPosition;
    private readonly ICell?[] globalMap;
    private readonly int[] caseDirection;

    public PathFromMap(int pos, ICell?[] cells)
    {
        finalPosition = pos;
        globalMap = cells;
        caseDirection = new int[cells.Length];

        GetMap = Array.ConvertAll(cells, cell => cell?.Somevalue ?? CLOSE);
        // Set after the conversion, so the destination is open whatever its own value was.
        GetMap[pos] = 1f;
        CalculateWeightToCase(GetMap);
        SetDirections(GetMap);
        GetMap = null;
    }

    /// <summary>The distances to the destination, which are kept only while the table is built.</summary>
    public float[]? GetMap { get; }

    public IReadOnlyList<int> GetCaseDirection => caseDirection;

    /// <summary>The next cell on the way, or -1.</summary>
    public int GetNextCase(int pos) => (uint)pos < (uint)caseDirection.Length ? caseDirection[pos] : -1;

    /// <summary>
    /// Follows the table from pos, leaving pos itself out. Each step goes to a strictly lower
    /// weight, so the walk must end: from weight 3 it lists the cells of weight 2 and 1. The list
    /// is empty for the destination, an unreached cell or a position off the map.
    /// </summary>
    public List<int> GetPathLine(int pos)
    {
        List<int> line = [];
        for (var next = GetNextCase(pos); next != -1; next = GetNextCase(next))
        {
            line.Add(next);
        }

        return line;
    }

    private static bool IsReached(float weight) => weight is not (CLOSE or Unreached);

    private void CalculateWeightToCase(float[] weights)
    {
        var changed = true;
        for (var sweep = 0; changed && sweep < weights.Length; sweep++)
        {
            changed = false;
            for (var cell = 0; cell < weights.Length; cell++)
            {
                // The |= does not short-circuit, so a reached cell still spreads after an earlier
                // one has changed something.
                changed |= IsReached(weights[cell]) && SetWeightToNeightbors(weights, cell);
            }
        }
    }

    private bool SetWeightToNeightbors(float[] weights, int cell)
    {
        var changed = false;
        foreach (var neighbour in globalMap[cell]?.GetNeighbors() ?? [])
        {
            if (weights[neighbour] != CLOSE && (weights[neighbour] == Unreached || weights[neighbour] > weights[cell] + 1f))
            {
                weights[neighbour] = weights[cell] + 1f;
                changed = true;
            }
        }

        return changed;
    }

    private void SetDirections(float[] weights)
    {
        for (var cell = 0; cell < weights.Length; cell++)
        {
            caseDirection[cell] = -1;
            if (!IsReached(weights[cell]) || cell == finalPosition)
            {
                continue;
            }

            var lowest = weights[cell];
            foreach (var neighbour in globalMap[cell]?.GetNeighbors() ?? [])
            {
                // Unreached is 0 and would win here, but the sweeps leave no reached cell beside
                // an unreached one. On a tie the neighbour listed first stays.
                if (weights[neighbour] != CLOSE && weights[neighbour] < lowest)
                {
                    caseDirection[cell] = neighbour;
                    lowest = weights[neighbour];
                }
            }
        }
    }
}
