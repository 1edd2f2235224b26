using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Where the soldiers of a squad stand, in world units from the middle of their cell.</summary>
public sealed class SquadFormation : Component
{
    private static SquadFormation? _instance;

    // Rings are tight, so that ground shows between neighbouring squads, and turned so that nobody stands right behind another.
    private readonly Vector3[][] formations =
    [
        [Vector3.Zero],
        Ring(2, 0.32f, 65),
        Ring(3, 0.36f, 0),
        Ring(4, 0.41f, 25),
        Ring(5, 0.45f, 0),
        [Vector3.Zero, .. Ring(5, 0.52f, 18)],
        [Vector3.Zero, .. Ring(6, 0.54f, 30)],
    ];

    public static SquadFormation instance => _instance = _instance.OrNull() ?? BattleManager.Obtain<SquadFormation>();

    public static SquadFormation Build() => new Node(nameof(SquadFormation)).Add<SquadFormation>();

    /// <summary>A count that has no formation gets the largest.</summary>
    public static List<Vector3> GetFormation(int count) => [.. instance.formations.ElementAtOrDefault(count - 1) ?? instance.formations[^1]];

    private static Vector3[] Ring(int count, float radius, float firstAngle) =>
        [.. Enumerable.Range(0, count).Select(i => Rotations.Euler(0, firstAngle + 360f * i / count, 0).Apply(Vector3.UnitZ * radius))];
}
