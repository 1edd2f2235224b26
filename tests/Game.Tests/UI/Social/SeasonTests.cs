/*
 * Plays through season ends, league promotion and the windows that present their rewards,
 * comparing what is shown with what the stored account receives. Where TestGame.Run gets several
 * lambdas, they are successive launches on one account, and game.Notes carries values between
 * them. WaitForHome walks through the windows that pop up on the way and returns their names,
 * which lets a test assert their order.
 */
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Social.Clans;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Game.UI.Social.Rating;
using GaleFront.Game.UI.Social.Seasons;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class SeasonTests
{
    /// <summary>
    /// The order matters: news of the old season, its reward, then news of the new season. A test
    /// that has already read the first news compares with SeasonEnd[1..].
    /// </summary>
    private static readonly string[] SeasonEnd = [nameof(WindowStartEndSeason), nameof(WindowSeasonRewards), nameof(WindowStartEndSeason)];

    private static Window? Current => ManagerUtility.WindowManager.currentOpenedWindow;

    [Fact]
    public Task A_month_that_ends_in_the_menu_pays_what_it_shows_and_leaves_the_new_season_in_the_rating_tab() => TestGame.Run(
        game =>
        {
            game.SetRating(2000);
            game.SettleBattles(wins: 2);
        },
        game =>
        {
            // A negative offset stops 20 seconds short of the end, so the season turns while the
            // rating tab is open.
            game.SkipToSeasonEnd(TimeSpan.FromSeconds(-20));
            game.OpenRating();
            // Rating and stock are noted before the season turns, because the gains and the rating
            // loss below are measured against them.
            var (rating, before) = (Wire.User.GlobalRating, game.StoredPlayer().Stock);
            game.WaitUntil("the season's end", () => Current is WindowStartEndSeason);
            Assert.Contains("Season of Thaw is over", game.Texts());
            game.ReadSeasonNews();
            game.WaitUntil("the reward", () => game.CanTap(SeasonSteps.TakeButton));
            // Back must not dismiss the reward: the lines after it still read the window and take
            // from it.
            game.PressBack();
            // The first character of each amount is cut before parsing, so "x800" gives 800.
            // Entries with Sid 0 stand for cards in general, and a key missing from the lookup
            // gives an empty sequence that sums to 0.
            var promised = game.Find("MaterialsHolder").GetAllInChildren<ItemIconText>().ToLookup(item => item.Sid, item => int.Parse(item.rewardValueText!.Text[1..]));

            game.TakeSeasonReward();
            Assert.Contains("Season of Rains", game.Texts());
            game.ReadSeasonNews();
            game.Pass(1);

            // An item the player did not own before counts from 0, so new cards enter with their
            // full amount.
            var gained = game.StoredPlayer().Stock.ToDictionary(item => item.Key, item => item.Value - before.GetValueOrDefault(item.Key));
            Assert.Equal(promised[Sid.Gold].Single(), gained[Sid.Gold]);
            // The window counts chests at their least, so the real drop may exceed the promise. Up
            // to 200 extra Orens are accepted here, and the card total below only has a lower
            // bound.
            Assert.InRange(gained[Sid.Orens], promised[Sid.Orens].Single(), promised[Sid.Orens].Single() + 200);
            Assert.True(gained.Where(item => BattleCards.Find(item.Key) is not null).Sum(item => item.Value) >= promised[0].Sum());
            Assert.Equal(game.StoredPlayer().Stock[Sid.Gold], Wire.Stock.GetItemCount(Sid.Gold));
            Assert.Equal(rating - 150, Wire.User.GlobalRating);
            Assert.IsType<WindowRating>(Current);
            Assert.Equal(("Season of Rains", true), (game.Find("CurrentSeasonText").Require<Label>().Text, game.IsShown("NoResultsText")));
        });

    [Fact]
    public Task News_that_is_closed_within_the_last_second_still_leads_to_the_reward() => TestGame.Run(game =>
    {
        game.SettleBattles(wins: 1);
        game.SkipToSeasonEnd(TimeSpan.FromSeconds(-5));
        game.ReloadState();
        game.WaitUntil("the season's end", () => Current is WindowStartEndSeason);

        // Back is pressed as soon as the news appears, which is the earliest it can be closed. The
        // reward must still follow by itself within 5 seconds.
        game.PressBack();

        game.WaitUntil("the reward", () => game.CanTap(SeasonSteps.TakeButton), seconds: 5);
    });

    [Fact]
    public Task A_month_that_ends_between_launches_is_offered_until_taken_and_paid_once() => TestGame.Run(
        game =>
        {
            game.SettleBattles(wins: 3);
            game.SkipToSeasonEnd(TimeSpan.FromDays(2));
        },
        game =>
        {
            game.ReadSeasonNews();
            game.WaitUntil("the reward", () => game.CanTap(SeasonSteps.TakeButton));
            // This launch ends with the reward on offer but not taken, so the gold noted here is
            // the amount before payment.
            game.Notes["gold"] = Wire.Stock.GetItemCount(Sid.Gold);
        },
        game =>
        {
            // The whole sequence comes again because nothing was taken last time, and WaitForHome
            // takes the reward on its way through.
            Assert.Equal(SeasonEnd, game.WaitForHome());
            Assert.True(Wire.Stock.GetItemCount(Sid.Gold) > (int)game.Notes["gold"]);
            game.Notes["gold"] = Wire.Stock.GetItemCount(Sid.Gold);
        },
        game =>
        {
            game.Pass(2);
            // Once taken, the reward brings up no window at the next launch, and the gold stays as
            // it was noted.
            Assert.Empty(game.WaitForHome());
            Assert.Equal(game.Notes["gold"], Wire.Stock.GetItemCount(Sid.Gold));
        });

    [Fact]
    public Task A_player_without_a_place_gets_past_the_window_even_after_a_failed_take() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account => account.Player.PastSeasons.Untaken = new(203002, Rating: 0, Place: 0));
        game.ReadSeasonNews();
        // Place 0 earns nothing, so the window is there without a single item and its button is
        // the only thing left to use.
        Assert.Empty(game.Visible<WindowSeasonRewards>().Single().GetAllInChildren<ItemIconText>());

        game.Tolerate(Home.RoundTripTests.NoAnswer);
        game.StopServer();
        game.TapWhenReady(SeasonSteps.TakeButton);
        game.Step(3);
        // The failed take must leave one handler on the button. With none the player would be
        // stuck, and with two the next press would take twice.
        Assert.Single(game.Find(SeasonSteps.TakeButton).Require<Button>().OnClick!.GetInvocationList());
        game.StartServer();

        Assert.Equal(SeasonEnd[1..], game.WaitForHome());
        Assert.Null(game.StoredPlayer().PastSeasons.Untaken);
    });

    [Fact]
    public Task The_breakdown_opens_chests_by_their_least_and_counts_the_rest_as_normal_cards() => TestGame.Run(game =>
    {
        var league = DataUtility.Rating.GetCurrentLeague()!;
        league.ChestsPoolData[1] = Chest(total: 10, rare: 2, epic: 1);
        league.ChestsPoolData[3] = Chest(total: 1, rare: 1, epic: 0);

        // Two chests of type 1 give 2 x 50 Orens on top of 200, so 300. Each holds 10 cards with
        // at least 2 rare and 1 epic, which leaves 7 normal: 14, 4 and 2 in all.
        Assert.Equal("[544, 300] [Normal, 14] [Rare, 4] [Epic, 2]", Of(new() { [Sid.Orens] = 200, [1] = 2 }));
        // Normal stays in the list at 0 while Epic at 0 is left out, and the 9 tanks given
        // directly appear in neither list.
        Assert.Equal("[544, 50] [2, 5] [Normal, 0] [Rare, 1]", Of(new() { [3] = 1, [Sid.Gold] = 5, [Sid.Tank] = 9 }));
        Assert.Equal("[544, 100] [Normal, 7] [Rare, 3] [Epic, 1]", Of(new() { [1] = 1, [3] = 1 }));

        // The last card drop has no rarity set, and its min of 99 must be ignored: normal cards
        // are the total less the rare and epic minimums.
        static LeagueChestData Chest(int total, int rare, int epic) => new()
        {
            TotalCards = total,
            MaterialsDrop = [new() { sid = Sid.Orens, min = 50, max = 90 }],
            CardsDrop = [new() { rarity = CardRarity.Epic, min = epic, max = 5 }, new() { rarity = CardRarity.Rare, min = rare }, new() { min = 99 }],
        };

        string Of(Dictionary<int, int> rewards)
        {
            var breakdown = new RewardBreakdown(rewards, league);
            return $"{string.Join(' ', breakdown.Materials)} {string.Join(' ', breakdown.Cards)}";
        }
    });

    [Fact]
    public Task A_victory_that_reaches_a_league_and_a_pass_level_shows_both_while_the_bundles_load() => TestGame.Run(game =>
    {
        var next = DataUtility.Rating.GetLeagueByIndex(1);
        game.SettleBattles(wins: 3);
        // One point below the border, so a single victory is enough to enter the next league.
        game.SetRating(next.RatingBorders.from - 1);
        game.WinBattle();
        game.WaitUntil("the new league", () => Current is WindowLeagueReached && ManagerUtility.Bundles.finishedLoading);
        game.Pass(2);

        var items = game.Visible<LeagueRewardItem>();
        Assert.Equal([0, .. next.CardsPoolSid], items.Select(item => item.cardSid));
        // Both taps land before the next step. The first item has card sid 0 and opens no card, so
        // the window that results must belong to items[2], which is CardsPoolSid[1] because the
        // extra item shifts the cards by one.
        game.Tap(items[0]);
        game.Tap(items[2]);
        game.Step();
        Assert.False(game.IsShown(BattleFlow.MoveOutButton));
        Assert.IsType<WindowCardInfo>(Current);
        Assert.Contains(TextTranslate.GetTitleForSid(next.CardsPoolSid[1]), game.Texts());
        game.PressBack();

        Assert.Equal([nameof(WindowLeagueReached), nameof(WindowBattlePass)], game.WaitForHome());
        Assert.True(game.IsFightLocked());
        game.Fight();
        Assert.Contains(BattleCore.battleInfo!.battleMapSid, next.GetMapsPool());
    });

    [Fact]
    public Task The_chest_hint_writes_ranges_and_chances_and_closes_without_a_chest() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // A chest without a sid must open nothing, so the battle window remains the current one.
        WindowRatingChestHint.Open(new LeagueChestData());
        Assert.IsType<WindowBattle>(Current);

        // A point away from the middle of the screen, so that a hint which ignored its position
        // would miss it by far.
        var point = Screen.Size * 0.4f;
        WindowRatingChestHint.Open(
            new LeagueChestData
            {
                ChestSid = Sid.SteelChest,
                TotalCards = 9,
                CardsDrop = [new() { min = 2, max = 2 }, new() { rarity = CardRarity.Epic, min = 1, max = 3 }],
                MaterialsDrop = [Gold(10, 10, 100), Gold(10, 20, 100), Gold(2, 5, 12.5f)],
            },
            new Vector3(point, 0));
        game.Pass(0.5f);

        var content = game.Find("ContentHolder");
        // Cards carry an "x" and materials don't. Equal bounds shrink to one number (10 to 10
        // gives "10"), and a chance is written only when it is below 100.
        Assert.Equal(["x9", "x2", "x1-3", "10", "10-20", "2-5 (12.5%)"], content.GetAllInChildren<Label>().Select(label => label.Text));
        Assert.Equal("card_rarity_2", game.Visible<RequestDonateItem>()[1].GetInChildren<Image>()!.Sprite!.Name);
        Assert.InRange(Vector2.Distance(point, game.Find("HintBodyHolder").WorldRect.Center), 0, 1);
        Assert.InRange(Vector2.Distance(content.WorldRect.Center, game.Find("BackingImage").WorldRect.Center), 0, 1);

        static ChestMaterialDropData Gold(int min, int max, float chance) => new() { sid = Sid.Gold, min = min, max = max, chance = chance };
    });
}
