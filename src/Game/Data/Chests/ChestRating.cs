namespace GaleFront.Game.Data.Chests;

/// <summary>A chest won in a rating battle.</summary>
public sealed class ChestRating : ChestBasic;
