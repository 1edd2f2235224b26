/*
 * Gives names to the text keys that the dialogs share. The values are keys and not words for the
 * player. WindowSimple turns them into text with TextTranslate.GetTextByPath before it puts them
 * among a dialog's parameters, while WindowConnectionLost and the notices of WindowPlaceholder
 * hand the key itself to the Kit builders. Check which of the two a call expects before passing
 * one of these.
 */
namespace GaleFront.Game.UI.Framework;

/// <summary>The keys of the texts of the dialogs, toasts and shared widgets.</summary>
internal static class CommonTexts
{
    public const string OfflineTitle = "velmar:offline:title";
    public const string OfflineText = "velmar:offline:text";
    /// <summary>
    /// YesNoWindow holds the same two keys for No and Yes in constants of its own, as its default
    /// captions. A key changed here doesn't reach that dialog.
    /// </summary>
    public const string No = "velmar:539";
    public const string Yes = "flash:1538562070075";
    public const string FinishTrainingFirst = "flash:1570199387383";
    public const string NoConnection = "flash:1549641106461";
    public const string NoBattleServer = "flash:1588583760671";
    public const string SignInFailed = "flash:1550755587509";
    public const string AddFriendFailed = "flash:1551179086276";
    public const string OpponentLost = "flash:1588841541333";
    public const string ConnectionLost = "flash:1588858465507";
    public const string WaitingForServer = "velmar:waitingForServer";
    public const string NotEnoughGoldTitle = "flash:1552409453259";
    public const string NotEnoughGold = "flash:1552409510586";
    public const string ToTheStore = "flash:1552467017253";
    public const string Oops = "velmar:oops";
    public const string NeedMoreMaterials = "velmar:needMoreMaterials";
    public const string BonusAlreadyTaken = "velmar:bonusAlreadyTaken";
    public const string BonusNotAvailable = "velmar:bonusNotAvailable";
    public const string ChestSlotBusy = "velmar:chestSlotBusy";
    public const string ChestStillClosed = "velmar:chestStillClosed";
    public const string Crafted = "velmar:crafted";
    public const string YouReceived = "velmar:youReceived";
    public const string PlaceholderTitle = "velmar:placeholderTitle";
    public const string WorldTitle = "velmar:worldTitle";
    public const string WorldEmpty = "velmar:worldEmpty";
    public const string ConnectionLostTitle = "velmar:connectionLostTitle";
    public const string BackToMenu = "velmar:backToMenu";
    public const string EventsTitle = "velmar:eventsTitle";
    public const string EventsEmpty = "velmar:eventsEmpty";
    public const string Pieces = "velmar:pieces";
}
