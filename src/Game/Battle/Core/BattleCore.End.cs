using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Battles;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Home.Results;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Core;

// The winner is decided, the battle ends once, and the result goes to its window and to the server.
public sealed partial class BattleCore
{
    public const string BATTLE_WIN = "WIN";
    public const string BATTLE_LOOSE = "LOOSE";

    private const float MaxBattleTime = 300f;
    private const string CapitulateTitleKey = "flash:1554218161978";
    private const string CapitulateTextKey = "flash:1554217885538";

    public event Action? OnBattleEnd;

    public float BattleEndWindowDelay { get; init; } = 3f;

    public float endBattleTime { get; private set; }

    public bool isBattleEnd { get; private set; }

    public bool isCapitulate { get; private set; }

    /// <summary>Ends an offline battle in favour of the healthier base.</summary>
    public void WinnerDefinition()
    {
        Units.OnDeadUnit -= CheckTowerDestroy;
        TimerBattle.OnEndTimer -= WinnerDefinition;

        var lead = BaseHealth(PlayerFraction) - BaseHealth(EnemyFraction);
        EndBattle(lead > 0 ? PlayerFraction : lead < 0 ? EnemyFraction : FractionType.Undefined, false);

        int BaseHealth(FractionType side) => GetPlayer(side)?.Base?.Health.CurrentHealth ?? 0;
    }

    public void CheckTowerDestroy(IUnit unit)
    {
        if (unit.Info.Sid == UnitsController.BASESID)
        {
            WinnerDefinition();
        }
    }

    /// <param name="winnerFraction">The winning side, or <see cref="FractionType.Undefined"/> for a draw.</param>
    public void EndBattle(FractionType winnerFraction, bool isPlayerCapitulated)
    {
        if (isBattleEnd)
        {
            return;
        }

        isCapitulate = isPlayerCapitulated;
        isBattleEnd = true;
        if (isBattleStart)
        {
            TimerEnergy.Deactivate();
            TimerCard.Deactivate();
            PanelTop.SetPanelVisible(false);
            PanelLeft.Hide();
            PanelRight.Hide();
            PlayerHand?.SetPanelPosition(false);
        }

        ManagerUtility.EndLevel();
        Spots.SetSpotsDefault();
        OnBattleEnd?.Invoke();
        ManagerUtility.EventManager.Battle.Event(TypeOfEvent.BattleEnd);
        ManagerUtility.EventManager.Event(new BattleEndResultEventData(winnerFraction));
        SoundUtils.StopAmbient();
    }

    /// <summary>Shows that the time is up; the room's end message ends the battle.</summary>
    public void TimeIsOverOnline() => PanelCenter.ShowTimeIsOverText();

    public void Capitulate() => WindowSimple.VerificationWindow(
        ConfirmCapitulation, TextTranslate.GetTextByPath(CapitulateTitleKey), TextTranslate.GetTextByPath(CapitulateTextKey));

    /// <summary>Keeps the end of this battle from opening the result window and reporting to the server.</summary>
    public void UnsubscribeBattleEndRequest() => ManagerUtility.EventManager.OnBattleEndResult -= SendBattleEndRequest;

    // The player may have left the result window before the reply comes.
    private static void ShowBattleReward(JObject data) => Scenes.Find<WindowBattleEnd>()?.ShowReward(data);

    private void ConfirmCapitulation()
    {
        ManagerUtility.EventManager.Battle.Event(TypeOfEvent.Capitulate);
        EndBattle(EnemyFraction, true);
    }

    private void SendBattleEndRequest(BattleEndResultEventData eventData)
    {
        UnsubscribeBattleEndRequest();
        StartRoutine(WaitForBattleEndWindow(eventData.winner == PlayerFraction));
    }

    private IEnumerator<Wait> WaitForBattleEndWindow(bool isWin)
    {
        // The result is safe from this moment, should the player quit before its window comes.
        var (reportKey, statistics) = ($"battle {Launch.battleID}", ManagerUtility.StatisticsManager.GetStatistics());
        Outbox.Keep(reportKey, Report());

        ManagerUtility.WindowManager.CloseAllWindows();
        yield return isCapitulate ? Wait.Frame : Wait.Seconds(BattleEndWindowDelay);

        WindowBattleEnd.Open(isWin);

        endBattleTime = Clock.Time;
        var request = Report();
        request.OnRewardRecieve += ShowBattleReward;
        Outbox.Send(reportKey, request);

        if (IsTutorialFinished)
        {
            BattleAnalytics.BattleEnd(Launch, isWin, BattleTime());
        }

        float BattleTime() => isBattleStart ? MathF.Min(Clock.Time - startBattleTime, MaxBattleTime) : 0f;

        BattleEndResponse Report() => new(isWin ? BATTLE_WIN : BATTLE_LOOSE, Launch, (int)MathF.Round(BattleTime()), statistics);
    }
}
