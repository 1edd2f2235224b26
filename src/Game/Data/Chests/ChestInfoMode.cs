namespace GaleFront.Game.Data.Chests;

/// <summary>What the chest panel offers.</summary>
public enum ChestInfoMode
{
    OpenChest,
    JustInfo,
}
