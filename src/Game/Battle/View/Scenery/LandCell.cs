using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>One hexagon of the land: a cell of the field, or one of the same grid carried on beyond it.</summary>
public sealed class LandCell(HexCoordinates place, MapFeature feature)
{
    public HexCoordinates Place => place;

    public MapFeature Feature => feature;

    public Vector2 Centre { get; } = place.Centre.XZ();

    public Zone Zone { get; set; }

    /// <summary>The height of its top, in strata above the field.</summary>
    public int Level { get; set; }

    public float Height => Level * Land.Stratum;

    public bool IsOnField => feature != MapFeature.Outside;

    public bool IsWalkable => feature is MapFeature.Ground or MapFeature.Road or MapFeature.Rough;

    /// <summary>From 0 up to 1, and always the same for this cell.</summary>
    public float Chance(int salt) => Noise.Hash(place.X + salt * 131, place.Z - salt * 71);
}
