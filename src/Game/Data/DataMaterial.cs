namespace GaleFront.Game.Data;

/// <summary>A counted item of the player's stock: a currency, a star, a ticket.</summary>
public sealed class DataMaterial : StorageObjectWithPrice;
