using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;

namespace GaleFront.Game.Data.Chests;

/// <summary>A chest that is won in battle and opened against a timer.</summary>
public sealed class DataCardsboxRating : StorageObjectWithPrice
{
    public int TimeToOpen;
    public int OpenAtBuy;
    public int RarityColorHex;

    public bool CanOpenAtBuy => OpenAtBuy == 1;

    public void StartOpenChest(string chestId) => ServerBridge.SendRequest(new CardsBoxOpenResponce(chestId));
}
