/*
 * Names the translation keys so that windows and notices can refer to a text without holding its
 * wording. A key turns into words when it is used, for example by TextTranslate.Format in
 * AccountNotices.Show or by the Kit builders that take a caption. Some keys stand for patterns
 * that need a value, so the caller must hand one over, as the sign-in buttons do. The blank lines
 * split the keys by the window or task they serve, and a new key belongs in the matching group.
 */
namespace GaleFront.Game.UI.Account;

/// <summary>The keys of the texts of the settings and of the windows behind them.</summary>
internal static class AccountTexts
{
    public const string Settings = "velmar:settingsTitle";
    public const string Sounds = "velmar:settingsSounds";
    public const string Music = "velmar:settingsMusic";
    public const string FrameRate = "velmar:settingsFrameRate";
    public const string Vibration = "velmar:settingsVibration";
    public const string Language = "velmar:settingsLanguage";
    public const string Reminders = "velmar:settingsReminders";
    public const string Account = "velmar:settingsAccount";
    public const string Support = "velmar:settingsSupport";
    public const string Privacy = "velmar:settingsPrivacy";
    public const string BattleGoesOn = "velmar:settingsBattleGoesOn";
    public const string BackToBattle = "velmar:settingsBackToBattle";
    /// <summary>
    /// Shown by AccountNotices.OpenPage when Browser.Open returns false, so the player gets an
    /// answer even though no page opens.
    /// </summary>
    public const string NoPage = "velmar:settingsNoPage";

    public const string AllReminders = "velmar:remindersAll";
    public const string ChestReminders = "velmar:remindersChests";
    public const string BonusReminders = "velmar:remindersBonus";
    public const string QuestReminders = "velmar:remindersQuests";
    public const string OfferReminders = "velmar:remindersOffers";
    public const string PassReminders = "velmar:remindersPass";
    public const string RemindersNote = "velmar:remindersNote";

    public const string ThisComputer = "velmar:linkComputer";
    public const string ThisComputerNote = "velmar:linkComputerNote";
    public const string SignInTitle = "velmar:linkSignInTitle";
    public const string SignInOffer = "velmar:linkSignInOffer";
    /// <summary>
    /// WindowAccountSync shows this footnote outside the menu, where it also disables connecting by
    /// code.
    /// </summary>
    public const string MenuOnly = "velmar:linkMenuOnly";
    /// <summary>
    /// Connect and Connected are the two captions of one button: WindowAccountSync.ShowStatus swaps
    /// them with the state, so they should read well in the same place and fit the same width.
    /// </summary>
    public const string Connect = "flash:1602751069671";
    public const string Connected = "flash:1550583908953";
    /// <summary>
    /// A pattern, not a finished sentence: FBLoginButton passes the translated Code text as its
    /// value. SignInWith works the same way, and PlatformSignButton fills that one with
    /// ThisComputer.
    /// </summary>
    public const string SignedInWith = "flash:1550584239281";
    public const string SignInWith = "flash:1550584225081";

