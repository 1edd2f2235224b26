namespace GaleFront.Game.Data.Bots;

/// <summary>The sids of the squads that follow a hero, as bot profiles name them.</summary>
public enum HeroSquadCard
{
    robosniper = 536,
    suppressor = 541,
    alchemist = 562,
    bloodish = 588,
    firegiantmaradeur = 616,
    imperiumcorps = 618,
    mirage = 620,
    tankdestroyer = 622,
}
