/*
 * Counts launches, seconds, battles per map and streaks of wins and losses, by listening to game
 * events from the moment the managers are ready. Init starts this at once or waits for
 * OnManagersInit, and RemoveListener undoes it in either state. Launches are counted within a
 * 48-hour window that restarts when it has run out. A win can queue the window that asks for a
 * rating, if the streak and the launches in that window suffice.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.UI.Framework.Windows;
using Newtonsoft.Json;

namespace GaleFront.Game.Core.Persistence;

/// <summary>Counters of launches, time and battles. They drive the bot's difficulty, the choice of maps and the request to rate the game.</summary>
public sealed class LocalSessionData : LocalDataBase
{
    /// <summary>
    /// In seconds, 172800, to match the Unix times that it is compared with.
    /// </summary>
    private const int CountingWindow = 48 * 3600;
    private const int WinsBeforeRateOffer = 2;
    private const int EntriesBeforeRateOffer = 4;

    /// <summary>When the launches began to be counted, by the device's wall clock.</summary>
    public long StartFirstSessionTime = Now;
    public int NumberOfEntriesInGame;

    /// <summary>The number of this launch within the day.</summary>
    public int CurrentSessionNumder;
    public int SecondsInGame;
    public int DaysSinceFirstLaunch;
    public DateTimeOffset? LastSessionTime;
    public SortMode lastUsedCardsSortMode;
    public int WinsRatingInRow;
    public int LosesRatingInRow;

    /// <summary>By map sid, the battles started on it.</summary>
    public Dictionary<int, int> mapsRolls = [];
    public bool GoogleLoginOffered;
    public bool RateGameOffered;
    public string LastAppVersion = "";

    /// <summary>
    /// Left out of the saved text, so it starts from 0 at each launch, while WinsRatingInRow
    /// carries on across launches.
    /// </summary>
    [JsonIgnore]
    public int WinsRatingInRowNotSaved { get; private set; }

    private static long Now => DateTimeUtils.ConvertToUnixTime(Clock.LocalNow);

    public void Init()
    {
        if (ManagerUtility.ManagersInitialized)
        {
            StartSession();
        }
        else
        {
            ManagerUtility.OnManagersInit += StartSession;
        }
    }

    /// <summary>
    /// The next launch compares this time with midnight to tell whether it is on the same day.
    /// </summary>
    public void BeforeSave() => LastSessionTime = Clock.Calendar.GetLocalNow();

    /// <summary>
    /// May run before the managers exist, hence the null checks; removing a handler that was never
    /// added does nothing.
    /// </summary>
    public override void RemoveListener()
    {
        ManagerUtility.OnManagersInit -= StartSession;
        ManagerUtility.EventManager?.OnMenuLoaded -= NumberSession;
        ManagerUtility.EventManager?.OnBattleEndResult -= CountResult;
        ManagerUtility.EventManager?.OnBattleCoreInit -= CountMap;
        Timer.OnTickAlways -= CountSecond;
    }

    private void StartSession()
    {
        ManagerUtility.OnManagersInit -= StartSession;
        // The very first launch finds a window that has just begun and counts as 1. A launch that
        // finds the window run out resets the count to 0 and isn't added.
        if (!RestartExpiredWindow())
        {
            NumberOfEntriesInGame++;
        }

        ManagerUtility.EventManager.OnMenuLoaded += NumberSession;
        ManagerUtility.EventManager.OnBattleEndResult += CountResult;
        ManagerUtility.EventManager.OnBattleCoreInit += CountMap;
        Timer.OnTickAlways += CountSecond;
    }

    private bool RestartExpiredWindow()
    {
        // The limit itself counts as expired: a window begun at 1000 ends at 173800.
        var expired = Now - StartFirstSessionTime >= CountingWindow;
        if (expired)
        {
            (StartFirstSessionTime, NumberOfEntriesInGame) = (Now, 0);
        }

        return expired;
    }

    private void NumberSession()
    {
        // Unhooked at the first menu, so that returning to the menu after a battle doesn't count
        // as another session.
        ManagerUtility.EventManager.OnMenuLoaded -= NumberSession;
        // With number 2 and a last save at 09:00 today this becomes 3; after a last save yesterday
        // at 23:50 it becomes 1. Without a last save the comparison is false and gives 1 as well.
        var playedToday = ManagerUtility.User.IsTutorialFinished && LastSessionTime?.DateTime >= Clock.LocalNow.Date;
        CurrentSessionNumder = playedToday ? CurrentSessionNumder + 1 : 1;
    }

    private void CountSecond() => SecondsInGame++;

    private void CountMap()
    {
        // Rehearsals don't count, nor does a battle without a launch record, which has no map to
        // count.
        if (BattleCore.Current is { IsRehearsal: false } && BattleCore.battleInfo is { } battle)
        {
            mapsRolls[battle.battleMapSid] = mapsRolls.GetValueOrDefault(battle.battleMapSid) + 1;
        }
    }

    private void CountResult(BattleEndResultEventData result)
    {
        // Only PvP battles after the tutorial touch the streaks; other results leave them as they
        // were.
        if (!ManagerUtility.User.IsTutorialFinished || BattleCore.Current is { IsRehearsal: true }
            || LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode != GameModeType.PvP)
        {
            return;
        }

        if (result.winner != BattleCore.Current?.PlayerFraction)
        {
            WinsRatingInRowNotSaved = WinsRatingInRow = 0;
            LosesRatingInRow++;
            return;
        }

        // The window may have run out during play, and the check below must not use its old count
        // of launches. After a restart the count is 0, so no offer follows this win.
        RestartExpiredWindow();
        // The increment comes first in the condition, so each win counts even when no offer is
        // made. The earliest offer is at the second win in a row of this launch, with at least
        // four launches counted.
        if (++WinsRatingInRowNotSaved >= WinsBeforeRateOffer && NumberOfEntriesInGame >= EntriesBeforeRateOffer && !RateGameOffered)
        {
            ManagerUtility.WindowManager.OpenWindowOnMenuLoad(WindowType.WindowRateGame);
        }

        WinsRatingInRow++;
        LosesRatingInRow = 0;
    }
}
