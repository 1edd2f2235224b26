namespace GaleFront.Game.Tests.UI.Cards;

/// <summary>The cards that these tests play with. A new player has the first row, and the last two of it are outside the first deck.</summary>
internal static class Sid
{
    public const int Walker = 539, Suppressors = 541, Riflemen = 20, Rocketmen = 533, Tank = 559, Buggy = 543, Stormtroopers = 30, Barrage = 50, Guard = 34, Legionaries = 534;
    public const int Snipers = 512, Airship = 612, Torn = 560, Alchemists = 562, Dumerville = 567, TankDestroyer = 622, Bulwark = 569;
    public const int Gold = 2, Orens = 544, Empty = 566;
}
