/*
 * Plays day after day through the interface until every kind of mission, a star chest and the
 * battle pass have come up, then takes pass rewards and moves on to a new season. Each day starts
 * a contract, wins battles, collects from every tab, skips a day and reloads. The helpers that
 * assert agreement compare the screen with the server's account at each stage, so no expected
 * progress is written down here.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Progress.Missions.Rows;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Progress.Pass.Cells;
using GaleFront.Server.Missions;
using static GaleFront.Game.Data.Progress.BattlePassRewardType;

namespace GaleFront.Game.Tests.UI.Progress;

/// <summary>By pointer alone: the calendar moves, but no account is edited.</summary>
public sealed class SeasonOfMissionsTests
{
    /// <summary>
    /// Also the largest goal accepted for a contract, so that one day's wins can complete it.
    /// </summary>
    private const int WinsADay = 7;
    /// <summary>
    /// Bounds the day loop; on reaching it the test fails and names what never turned up.
    /// </summary>
    private const int MostDays = 14;

    [Fact]
    public Task Battles_complete_missions_whose_stars_open_a_chest_and_raise_the_pass_until_a_new_season_renews_it() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.OpenStore(StoreTabType.Gold);
        // Changing a mission can cost gold, and this test may not put any on the account, so it is
        // bought first.
        game.TapAndRest("Pack3/PayButton");
        game.Pass(3);

        HashSet<string> done = [];
        // The tab names and "star chest" are yielded by Collect, while the pass window can only
        // come from what WaitForHome returns.
        string[] wanted = ["DailyQuests", "Contracts", "Challenges", "star chest", nameof(WindowBattlePass)];
        for (var day = 0; !done.IsSupersetOf(wanted); day++)
        {
            Assert.True(day < MostDays, $"Never came to: {string.Join(", ", wanted.Except(done))}");
            StartContractOfBattles(game);
            game.TapAndRest("MapButton");
            for (var win = 0; win < WinsADay; win++)
            {
                game.WinBattle();
                done.UnionWith(game.WaitForHome());
            }

            // Collect runs lazily, and it is UnionWith that enumerates it to the end. Without
            // that, none of its taps or checks would take place.
            done.UnionWith(Enum.GetValues<MissionsTypeEnum>().SelectMany(tab => Collect(game, tab)));
            game.SkipTime(TimeSpan.FromDays(1));
            game.ReloadState();
            Assert.All(game.StoredPlayer().Missions.Dailies, daily => Assert.Equal((0, false), (daily.Progress, daily.Taken)));
            AssertScreenAgreesWithServer(game, MissionsTypeEnum.DailyQuests);
        }

        game.OpenPass();
        // Has to come before the loop, which takes Elite rewards as well as Common ones.
        game.BuyTicket();
        foreach (var (level, track) in new[] { (1, Common), (1, Elite), (2, Common), (2, Elite) })
        {
            game.TakePassReward(level, track);
            AssertPassAgreesWithServer(game);
        }

        Assert.Equal(4, game.Visible<BPRewardBase>().Count(cell => cell.IsTaken));
        // Far enough ahead for a new season: taken rewards, claimable rewards and the ticket must
        // all be gone after the reload.
        game.SkipTime(TimeSpan.FromDays(25));
        game.ReloadState();
        game.WaitForHome();
        game.OpenPass();
        AssertPassAgreesWithServer(game);
        Assert.DoesNotContain(game.Visible<BPRewardBase>(), cell => cell.IsTaken || cell.CanTake);
        Assert.All(game.Visible<PremiumReward>(), cell => Assert.True(cell.ShowsLock));
        Assert.Equal(ManagerUtility.Sprite.inactiveBattlePassIcon, game.Find("PlayerItem/BpIcon").Require<Image>().Sprite);
    });

    /// <summary>These battles are decided before a card is played, so other contracts are changed away.</summary>
    private static void StartContractOfBattles(TestGame game)
    {
        game.OpenMissions(MissionsTypeEnum.Contracts);
        // No start button means nothing to start today, for example because an earlier contract is
        // still running.
        if (!game.IsShown("Contract1/StartButton"))
        {
            return;
        }

        // Changes the first contract until it asks for wins or battles within a day's reach: a
        // goal of 5 wins is kept, one of 10 is changed. Only a suitable offer ends the loop.
        while (game.Server.Accounts.Rules.Missions.All[game.Visible<ContractItemUI>()[0].questId] is not { Goal: Goal.Wins or Goal.Battles, Need: <= WinsADay })
        {
            game.TapAndRest("Contract1/ChangeButton");
            game.Agree();
        }

        game.TapAndRest("Contract1/StartButton");
    }

    private static IEnumerable<string> Collect(TestGame game, MissionsTypeEnum tab)
    {
        AssertScreenAgreesWithServer(game, tab);
        // The path names no quest number, so it finds whichever row can still be taken, and the
        // loop ends when none is left.
        while (game.IsShown("WindowQuests/TakeButton"))
        {
            game.TapAndRest("WindowQuests/TakeButton");
            yield return $"{tab}";
        }

        if (game.IsShown("TakeChestButton"))
        {
            game.Tap("TakeChestButton");
            game.RevealChest();
            game.CollectChest();
            yield return "star chest";
        }

        AssertScreenAgreesWithServer(game, tab);
    }

    private static void AssertScreenAgreesWithServer(TestGame game, MissionsTypeEnum tab)
    {
        game.OpenMissions(tab);
        var onServer = game.ReadAccount(account =>
        {
            var rules = account.Rules.Missions;
            // Every tab but the daily one is held against the contract chest, challenges included.
            var chest = tab == MissionsTypeEnum.DailyQuests ? rules.DailyChest : rules.ContractChest;
            // The cast relies on both enums giving the same number to the same kind of mission.
            var bars = account.Player.Missions.Listed((MissionKind)tab).Select(mission => $"{mission.Progress}/{rules.All[mission.Id].Need}");
            // The star bar comes last and only while stars are short: at a price of 40, 39 stars
            // add "39/40" and 40 add nothing. ToList evaluates the query while the account is
            // still being read.
            return (account.Count(chest.Star) < chest.Price ? bars.Append($"{account.Count(chest.Star)}/{chest.Price}") : bars).ToList();
        });
        Assert.Equal(onServer, game.Visible<ProgressBarWithText>().Select(bar => bar.GetInChildren<Label>()!.Text));
        AssertStockAgreesWithServer(game);
    }

    private static void AssertPassAgreesWithServer(TestGame game)
    {
        var player = game.StoredPlayer();
        Assert.Equal($"{player.Stock[Sid.PassPoints]}/1600", game.Find("CommonProgressText").Require<Label>().Text);
        // Both tracks are added up because the visible cells include common and elite rewards
        // alike.
        Assert.Equal(player.Pass.Common.Count + player.Pass.Elite.Count, game.Visible<BPRewardBase>().Count(cell => cell.IsTaken));
        AssertStockAgreesWithServer(game);
    }

    /// <summary>
    /// Goes through the server's items only; an item that the game alone holds would not be
    /// noticed.
    /// </summary>
    private static void AssertStockAgreesWithServer(TestGame game) =>
        Assert.All(game.StoredPlayer().Stock, item => Assert.Equal(item.Value, ManagerUtility.Instance.Stock.GetItemCount(item.Key)));
}
