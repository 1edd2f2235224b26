namespace GaleFront.Server.Rules;

/// <summary>The items that the rules name.</summary>
public static class Sids
{
    public const int Experience = 1;
    public const int Gold = 2;
    public const int Orens = 544;

    /// <summary>No item; also an empty deck slot.</summary>
    public const int None = 566;
}
