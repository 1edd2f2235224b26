namespace GaleFront.Game.Data.Crafting;

/// <summary>The kinds of recipe: plain, random yield, or the stages of a squad.</summary>
public enum CraftType
{
    Normal = 0,
    RItem = 1,
    Squad = 2,
}
