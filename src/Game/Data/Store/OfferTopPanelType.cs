namespace GaleFront.Game.Data.Store;

/// <summary>The colour of a special offer's heading.</summary>
public enum OfferTopPanelType
{
    Red = 0,
    Green = 1,
    Golden = 2,
    Blue = 3,
}
