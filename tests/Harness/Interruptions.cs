using GaleFront.Game.Core;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Game.UI.Social.Seasons;

namespace GaleFront.Harness;

/// <summary>The windows that open by themselves when the menu loads, and how a player reads and closes each.</summary>
public static class Interruptions
{
    private const int MostInARow = 20;

    private static readonly Dictionary<Type, Action<TestGame>> Ways = new()
    {
        [typeof(WindowRateGame)] = game => game.TapThrough("WindowRateGame/CloseButton"),
        [typeof(WindowBattlePass)] = PassSteps.LeavePass,
        [typeof(WindowLeagueReached)] = game => game.TapWhenReady("WindowLeagueReached/CloseButton"),
        [typeof(WindowStartEndSeason)] = SeasonSteps.ReadSeasonNews,
        [typeof(WindowSeasonRewards)] = game => game.TakeSeasonReward(),
    };

    private static Window? Current =>
        ManagerUtility.MenuLoaded && ManagerUtility.WindowManager.currentOpenedWindow is { } window && Ways.ContainsKey(window.GetType()) ? window : null;

    /// <summary>Waits for the condition, and closes every such window that comes up first.</summary>
    /// <returns>The names of those windows, as they came.</returns>
    public static List<string> DismissUntil(this TestGame game, string what, Func<bool> condition)
    {
        List<string> met = [];
        while (met.Count < MostInARow)
        {
            game.WaitUntil(what, () => Current is not null || condition());
            if (Current?.GetType() is not { } window)
            {
                return met;
            }

            met.Add(window.Name);
            Ways[window](game);
        }

        throw new TimeoutException($"Waited for {what}, and windows kept coming: {string.Join(", ", met)}.");
    }
}