    /// <summary>
    /// Serves twice, as the heading of the code's section in WindowAccountSync and as the value
    /// inside SignedInWith and SignInWith. A translation therefore has to work both alone and in
    /// the middle of a sentence.
    /// </summary>
    public const string Code = "velmar:codeTitle";
    public const string CodeNote = "velmar:codeNote";
    public const string ShowCode = "velmar:codeShow";
    public const string MakeTitle = "velmar:codeMakeTitle";
    public const string MakeText = "velmar:codeMakeText";
    public const string Make = "velmar:codeMake";
    public const string TakeTitle = "velmar:codeTakeTitle";
    public const string TakeText = "velmar:codeTakeText";
    public const string Take = "velmar:codeTake";
    public const string Paste = "velmar:codePaste";
    public const string Typo = "velmar:codeTypo";
    /// <summary>
    /// Also the notice WindowAccountLink gives when a switch has failed and entering the same code
    /// again finds no account.
    /// </summary>
    public const string UnknownCode = "velmar:codeUnknown";
    public const string EnterAnother = "velmar:codeEnterAnother";
    public const string KeepSecret = "velmar:codeKeepSecret";
    public const string Copy = "velmar:codeCopy";
    public const string Copied = "velmar:codeCopied";
    public const string Revoke = "velmar:codeRevoke";
    public const string RevokeQuestion = "velmar:codeRevokeQuestion";
    public const string NotRevoked = "velmar:codeNotRevoked";
    public const string ReplaceQuestion = "velmar:codeReplaceQuestion";
    public const string OneServer = "velmar:codeOneServer";
    public const string BuiltInServer = "velmar:codeBuiltInServer";
    public const string CodeAfterTutorial = "velmar:codeAfterTutorial";
    public const string NotLinked = "velmar:codeNotLinked";

    /// <summary>
    /// WindowAccountLink shows this title with ChoiceText while both accounts are visible, and
    /// changes to ConfirmAccount with LeftBehind once one is picked. Each title and its text change
    /// together.
    /// </summary>
    public const string ChooseAccount = "flash:1584527904905";
    public const string ConfirmAccount = "flash:1584704883531";
    public const string CurrentAccount = "velmar:choiceCurrent";
    public const string OtherAccount = "velmar:choiceOther";
    public const string ChoiceText = "velmar:choiceText";
    public const string LeftBehind = "velmar:choiceLeftBehind";
    public const string Choose = "velmar:choiceChoose";
    public const string Confirm = "velmar:choiceConfirm";
    public const string Cancel = "velmar:choiceCancel";
    /// <summary>
    /// Appears when the request to switch fails and no newly entered login is at hand; the choice
    /// window is then opened again.
    /// </summary>
    public const string NotSwitched = "velmar:choiceFailed";

    public const string Subject = "velmar:supportSubject";
    public const string Email = "velmar:supportEmail";
    public const string EmailPlaceholder = "flash:1596204914720";
    public const string DescriptionPlaceholder = "flash:1557824967896";
    public const string SupportNote = "velmar:supportNote";
    public const string SaveReport = "velmar:supportSave";
    public const string ReportSavedTo = "flash:1557826705087";
    public const string SharedTo = "velmar:sharedTo";
    public const string NotSavedTo = "velmar:notSavedTo";

    public const string RateGame = "flash:1596552017476";
    public const string ThankYou = "flash:1600174227469";
    public const string RateQuestion = "velmar:rateQuestion";
    public const string RateUs = "velmar:rateUs";
    public const string WriteFeedback = "velmar:rateWrite";
    public const string Feedback = "velmar:feedbackTitle";
    public const string FeedbackQuestion = "velmar:feedbackQuestion";
    public const string FeedbackPlaceholder = "velmar:feedbackPlaceholder";
    public const string FeedbackReward = "velmar:feedbackReward";
    public const string LeaveFeedback = "velmar:feedbackLeave";

    public const string News = "velmar:newsTitle";
    public const string Cybersport = "velmar:newsCybersport";
    public const string NoTournaments = "velmar:newsNoTournaments";
    public const string Unread = "velmar:newsUnread";
    public const string TimeAgo = "flash:1573123022245";
    public const string Replays = "velmar:replaysTitle";
    public const string ReplayPlayer = "velmar:replaysPlayer";
    public const string ReplayEnemy = "velmar:replaysEnemy";

    /// <summary>
    /// An array cannot be a const, hence static readonly. That fixes the reference but not the
    /// elements, so users of the list must not write to it. The entries are keys like the constants
    /// above and need translating before display.
    /// </summary>
    public static readonly string[] Subjects =
        ["flash:1557842363984", "flash:1557842110370", "flash:1557842167667", "flash:1557842234077", "flash:1557842321278", "flash:1557842437192"];
}
