namespace GaleFront.Game.Net.State;

/// <summary>The kind of player that signs in.</summary>
public enum UserType
{
    Regular = 0,
    AlphaTester = 1,
    BetaTester = 2,
    Developer = 3,
}
