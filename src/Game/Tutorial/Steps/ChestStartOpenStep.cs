using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Chests.Slots;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Gets the chest of the last training battle opened, by itself or at the player's tap.</summary>
public abstract class ChestStartOpenStep(AnalyticsTutorialStep begun, AnalyticsTutorialStep opened) : MenuStep
{
    private const float FocusDiameter = 400;
    private const float HintHeight = 250;
    private const float RetryDelay = 2;
    private const float EndDelay = 0.1f;

    /// <summary>The player is led to the chest; otherwise the step opens it.</summary>
    protected virtual bool WaitsForTap => false;

    protected virtual float SearchDelay => 0.5f;

    /// <summary>A chest that still needs its time, won in some other way, would only show its panel.</summary>
    protected virtual bool IsTheChest(ChestBasic chest) => chest.OpenTime < 1;

    public override bool Needs(Window window) => window is WindowChestOpen;

    /// <summary>The chest is the player's, now or since an earlier launch.</summary>
    protected virtual void ChestTaken()
    {
    }

    protected override IEnumerator<Wait> Script()
    {
        Report(begun);
        LockMenu();
        yield return Wait.Seconds(SearchDelay);

        // The chest comes with the reply to the report of the battle.
        yield return Wait.Until(() => !Tutorial.Reports.AwaitsReply);
        if (CurrentWindow is not WindowChestOpen)
        {
            yield return Wait.For(ReturnToBattleTab());
            yield return Wait.For(WaitsForTap ? ShowPointerOnChest() : OpenChestAutomatically());
        }

        ChestTaken();
        TutorialMessage.BlockEnable = false;
        TutorialMessage.WorldHintManager.HideHint();
        StopPointing();
        if (CurrentWindow is WindowChestOpen chestWindow)
        {
            Report(opened);
            chestWindow.StartOpenWhenReady = chestWindow.AutoOpenChest = true;
            yield return Wait.Until(() => WaitsForTap || chestWindow.TakesTaps || !WindowChestOpen.ChestIsOpening);
            yield return Wait.Seconds(EndDelay);
        }
    }

    private static bool IsGone(ChestBasic chest) => User.Chests.GetChestById(chest.UniqID) is null;

    private OpenChestItem? FindChest() => Scenes.FindAll<OpenChestItem>(includeInactive: true).Find(slot => slot.chestInfo is { } chest && IsTheChest(chest));

    private IEnumerator<Wait> OpenChestAutomatically()
    {
        if (FindChest() is not { chestInfo: { } chest } chestItem)
        {
            yield break;
        }

        while (!IsGone(chest))
        {
            chestItem.Interact();
            var retryTime = Clock.Time + RetryDelay;
            yield return Wait.Until(() => IsGone(chest) || (Clock.Time > retryTime && !WindowManager.IsBlockEnabled && CurrentWindow is WindowBattle));
        }
    }

    private IEnumerator<Wait> ShowPointerOnChest()
    {
        if (FindChest() is not { chestInfo: { } chest } chestItem)
        {
            yield break;
        }

        var slot = chestItem.RectNode;
        TutorialMessage.FocusManager.ActivateFocusAreaOnUI(slot, FocusDiameter);
        TutorialMessage.LeadTo<WindowBattle>(slot);
        TutorialMessage.WorldHintManager.ShowHint(
            ManagerUtility.WindowManager.GetCanvasRelatedPosition(new Vector3(slot.WorldRect.Center, 0)), TutorialTexts.OpenChest, overrideOffset: true, HintHeight);
        yield return Wait.Until(() => IsGone(chest));
    }
}

/// <summary>Opens the first chest, and brings the guards into the deck.</summary>
public sealed class FirstChestStartOpenStep() : ChestStartOpenStep(AnalyticsTutorialStep.MenuLoaded1, AnalyticsTutorialStep.ChestOpened1)
{
    protected override void ChestTaken() => ServerBridge.SendRequest(new CardSetDeckResponse(TrainedDeck, User.CurrentSelectedDeck));
}

/// <summary>Opens the second chest.</summary>
public sealed class SecondChestStartOpenStep() : ChestStartOpenStep(AnalyticsTutorialStep.MenuLoaded2, AnalyticsTutorialStep.ChestOpened2);

/// <summary>The first chest that the player opens alone.</summary>
public sealed class ThirdChestStartOpenStep() : ChestStartOpenStep(AnalyticsTutorialStep.MenuLoaded3, AnalyticsTutorialStep.ChestOpened3)
{
    protected override bool WaitsForTap => true;
}

/// <summary>The fourth battle brings no chest, so this only passes on.</summary>
public sealed class FourthChestStartOpenStep : MenuStep
{
    protected override IEnumerator<Wait> Script()
    {
        yield return CoroutineTools.WaitSecond_0_1;
    }
}

/// <summary>Leads to the chest with the card that the next step equips.</summary>
public sealed class FifthChestStartOpenStep() : ChestStartOpenStep(AnalyticsTutorialStep.MenuLoaded5, AnalyticsTutorialStep.ChestOpened4)
{
    private const int RecruitChestSid = 844;

    protected override bool WaitsForTap => true;

    protected override float SearchDelay => 1;

    protected override bool IsTheChest(ChestBasic chest) => chest.Sid == RecruitChestSid;
}
