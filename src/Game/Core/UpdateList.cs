namespace GaleFront.Game.Core;

/// <summary>
/// The battle's per-frame loop. Listeners come and go while it is walked, so a removal only empties a slot and the next
/// registration fills it: nothing ever shifts.
/// </summary>
public sealed class UpdateList
{
    private readonly List<IUpdateComponent?> slots = [];

    public void Add(IUpdateComponent component)
    {
        var free = slots.IndexOf(null);
        if (free >= 0)
        {
            slots[free] = component;
        }
        else
        {
            slots.Add(component);
        }
    }

    public void Remove(IUpdateComponent component)
    {
        var slot = slots.IndexOf(component);
        if (slot >= 0)
        {
            slots[slot] = null;
        }
    }

    public void Update()
    {
        var count = slots.Count;
        for (var i = 0; i < count; i++)
        {
            slots[i]?.OnUpdate();
        }
    }
}
