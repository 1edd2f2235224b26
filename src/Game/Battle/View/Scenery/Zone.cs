namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>What a cell of the land is, as far as its looks go.</summary>
public enum Zone
{
    // On the field, and open to some or all units.
    Open,
    Rough,
    Ford,

    // On the field, and closed.
    Rock,
    Trees,
    Building,
    Windmill,
    GunPad,
    Water,

    /// <summary>Just south of the field, where anything tall would hide the battle.</summary>
    Verge,

    /// <summary>Beyond the field, and thinly grown.</summary>
    Wild,

    /// <summary>Beyond the field, and thickly grown.</summary>
    Woods,
}
