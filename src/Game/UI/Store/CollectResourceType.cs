namespace GaleFront.Game.UI.Store;

public enum CollectResourceType
{
    Orens = 1,
    Gold = 2,
    Cards = 3,

    /// <summary>Every kind of star.</summary>
    DailyStar = 4,
}
