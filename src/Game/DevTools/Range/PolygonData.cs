namespace GaleFront.Game.DevTools.Range;

/// <summary>The test range's own copy of the definitions, which stands in for the shared one, and the level at which each card is tested.</summary>
public sealed class PolygonData : Component
{
    private readonly DataStorage polygonStorage = new();
    private readonly Dictionary<int, int> cardsLevels = [];
    private DataStorage oldStorage = null!;

    public int GetCardLevel(int sid) => cardsLevels.GetValueOrDefault(sid, 1);

    public void ChangeCardLevel(int cardSid, int newLevel)
    {
        if (cardsLevels.ContainsKey(cardSid))
        {
            cardsLevels[cardSid] = newLevel;
        }
    }

    public T? GetSid<T>(int sid) where T : StorageObject => polygonStorage.GetObjectBySid<T>(sid);

    /// <summary>Has units that are waiting in their pools read their stats again.</summary>
    public void MarkEdited() => polygonStorage.Revision++;

    protected override void WhenCreated()
    {
        polygonStorage.Init(DataUtility.Instance.GameData!.Required("storage"));
        oldStorage = DataUtility.Storage;
        DataUtility.OverrideStorageForPolygon(polygonStorage);
        ManagerUtility.EventManager.Battle.OnBattleEnd += ReturnOldStorage;
        polygonStorage._allCards.ForEach(card => cardsLevels[card.sid] = card.startLevel);
    }

    // A lost connection takes the scene away without ending its battle.
    protected override void WhenDestroyed() => ReturnOldStorage();

    private void ReturnOldStorage()
    {
        ManagerUtility.EventManager.Battle.OnBattleEnd -= ReturnOldStorage;
        DataUtility.OverrideStorageForPolygon(oldStorage);
    }
}
