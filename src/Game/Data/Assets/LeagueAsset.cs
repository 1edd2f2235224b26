namespace GaleFront.Game.Data.Assets;

/// <summary>What a league's bundle brings: the templates of its units.</summary>
public sealed record LeagueAsset(UnitsAsset unitsAsset);
