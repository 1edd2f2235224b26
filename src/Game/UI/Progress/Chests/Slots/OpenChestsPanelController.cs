/*
 * Hands the player's chests to a fixed row of slots. Enabling the panel first reloads it, which
 * picks up changes made while it was disabled, and then subscribes to chest and language changes;
 * disabling it unsubscribes.
 */
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.State;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

/// <summary>The row of chest slots on the home screen, redrawn whenever the player's chests change.</summary>
public sealed class OpenChestsPanelController : Component
{
    private const int SlotCount = 4;

    private OpenChestItem[] cardsboxesSlots = [];

    private static DataChests Chests => ManagerUtility.User.Chests;

    public static OpenChestsPanelController Build()
    {
        OpenChestItem[] slots = [.. Enumerable.Range(0, SlotCount).Select(index => OpenChestItem.Build().Named($"ChestSlot{index}"))];
        return Kit.Row(slots).As(new OpenChestsPanelController { cardsboxesSlots = slots });
    }

    public void Init() => Reload();

    public void Reload()
    {
        // Rating chests come first. Two of them and one other fill slots 0 to 2, and slot 3 gets
        // null and shows as empty; chests past the fourth are not shown.
        List<ChestBasic> chests = [.. Chests.AllRatingChests, .. Chests.AllNonRatingChests];
        foreach (var (index, slot) in cardsboxesSlots.Index())
        {
            slot.Init(chests.ElementAtOrDefault(index), index);
        }
    }

    public void SubscribeReload()
    {
        // Removing the handlers first keeps a repeated call from reloading twice per change.
        UnsubscribeReload();
        Chests.OnChestUpdate += Reload;
        Lang.OnLanguageChanged += Reload;
    }

    public void UnsubscribeReload()
    {
        Chests.OnChestUpdate -= Reload;
        Lang.OnLanguageChanged -= Reload;
    }

    protected override void WhenEnabled()
    {
        Reload();
        SubscribeReload();
    }

    protected override void WhenDisabled() => UnsubscribeReload();
}
