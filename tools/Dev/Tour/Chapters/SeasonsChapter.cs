/*
 * Wins enough battles to enter a new league, then many more to finish a month with a reward, and
 * follows that reward into the archive. Time is skipped to the season's end only after the menu
 * has been left and loaded again. The last two pictures open the season window directly with
 * made-up results.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Game.UI.Social.Seasons;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A new league, and a month's end with its reward and its place in the archive.</summary>
internal sealed class SeasonsChapter : SocialChapter
{
    protected override void Play()
    {
        using var game = Start();
        game.SettleBattles(wins: 11);
        game.Pass(0.5f);
        Shot("league-landing");
        game.Pass(1);
        Show("league");
        game.Tap(game.Visible<LeagueRewardItem>()[1]);
        Show("league-card");
        game.PressBack();
        game.WaitForHome();
        game.Pass(3);
        WindowRatingChestHint.Open(DataUtility.Rating.GetCurrentLeague()!.GetChestBySid(Sid.BrassChest)!);
        Show("chest-hint");
        game.PressBack();

        game.SettleBattles(wins: 80);
        game.WaitForHome();
        game.TapWhenReady(BattleFlow.MoveOutButton);
        // Without this wait, WaitForHome could be satisfied by the menu that is about to be left.
        game.WaitUntil("the menu to be left", () => !ManagerUtility.MenuLoaded);
        game.WaitForHome();
        // The clock lands two seconds short of the end, and the passes below carry it across.
        game.SkipToSeasonEnd(TimeSpan.FromSeconds(-2));
        game.ReloadState();
        game.Pass(2);
        Show("end");
        game.ReadSeasonNews();
        Show("reward");
        game.Tap(SeasonSteps.TakeButton);
        game.RevealChest();
        Shot("reward-chest");
        game.CollectChest();
        Show("start");
        game.OpenRating();
        Tap("ArchiveButton", "archive");
        Tap("SeasonDropdown", "archive-seasons");
        game.Tap("Option0");

        var season = DataUtility.Rating.CurrentSeason!.ID;
        // Place 48 lies within the range 26 to 50 and no final rating is given; the second call
        // passes zeros for range and place with a rating of 100.
        ManagerUtility.WindowManager.OpenWindow<WindowSeasonRewards>(WindowSeasonRewards.Parameters(season, (26, 50), position: 48, endRating: null));
        Show("reward-ahead");
        game.PressBack();
        ManagerUtility.WindowManager.OpenWindow<WindowSeasonRewards>(WindowSeasonRewards.Parameters(season, (0, 0), position: 0, endRating: 100));
        Show("no-place");
    }
}
