/*
 * Gathers the text keys that the mission tabs, their rows and their help pages use as captions.
 * The values are lookup keys and not the words on the screen, so a changed key must match an entry
 * in the texts.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The keys of the missions' texts.</summary>
internal static class MissionTexts
{
    public const string Dailies = "velmar:missionsDailies";
    public const string Contracts = "velmar:missionsContracts";
    public const string Challenges = "velmar:missionsChallenges";
    /// <summary>
    /// Shares the key of the chest texts, so a change there changes this caption too.
    /// </summary>
    public const string Collect = ChestTexts.Take;
    public const string Done = "velmar:missionsDone";
    public const string InProgress = "velmar:missionsInProgress";
    public const string OpenChest = "velmar:missionsOpenChest";
    public const string NewDailiesIn = "velmar:missionsNewDailiesIn";
    public const string NewChallengesIn = "velmar:missionsNewChallengesIn";
    public const string NewContractIn = "velmar:missionsNewContractIn";
    public const string FreeChanges = "velmar:missionsFreeChanges";
    public const string ContractsNote = "velmar:missionsContractsNote";

    public const string Change = "velmar:missionsChange";
    public const string Start = "velmar:missionsStart";
    public const string Extend = "velmar:missionsExtend";
    /// <summary>
    /// The numeric keys say nothing about their text; the constant's name is the only hint at the
    /// call site. Check the entry itself before using one elsewhere.
    /// </summary>
    public const string Failed = "flash:1601629230015";

    public const string Question = "flash:1601629507849";
    public const string PaidChangeTitle = "flash:1577521907056";
    public const string AskFreeChange = "flash:1602082909924";
    public const string AskPaidChange = "flash:1580464654238";
    public const string AskExtend = "flash:1602149516496";
    public const string AskRefuse = "flash:1602149641445";

    public const string HelpDailies = "velmar:missionsHelpDailies";
    public const string HelpDailiesText = "velmar:missionsHelpDailiesText";
    /// <summary>
    /// The title and the body of this page come from different key families, so they have to be
    /// looked up separately.
    /// </summary>
    public const string HelpDailyStars = "storage:851:title";
    public const string HelpDailyStarsText = "velmar:missionsHelpDailyStarsText";
    public const string HelpContracts = "velmar:missionsHelpContracts";
    public const string HelpContractsText = "velmar:missionsHelpContractsText";
    public const string HelpExpiry = "velmar:missionsHelpExpiry";
    public const string HelpExpiryText = "velmar:missionsHelpExpiryText";
    public const string HelpChallenges = "velmar:missionsHelpChallenges";
    public const string HelpChallengesText = "velmar:missionsHelpChallengesText";
    /// <summary>
    /// Both the contracts tab and the challenges tab show this page, since they share one star
    /// chest. A wording that fits only one of them would be wrong on the other.
    /// </summary>
    public const string HelpContractStars = "storage:704:title";
    public const string HelpContractStarsText = "velmar:missionsHelpContractStarsText";
}
