using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Bots;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.Net.Requests.Battles;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Home;

/// <summary>A window with a fight button. A new player's first wins are against the bot; after them it looks for an opponent, and falls back on the bot.</summary>
public abstract class BattleEntryWindow : Window
{
    private protected KitButton startBattleButton = null!;

    /// <summary>The player's wins at the last press of the fight button.</summary>
    public int currentVictoryCount { get; private set; }

    protected abstract GameModeType Mode { get; }

    protected bool IsInFirstFights => currentVictoryCount < DataUtility.Options.botFightsAfterTutorial;

    /// <summary>The bot's share of the usual energy gain, which grows to the whole over the first fights.</summary>
    public static float BotEnergyGain(int wins, int firstFights, float firstGain) =>
        wins < firstFights ? 1 - (1 - firstGain) * (1 - Maths.Clamp01((float)wins / firstFights)) : 1;

    public void BeginBattle()
    {
        if (!InternetReachability.IsInternetConnected)
        {
            SystemMessage.Instance.NoInternetConnectionWarning();
            return;
        }

        if (ManagerUtility.User.IsTutorialFinished)
        {
            MatchmakingAnalytics.ButtonPressed(Mode);
        }

        currentVictoryCount = ManagerUtility.User.UserInfoData.statistic.global.battle.wins;
        if (Mode != GameModeType.PvP)
        {
            return;
        }

        if (IsInFirstFights)
        {
            SendRandomBattleStartRequest();
        }
        else
        {
            OnlineBattle();
        }
    }

    public void SendRandomBattleStartRequest()
    {
        ManagerUtility.EventManager.Event(TypeOfEvent.SingleBattleStart);
        StopAwaitingTimeOut();
        startBattleButton.Interactable = false;
        MatchmakingAnalytics.FoundBot();
        ServerBridge.SendRequest(new BattleStartResponse("", StartRandomBattle) { OnFailed = BattleStartFailed });
    }

    /// <summary>Launches the bot battle that the server has registered.</summary>
    public void StartRandomBattle(string battleID)
    {
        // News of a higher league can arrive between the press and this, ahead of that league's maps and units.
        if (!ManagerUtility.Bundles.finishedLoading)
        {
            ManagerUtility.Bundles.OnBundlesLoaded += StartNow;
            return;
        }

        var (bot, options) = (ManagerUtility.Bundles.AIBotsAsset.GetBotByRating(), DataUtility.Options);
        var info = new LoadingInfo
        {
            battleType = BattleType.Rating,
            battleMode = LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode,
            battleID = battleID,
            enemyID = bot.PlayerID,
            enemyHeroPreview = bot.HeroPreview ?? "",
            enemyLeague = (int)bot.League,
            enemyHeroSquadSid = bot.HeroSquadSid,
            botEnergyGain = BotEnergyGain(currentVictoryCount, options.botFightsAfterTutorial, options.enemyEnergyGainInFirstFightAfterTutorial),
        };
        CompleteLaunch(info, bot, ManagerUtility.User.League?.GetMapsPool() ?? []);
        if (!ManagerUtility.LevelLoader.BattleLevelLoad(info))
        {
            BattleStartFailed();
        }

        void StartNow()
        {
            ManagerUtility.Bundles.OnBundlesLoaded -= StartNow;
            StartRandomBattle(battleID);
        }
    }

    public void OnlineBattle()
    {
        ManagerUtility.EventManager.Event(TypeOfEvent.OnlineBattleStart);
        ShowSearch();
        ManagerUtility.LevelLoader.OnlineBattle();
        StopAwaitingTimeOut();
        ServerListener.Instance.OnWaitTimeOut += SendRandomBattleStartRequest;
    }

    /// <summary>Chooses the map, and says who the bot pretends to be.</summary>
    protected abstract void CompleteLaunch(LoadingInfo info, AiBotAssetItem bot, List<int> mapsPool);

    protected abstract void ShowSearch();

    protected abstract void HideSearch();

    protected void StopAwaitingTimeOut() => ServerListener.Instance?.OnWaitTimeOut -= SendRandomBattleStartRequest;

    protected override void WhenDestroyed() => StopAwaitingTimeOut();

    private void BattleStartFailed()
    {
        if (!IsDestroyed)
        {
            startBattleButton.Interactable = true;
            HideSearch();
        }
    }
}
