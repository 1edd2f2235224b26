/*
 * Names the text keys that the chest windows hand to Kit builders such as Header, Note and Button.
 * A key is a prefix, a colon and a name or number, and the compiler sees only a plain string, so a
 * mistyped key still builds.
 */
namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>The keys of the texts that the chest screens show.</summary>
internal static class ChestTexts
{
    public const string Opened = "velmar:180";
    public const string SpeedUp = "velmar:195";
    public const string Free = "velmar:chestFree";
    public const string Copies = "velmar:chestCopies";
    public const string Skip = "velmar:chestSkip";
    public const string OpenAll = "velmar:chestOpenAll";
    public const string Take = "velmar:chestTake";
    /// <summary>
    /// The one key here with the flash prefix.
    /// </summary>
    public const string TapTheChest = "flash:1550576264322";
    public const string SLeft = "velmar:chestsLeft";
    public const string AllRewards = "velmar:chestAllRewards";
    public const string TakeAll = "velmar:chestTakeAll";
    public const string StrongAgainst = "velmar:chestStrongAgainst";
    /// <summary>
    /// In WindowChestInfo this note and OtherOpening share a column but have separate nodes, so
    /// each can be shown by itself.
    /// </summary>
    public const string UnlockTime = "velmar:chestUnlockTime";
    public const string OtherOpening = "velmar:chestOtherOpening";
    public const string Start = "velmar:chestStart";
    public const string Guaranteed = "velmar:chestGuaranteed";
    public const string BonusChance = "velmar:chestBonusChance";
    public const string SpeedUpQuestion = "velmar:chestSpeedUpQuestion";
    public const string Daily = "velmar:chestDaily";
    public const string GainWins = "velmar:chestGainWins";
    public const string Unlock = "velmar:chestUnlock";
    public const string Slot = "velmar:chestSlot";
}
