/*
 * Sets up a gold or oren pack once its fields are mapped, choosing between the two pricing methods
 * of StoreOffer by a flag.
 */
namespace GaleFront.Game.Data.Store;

/// <summary>A pack of gold or of orens.</summary>
public sealed class StoreItemData : StoreOffer
{
    /// <summary>The pack's former amount, shown struck out.</summary>
    public Dictionary<string, int>? fakeReward;

    public int id { get; private set; }
    public RewardData? firstReward => reward.Values.FirstOrDefault();
    public List<int>? FakeRewardd { get; private set; }

    public void Init(bool realMoney, MarketType marketType, StoreTabType storeTabType, int id)
    {
        this.id = id;
        market = marketType;
        storeTab = storeTabType;
        FakeRewardd = fakeReward?.Values.ToList();
        if (realMoney)
        {
            SetRealPrice();
            // SetRealPrice has to run first, as it finds the product; without one the value is 0.
            firstPriceValue = (float)(product?.LocalizedPrice ?? 0);
        }
        else
        {
            SetInGamePrice();
        }
    }
}
