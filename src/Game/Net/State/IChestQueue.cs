using GaleFront.Game.Data.Chests;

namespace GaleFront.Game.Net.State;

/// <summary>What can be done to a chest queue of any kind. The changes tell whether the queue held the id.</summary>
internal interface IChestQueue
{
    ChestBasic? Find(string id);

    bool Replace(ChestBasic chest);

    bool Remove(string id);

    void Clear();
}
