namespace GaleFront.Game.Battle.Core;

/// <summary>Looks up the entries of decks and hands, where an empty slot has a sid of its own.</summary>
public static class BattleCards
{
    public static DataCard? Find(int sid) =>
        sid == Constants.EMPTY_OBJECT_SID ? null : DataUtility.Storage.GetObjectBySid<DataCard>(sid);
}
