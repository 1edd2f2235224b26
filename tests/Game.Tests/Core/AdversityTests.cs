/*
 * Runs the whole game after upsetting one of the things it leans on, and then has it fight a
 * battle to show that play goes on. Where the game must meet the trouble from the start,
 * WaitForMenu is false: the test sets the clock or the stored records first and only then calls
 * WaitForHome.
 */
using GaleFront.Platform.Storage;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Tests.Core;

/// <summary>The game is played as ever when the clocks, the line or the saved records are not what they should be.</summary>
public sealed class AdversityTests
{
    [Fact]
    public Task A_server_five_years_ahead_is_the_clock_that_counts() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        // Only the device's calendar is moved back; game.Calendar still gives the server's time,
        // which the checks below compare against.
        Clock.Calendar = new TestClock(game.Calendar.GetUtcNow().AddYears(-5));
        game.WinBattle();
        game.WaitForHome();

        Assert.Equal(game.Server.Accounts.Rules.Season.Id, DataUtility.Rating.CurrentSeason?.ID);
        Assert.InRange(game.Calendar.GetUtcNow().ToUnixTimeSeconds() - ManagerUtility.unixTime.GetServerTime(), -2, 2);
        Assert.Equal(1, ManagerUtility.User.UserInfoData.statistic.global.battle.wins);
    });

    [Fact]
    public Task A_clock_that_jumps_past_every_known_season_ends_the_last_one_once() => TestGame.Run(game =>
    {
        var ended = 0;
        ManagerUtility.User.OnSeasonEnd += () => ended++;
        game.SkipTime(TimeSpan.FromDays(5 * 365));
        ManagerUtility.User.GetUserState();
        game.Pass(1);

        // Five years pass in a single jump, yet the end of a season is announced once.
        Assert.Equal(1, ended);
        game.WinBattle();
    });

    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    public Task A_battle_asked_for_just_before_news_of_a_far_league_waits_for_its_maps(int league) => TestGame.Run(game =>
    {
        game.WaitForHome();
        // The delay keeps news of the new league on its way while the battle is asked for;
        // tellGame: false leaves the game to learn of it from its own request.
        Http.Latency = 0.5f;
        game.ChangeAccount(account => account.Rating = account.Rules.Leagues[league].Ratings.Min, tellGame: false);
        ManagerUtility.User.GetUserState();
        WindowManager.BlockDisable();
        game.Fight();

        Assert.All(ManagerUtility.User.League!.GetMapsPool(), sid => Assert.True(Scenes.CanLoad(DataUtility.Storage.GetObjectBySid<DataMap>(sid)!.mapname)));
    });

    [Fact]
    public Task Records_that_are_well_formed_nonsense_do_no_harm() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        Preferences.Set(LocalPlayerDataManager.localPlayerDataName, "");
        // Valid JSON with impossible contents: unknown enum numbers, negative counts and null
        // entries, so parsing succeeds and the values themselves have to be coped with.
        Preferences.Set("GameSettings", """{"selectedLanguage":"e#","LastGameMode":77,"VisitedWindows":[99],"newCardsInDeckAmount":-4,"chestsFallShown":[null]}""");
        Preferences.Set("Session", """{"lastUsedCardsSortMode":9,"LosesRatingInRow":-70,"WinsRatingInRow":999999,"mapsRolls":{"-1":-1},"StartFirstSessionTime":9e18}""");
        Preferences.Set("Cheats", """{"overrideConnectPHPServer":true,"overrideServerType":8}""");
        game.WaitForHome();
        Assert.Contains("Fight!", game.Texts());

        // Moves on from the stored sort mode of 9, so the deck has to cope with a starting point
        // out of range.
        game.OpenDeck().ChangeSortMode();
        game.TapAndRest("MapButton");
        game.WinBattle();
        Assert.Equal(1, game.StoredPlayer().Lifetime.Wins);
    });
}
