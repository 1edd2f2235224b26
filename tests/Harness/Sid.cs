namespace GaleFront.Harness;

/// <summary>The items that tests and tools name.</summary>
public static class Sid
{
    public const int Experience = 1, Gold = 2, Orens = 544;

    public const int PassPoints = 749, PassTicket = 750, DailyStars = 851, ContractStars = 704;

    /// <summary>No item; also an empty deck slot.</summary>
    public const int EmptySlot = 566;

    // Infantry
    public const int Riflemen = 20, Stormtroopers = 30, Rocketmen = 533, Guard = 34, Snipers = 512, Legionaries = 534, Flamers = 523;
    public const int MortarCrew = 654, Paratroopers = 650;

    // Vehicles, aircraft and buildings
    public const int Buggy = 543, Tank = 559, FlakTruck = 675, Ambulance = 586, GasWalker = 590, Howitzer = 591, StormTank = 689;
    public const int Gyrocopters = 526, Bomber = 520, Airship = 612, GunNest = 636, CannonTurret = 638;

    // Supports
    public const int Barrage = 50, Gas = 51, Storm = 52, Medics = 53, BunkerBuster = 54, Ammunition = 665;

    // Each hero with his squad and his skill
    public const int Walker = 539, Suppressors = 541, Bulwark = 569;
    public const int Torn = 560, Alchemists = 562, Tonic = 570;
    public const int Dumerville = 567, TankDestroyer = 622, Rally = 571;

    // Chests
    public const int RecruitsChest = 844, WoodenChest = 574, SteelChest = 576, BrassChest = 603, MarshalsChest = 577;
    public const int EndlessChest = 2101, DailyStarChest = 2100;
    public const int FreeChest = 573, SupplyChest = 604, VictoryChest = 605, StarChest = 609;
}
