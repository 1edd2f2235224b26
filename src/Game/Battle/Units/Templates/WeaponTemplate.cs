namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>An entry of weapons.json: what one shot looks and sounds like. Its damage and timing are the soldier's stats.</summary>
public sealed record WeaponTemplate
{
    /// <summary>A key of bullets.json.</summary>
    public required string Bullet { get; init; }

    /// <summary>World units a second.</summary>
    public required float Speed { get; init; }

    /// <summary>The model of the flash.</summary>
    public string? Muzzle { get; init; }

    /// <summary>The weapon whose sound this one borrows.</summary>
    public string? Sound { get; init; }

    /// <summary>How many times each muzzle fires in one shot.</summary>
    public int Volleys { get; init; } = 1;

    public float VolleyDelay { get; init; }

    public float GunDelay { get; init; }

    /// <summary>Twice the height of the bullet's arc; 0 flies straight.</summary>
    public float Arc { get; init; }
}
