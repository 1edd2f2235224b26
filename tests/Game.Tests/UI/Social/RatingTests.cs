/*
 * Covers the rating tab, the player profiles opened from it and the archive of past seasons. The
 * first test feeds hand-written replies to the row reader alone; the others mostly play through a
 * running game, where wins, added players and skipped seasons shape the lists. Rows gives the list
 * in order of place without the pinned copy of the player's own row, which tests address
 * separately by its node name. Names containing markup are used to prove that labels show them as
 * plain text.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Social.Profile;
using GaleFront.Game.UI.Social.Rating;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class RatingTests
{
    private const string Pinned = "StickedItem";

    /// <summary>
    /// With range 3 an own place of 9 adds a row after the top, while an own place of 3 adds none,
    /// because c already stands third. With range 2 the own row at 3 is kept next to c. The last
    /// case has no own place and so no own row.
    /// </summary>
    [Theory]
    [InlineData(3, 9, "a1 b2 c3 me9")]
    [InlineData(3, 3, "a1 b2 c3")]
    [InlineData(2, 3, "a1 b2 b2 me3 c3")]
    [InlineData(0, 0, "a1 b2 b2 c3")]
    public Task Each_block_of_a_reply_gives_its_own_stretch_of_places(int range, int ownPlace, string rows) => Isolated.Run(() =>
    {
        // The entries of playersTop get their places from their order: b and c carry none yet come
        // out as 2 and 3, and the 7 given to a is never used. A row's id is the entry's key, not
        // its "uid" field, so c does not become "other".
        var data = JObject.Parse($$"""
            {
              "self": { "me": { "position": {{ownPlace}} } },
              "top_users": { "a": { "position": 1 }, "b": { "position": 2 } },
              "playersTop": { "a": { "position": 7 }, "b": {}, "c": { "uid": "other" } }
            }
            """);

        Assert.Equal(rows, string.Join(' ', RatingTab.ReadRows(data, "me", range).Select(row => $"{row.uid}{row.position}")));
        Assert.Empty(RatingTab.ReadRows(JObject.Parse("""{ "self": null, "top_users": null }"""), "me", range));
    });

    [Fact]
    public Task A_player_climbs_past_bots_with_the_own_row_pinned_beyond_the_gap() => TestGame.Run(game =>
    {
        // Created before the tab is first opened, because the openings are counted at the end.
        var spy = new AnalyticsSpy();
        game.OpenRating();
        Assert.True(game.IsShown("NoResultsText"));

        game.Tap(MainWindow.Instance!.mapButton);
        game.WinBattle();
        game.OpenRating();
        var rows = Rows(game);
        Assert.Equal(Enumerable.Range(1, DataUtility.Options.topUsersRange), rows[..^1].Select(row => row.Place));
        Assert.All(rows[..^1], row => Assert.True(row.GetInChildren<PlayerName>()!.IsBot));
        // The own row lies beyond the top places, so it is the last child and the gap is the one
        // just before it. It starts outside the visible part of the list, which is why it cannot
        // be tapped yet.
        Assert.Equal(("Gap", game.PlayerId()), (rows[^1].Node.Parent!.Children[^2].Name, rows[^1].playerId));
        Assert.False(game.CanTap(rows[^1].Node));

        // Tapping the pinned copy scrolls to the real row, and the copy disappears once that row
        // is in view. Scrolling back up must bring it out again.
        game.Tap(Pinned);
        game.WaitUntil("the own row to take the pinned one's place", () => !game.IsShown(Pinned) && game.CanTap(rows[^1].Node));
        game.Wheel(game.PointOf(rows[^1].Node), 30);
        game.WaitUntil("the pinned row", () => game.CanTap(Pinned));

        // From the middle of the list the row leaves over its head too.
        game.SettleBattles(wins: 14);
        game.DismissUntil("the rating tab", () => game.CanTap("InfoButton"));
        game.Tap(MainWindow.Instance!.mapButton);
        game.OpenRating();
        var own = Assert.Single(Rows(game), row => row.playerId == game.PlayerId());
        // The player is now among the top places, so the row follows its neighbours directly and
        // no gap is shown.
        Assert.InRange(own.Place, 4, 18);
        Assert.False(game.IsShown("Gap"));
        for (var turn = 0; turn < 10; turn++)
        {
            game.Wheel(game.Find("StickedRow").WorldRect.Center, -5);
        }

        game.Pass(1);
        game.Tap(Pinned);
        game.Pass(2);
        // The scroll must stop with the real row exactly where the pinned one was, not merely
        // somewhere in view.
        Assert.Equal(game.Find("StickedRow").WorldRect.Center.Y, game.PointOf(own.Node).Y, tolerance: 1);

        // Once for each load of the menu.
        Assert.Equal(2, spy.Events.Count(type => type == AnalyticsEventType.RatingWindowOpened));
    });

    [Fact]
    public Task A_row_opens_a_profile_whose_header_stays_that_players_and_whose_name_is_not_read_for_tags() => TestGame.Run(game =>
    {
        // If the label read tags, this would come out as an oversized "Big" and the full text
        // would be lost.
        const string Name = "<size=400>Big";
        var other = game.AddPlayer(Name, wins: 97);
        game.OpenRating();
        AssertShownPlainly();

        game.Tap(Rows(game)[0]);
        game.WaitUntil("the profile", () => game.IsShown("WindowPlayerInfo"));
        // The player's own state arrives anew while another's profile is open; the header must not
        // switch over to it.
        game.ReloadState();
        AssertShownPlainly();
        Assert.False(game.IsShown("EditNameButton"));
        Assert.Equal(["97", "97", "100", "97"], game.Visible<Label>().Where(label => label.Node.Name == "StatCount").Take(4).Select(label => label.Text));
        game.Tap("CopyButton");
        Assert.Equal(other.PlayerId, Clipboard.Text);

        game.PressBack();
        game.Tap("PlayerItem");
        Assert.Equal($"0/{DataUtility.UserLevels.GetExperienceRequiredForLevel(2)}", game.Find("PlayerLevelProgressText").Require<Label>().Text);
        // More experience than the levels require. With no next level left, the progress text is
        // hidden and the bar stays full.
        game.Grant((Sid.Experience, 10_000_000));
        Assert.False(game.IsShown("PlayerLevelProgressText"));
        Assert.Equal(1, game.Find("PlayerLevelProgressImage").Require<Image>().FillAmount);

        // Single also makes sure that the name is on screen exactly once, spelled out with its
        // tag.
        void AssertShownPlainly() => Assert.False(Assert.Single(game.Visible<Label>(), label => label.Text == Name).ReadsTags);
    });

    [Fact]
    public Task The_plain_rows_show_what_they_are_given_and_read_no_name_for_tags() => TestGame.Run(game =>
    {
        Label[] labels = [Kit.Label(), Kit.Label(), Kit.Label(), Kit.Label()];
        var row = new TopPlayerItem(labels[0], labels[1], labels[2]);
        var fact = new PlayerInfoItem(PlayerInfoType.BattleWin, labels[3]);
        // Both items only write into labels passed to them, so they are spawned in a bare row
        // before they are filled.
        Kit.Canvas(Canvases.WindowsOrder, Kit.Row([.. labels]).With(row).With(fact)).Spawn();

        row.Init("<b>Wren", rating: 120, position: 4);
        fact.Init("97");

        Assert.Equal(["<b>Wren", "120", "4", "97"], labels.Select(label => label.Text));
        Assert.False(labels[0].ReadsTags);
    });

    [Fact]
    public Task The_archive_shows_the_chosen_season_only_and_keeps_it_over_a_look_at_a_profile() => TestGame.Run(
        game =>
        {
            // Each added player belongs to the season running at the time, and each skip ends that
            // season. The second stage thus finds two past seasons with different leaders.
            game.AddPlayer("March", wins: 70);
            game.SkipToSeasonEnd(TimeSpan.FromDays(1));
            game.AddPlayer("April", wins: 70);
            game.SkipToSeasonEnd(TimeSpan.FromDays(1));
        },
        game =>
        {
            game.OpenRating();
            game.Tap("ArchiveButton");
            game.Pass(0.5f);
            Assert.Equal(("April", "Season of Rains"), Shown());

            game.Tap("SeasonDropdown");
            // The newest season comes first, so this is the one before it.
            game.TapWhenReady("Option1");
            game.Pass(0.5f);
            var archive = game.Visible<SeasonsArchive>().Single();
            // A reply for season 203004 comes in while another is chosen. It must be dropped, or
            // "Late" would replace March in the list.
            archive.LoadTopPlayers(203004, JObject.Parse("""{ "data": { "top_users": { "x": { "aka": "Late", "position": 1 } } } }"""));
            game.Tap(Rows(game)[0]);
            game.WaitUntil("the profile", () => game.IsShown("WindowPlayerInfo"));
            game.PressBack();
            Assert.Equal(("March", "Season of Thaw"), Shown());
            Assert.Contains("3/1/2030 - 3/31/2030", game.Texts());

            game.Tap("ClanButton");
            Assert.Equal(("...", true), (SystemMessage.Instance.Text, archive.IsShown));
            // Unlike a look at a profile, leaving for the rewards forgets the chosen season, and
            // the archive starts again with the newest.
            game.Tap("RewardsButton");
            game.Pass(0.5f);
            game.Tap("ArchiveButton");
            game.Pass(0.5f);
            Assert.Equal(("April", "Season of Rains"), Shown());

            // ToList copies the ids first, because the loop removes entries from the collection
            // they are read from.
            foreach (var past in DataUtility.Rating.Seasons.Keys.Where(id => id < DataUtility.Rating.CurrentSeason!.ID).ToList())
            {
                DataUtility.Rating.Seasons.Remove(past);
            }

            // The history has to be rebuilt after the removal. With no past season left, the
            // archive's dropdown must show an empty caption.
            DataUtility.Rating.UpdateSeasonsHistory();
            game.Tap("RewardsButton");
            game.Pass(0.5f);
            Assert.Equal(DataUtility.Rating.CurrentSeason!.placesStartRange.Count, game.Visible<RewardRatingItem>().Count);
            game.Tap("ArchiveButton");
            game.Pass(0.5f);
            Assert.Equal("", game.Visible<Dropdown>().Single().Caption.Text);

            (string, string) Shown() => (Rows(game)[0].GetInChildren<PlayerName>()!.Text, game.Visible<Dropdown>().Single().Caption.Text);
        });

    /// <summary>
    /// The pinned row repeats the own place and would count twice, so it is left out. Sorting by
    /// place makes the result independent of the order in which the nodes are found.
    /// </summary>
    private static List<TopRatingItem> Rows(TestGame game) => [.. game.Visible<TopRatingItem>().Where(row => row.Node.Name != Pinned).OrderBy(row => row.Place)];
}
