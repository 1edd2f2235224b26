namespace GaleFront.Game.Battle.Map;

/// <summary>What a cell looks like, by its sign in the "Landscape" rows of a map file.</summary>
public enum MapFeature
{
    Ground = '.',
    Road = '=',

    /// <summary>Rubble, scrub or a ford: soldiers and flyers cross it, vehicles do not.</summary>
    Rough = ',',

    // The rest cannot be entered.
    Outside = '_',
    Rock = '#',
    Water = '~',
    Trees = 'T',
    Building = 'H',
    Windmill = 'W',
    GunPad = 'G',
}
