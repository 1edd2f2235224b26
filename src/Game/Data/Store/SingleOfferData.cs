namespace GaleFront.Game.Data.Store;

/// <summary>A special offer that the server makes available to the player.</summary>
public sealed class SingleOfferData
{
    public int ID;
    public int regeneration;
    public int order;
}
