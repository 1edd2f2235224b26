/*
 * Drives one contract cell from the player's contract data to what it shows and sends. Init loads
 * the mission through the base class, derives the cell's state, then draws it; the order matters
 * because each step reads the result of the one before. The buttons send requests for the current
 * contract, some after a question to the player. A failed start, extension or refusal redraws the
 * cell from the state already held, which also makes the buttons usable again.
 */
using GaleFront.Game.Data.Options;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Dialogs;

namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>One contract cell. Its contract counts only once it is started, and must be complete before its time runs out.</summary>
public sealed partial class ContractItemUI : MissionItemBase
{
    /// <summary>The cell's number, from 1.</summary>
    private int contractPositionIndex;

    /// <summary>
    /// Worked out only in Init, so a change in the contract's data shows up here after the next
    /// Init and not by itself.
    /// </summary>
    public ContractStateEnum CurrentState { get; private set; }

    protected override AnalyticsEventType AnalyticsType => AnalyticsEventType.QuestComplete;

    protected override string AnalyticsIDString => "contractId";

    private static ContractOptions Options => DataUtility.Options.ContractOptions;

    public override void Init(int questId, MissionsTab window)
    {
        base.Init(questId, window);
        CurrentState = DefineContractState();
        InitState();
    }

    /// <summary>
    /// Success needs no handler here; a failure redraws the cell, which turns the button on again.
    /// </summary>
    public void StartContract() => Send(startBtn, new StartContractRequest(questId) { OnFailed = InitState });

    public void AskResetContract()
    {
        // The id is copied so that a yes applies to the contract the question was about, even if
        // the cell has been given another one meanwhile.
        var id = questId;
        // The allowance less the changes already used gives the free ones left: 3 allowed and 1
        // used leaves 2. At zero or below, AskToChange asks for payment.
        AskToChange(Options.changeCount - Quests.ChangeContractsCount, MissionTexts.Question, () => ServerBridge.SendRequest(new ResetContractRequest(id)));
    }

    /// <summary>
    /// Takes the first entry of the configured price; with none set, the price is the default pair
    /// of key 0 and amount 0.
    /// </summary>
    public void AskExtendContractTime() =>
        AskToPay(MissionTexts.Question, MissionTexts.AskExtend, Options._price?.FirstOrDefault() ?? default, SendExtendQuestRequest);

    public void AskRefuseContract() =>
        WindowSimple.YesNoDialogue(RefuseContract, null, TextTranslate.GetTextByPath(MissionTexts.Question), TextTranslate.GetTextByPath(MissionTexts.AskRefuse));

    protected override void SendTakeRewardAnalytics(DataQuest quest) => Log.Info("No analytics for contracts yet");

    /// <summary>
    /// The button goes off before the request leaves, so a second press cannot send it again while
    /// the reply is awaited. ShowContract turns it back on.
    /// </summary>
    private static void Send(Button pressed, ContractRequest request)
    {
        pressed.Interactable = false;
        ServerBridge.SendRequest(request);
    }

    private void SendExtendQuestRequest() => Send(extendBtn, new ExtendContractRequest(questId) { OnFailed = InitState });

    private void RefuseContract() => Send(refuseBtn, new RefuseContractRequest(questId) { OnFailed = InitState });

    /// <summary>
    /// The order of the cases matters. An empty cell comes first, and there a negative wait means
    /// locked. A negative time before the deadline means the contract is not started. Progress is
    /// tested before the deadline, so a finished contract can be collected even when its time is
    /// over: with a need of 10, progress 10 gives CanTakeReward, while 9 after the deadline gives
    /// CanExtend.
    /// </summary>
    private ContractStateEnum DefineContractState() => currentQuestData switch
    {
        null => Quests.GetContractUpdateTime(contractPositionIndex) < 0 ? ContractStateEnum.Restricted : ContractStateEnum.Updating,
        _ when Quests.GetContractTimeBeforeOutdate(questId) < 0 => ContractStateEnum.CanStart,
        var quest when Quests.GetContractProgress(questId) >= quest.need => ContractStateEnum.CanTakeReward,
        _ => Quests.GetContractIsOutdated(questId) ? ContractStateEnum.CanExtend : ContractStateEnum.Started,
    };

    private void InitState()
    {
        var state = CurrentState;
        // A running contract asks nothing of the player, and neither does a waiting or locked
        // cell, so those three states raise no notification.
        NotificationEnabled = state is ContractStateEnum.CanStart or ContractStateEnum.CanExtend or ContractStateEnum.CanTakeReward;
        mainContentHolder.SetActive(currentQuestData is not null);
        cooldownHolder.SetActive(state == ContractStateEnum.Updating);
        restrictedHolder.SetActive(state == ContractStateEnum.Restricted);

        if (currentQuestData is { } quest)
        {
            ShowContract(quest, state);
        }
        else if (state == ContractStateEnum.Updating)
        {
            refreshTimeText.RunTo(Quests.GetContractUpdateTime(contractPositionIndex));
        }
        else if (Options.poolLevels is { } levels && contractPositionIndex <= levels.Count)
        {
            // Cells count from 1 and the list from 0, so cell 3 reads levels[2].
            levelRestrictionText.Text = TextTranslate.Format(TermTexts.OpensAtLevel, levels[contractPositionIndex - 1]);
        }
    }

    private void ShowContract(DataQuest quest, ContractStateEnum state)
    {
        var (complete, failed) = (state == ContractStateEnum.CanTakeReward, state == ContractStateEnum.CanExtend);
        Show(quest, quest.description, canTake: complete, full: complete);
        checkmark.SetActive(complete);
        offerHolder.SetActive(state == ContractStateEnum.CanStart);
        failureHolder.SetActive(failed);
        // Undoes what Send switched off, whichever of the buttons was pressed.
        startBtn.Interactable = extendBtn.Interactable = refuseBtn.Interactable = true;
        paper.Grey = failed ? 1 : 0;

        var sprites = ManagerUtility.Sprite;
        contractPositionText.Text = TextTranslate.GetTextByPath(failed ? MissionTexts.Failed : quest.shortTitle);
        contractPositionText.Gradient = failed ? sprites.RedGradient : state == ContractStateEnum.Started ? sprites.WhiteGradient : sprites.MainGradient;

        outdateTimerHolder.SetActive(state == ContractStateEnum.Started);
        if (state == ContractStateEnum.Started)
        {
            // Runs only in the Started state, as a contract not yet started reports a negative
            // time.
            outdateTimerText.RunTo(Quests.GetContractTimeBeforeOutdate(questId));
        }
    }
}
