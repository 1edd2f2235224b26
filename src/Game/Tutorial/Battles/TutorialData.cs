namespace GaleFront.Game.Tutorial.Battles;

/// <summary>What a training battle puts in place of the game data's bases and big gun. A value of 0 keeps the game data's.</summary>
public sealed class TutorialData
{
    /// <summary>Off, the battles leave this record alone, and the player's gun is only made quicker and stronger.</summary>
    public bool overrideTutorialValue { get; set; } = true;

    public int playerBaseHp { get; set; } = 20000;

    public int enemyBaseHp { get; set; } = 15000;

    public int playerBigGunDamage { get; set; } = 2000;

    public int enemyBigGunDamage { get; set; } = 1000;

    /// <summary>In milliseconds.</summary>
    public int playerBigGunReloadTime { get; set; } = 2500;

    /// <summary>In milliseconds.</summary>
    public int enemyBigGunReloadTime { get; set; } = 15000;
}
