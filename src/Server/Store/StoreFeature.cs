namespace GaleFront.Server.Store;

/// <summary>The store and the login calendar.</summary>
internal sealed class StoreFeature : Feature
{
    // The store gives nothing away yet. Left out, these two would read as gifts that are due, and badge the menu.
    public override void Describe(Account account, StateJson state)
    {
        state.User["dailybonus"] = new JsonObject { ["bonusday"] = 1, ["possibletake"] = account.Tomorrow };
        state.User["freeCardsboxInfo"] = new JsonObject { ["sid"] = Sids.None, ["nextOpenTime"] = account.Tomorrow, ["openToday"] = 0 };
    }
}
