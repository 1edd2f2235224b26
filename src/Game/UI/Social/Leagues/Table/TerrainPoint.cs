using GaleFront.Game.Battle.View.Scenery;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>One corner of the relief's facets.</summary>
internal sealed class TerrainPoint
{
    public Vector2 Place;

    /// <summary>Where strokes take it to be: a little off its place, so that their edges come out ragged.</summary>
    public Vector2 Wandered;

    /// <summary>How far inland it is; negative on water.</summary>
    public float Shore;

    public float Height;

    /// <summary>How much of its height it owes to a mountain.</summary>
    public float Rise;

    public Color Ground;

    /// <summary>Null on the open sea.</summary>
    public Region? Region;

    public List<Scatter> Cover = [];

    /// <summary>Something stands on it.</summary>
    public bool IsTaken;

    public bool IsRoadside;
    public bool IsSteep;
}
