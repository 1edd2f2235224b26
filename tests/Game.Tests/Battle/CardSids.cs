namespace GaleFront.Game.Tests.Battle;

/// <summary>Cards that battle tests play.</summary>
internal static class CardSids
{
    public const int Riflemen = 20, Stormtroopers = 30, Rocketmen = 533, Suppressors = 541, Buggy = 543, Tank = 559, Gyrocopter = 526;
    public const int Barrage = 50, Empty = 566;

    /// <summary>The hero whose skill lands a bulwark.</summary>
    public const int Uoker = 539, Bulwark = 569;
}
