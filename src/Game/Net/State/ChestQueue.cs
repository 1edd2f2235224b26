using System.Collections;
using GaleFront.Game.Data.Chests;

namespace GaleFront.Game.Net.State;

/// <summary>Chests by unique id, in slot order. A new chest takes the slot that was freed last, so the others never move.</summary>
public sealed class ChestQueue<T> : IChestQueue, IReadOnlyCollection<T>
    where T : ChestBasic
{
    private readonly List<T?> slots = [];
    private readonly Stack<int> freed = [];

    public int Count => slots.Count - freed.Count;

    public ChestBasic? Find(string id) => SlotOf(id) is >= 0 and var slot ? slots[slot] : null;

    public IEnumerator<T> GetEnumerator() => slots.OfType<T>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    bool IChestQueue.Replace(ChestBasic chest)
    {
        var slot = SlotOf(chest.UniqID);
        if (slot >= 0 && chest is T fitting)
        {
            slots[slot] = fitting;
        }

        return slot >= 0;
    }

    bool IChestQueue.Remove(string id)
    {
        var slot = SlotOf(id);
        if (slot >= 0)
        {
            slots[slot] = null;
            freed.Push(slot);
        }

        return slot >= 0;
    }

    void IChestQueue.Clear()
    {
        slots.Clear();
        freed.Clear();
    }

    /// <summary>A chest whose id is already held is left out.</summary>
    internal void Add(T chest)
    {
        if (SlotOf(chest.UniqID) >= 0)
        {
            return;
        }

        if (freed.TryPop(out var slot))
        {
            slots[slot] = chest;
        }
        else
        {
            slots.Add(chest);
        }
    }

    private int SlotOf(string id) => slots.FindIndex(chest => chest is not null && chest.UniqID == id);
}
