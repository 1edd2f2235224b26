namespace GaleFront.Server.Rooms;

/// <summary>The sub-types of "con" messages, as far as the server sends or reads them.</summary>
internal enum Con
{
    Greeting = 0,
    Scene = 1,
    Map = 2,
    Spots = 3,
    Drops = 4,
    Squads = 5,
    Supports = 6,
    Sides = 7,
    End = 9,
    Confirmed = 11,
    Cancel = 12,
    Check = 13,
    Present = 14,
    OpponentLeft = 15,
}
