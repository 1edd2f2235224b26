/*
 * Keeps a fixed set of icon-and-amount widgets in a row or column and fills as many as there are
 * rewards.
 */
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>A fixed number of reward widgets. Rewards beyond them are not shown.</summary>
internal sealed class RewardSlots : Component
{
    private const int Count = 2;

    private readonly ItemIconText[] items = [.. Enumerable.Range(0, Count).Select(_ => ItemIconText.BuildInline())];

    public static RewardSlots Build(Axis axis)
    {
        var slots = new RewardSlots();
        return (axis == Axis.Horizontal ? Kit.Row(slots.items) : Kit.Column(slots.items).Gap(4)).As(slots);
    }

    public void Show(IReadOnlyDictionary<int, int>? rewards)
    {
        // All are hidden first so that widgets from a longer earlier list do not linger.
        Array.ForEach(items, item => item.SetActive(false));
        // Zip stops at the shorter side: one reward fills one widget, three fill two and the third
        // is dropped. Null counts as no rewards.
        foreach (var (item, (sid, count)) in items.Zip(rewards ?? new Dictionary<int, int>()))
        {
            item.SetActive(true);
            item.Init(sid, count, isErrorColor: false);
        }
    }
}
