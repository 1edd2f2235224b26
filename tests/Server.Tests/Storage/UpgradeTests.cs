/*
 * Starts the server on databases of the first release and of a later one, and on an account that
 * names content which is gone. WriteFirstRelease stops the running server and puts a recorded
 * database in its place, so a test has to call Start after it. Sql reads or changes a database
 * file behind the server's back, and AssertHolds compares a recorded state with the one that the
 * server reports now.
 */
using GaleFront.Server.Storage;
using Microsoft.Data.Sqlite;

namespace GaleFront.Server.Tests.Storage;

/// <summary>A saved game outlives releases, and the content that it was played with.</summary>
public sealed class UpgradeTests : ServerTest
{
    /// <summary>
    /// Must not be the id of anything in the game's content.
    /// </summary>
    private const int Withdrawn = 99_999;

    private string DatabaseFile => Path.Combine(DataFolder.FullName, "server.db");

    [Fact]
    public async Task A_database_of_the_first_release_opens_whole_and_is_copied_first()
    {
        await WriteFirstRelease();
        await Start(options => options with { Tutorial = true });

        var client = await SignIn(DeviceId);
        AssertHolds(JsonNode.Parse(Fixture("Release1.state.json"))!, await client.Do("user/state"));
        // The chest and the battle are ones that the recorded game left open, so both must still
        // work after the upgrade and not just be listed.
        await client.Do("Cardsbox/BoostAndTake", ("uniqId", "95GSPFDY-11"));
        (await client.EndBattle("95GSPFDY-13", win: true)).Accepted();
        Assert.Equal("29CZPNBM", (await SignIn("second-device")).PlayerId);
        Server.Accounts.SeatOwner("replacement");
        Assert.Equal(client.PlayerId, (await SignIn("replacement")).PlayerId);

        var copy = Path.Combine(DataFolder.FullName, "server.v1.db");
        // The copy still has version 1 and the old member in both accounts, so it was made before
        // anything was changed. SQLite's integers arrive as long, hence the suffixes.
        Assert.Equal((1L, 2L), (Sql(copy, "PRAGMA user_version"), Sql(copy, "SELECT count(*) FROM players WHERE state LIKE '%PaidWinsReset%'")));
    }

    [Fact]
    public async Task A_step_that_fails_leaves_the_file_as_it_was_for_the_next_start()
    {
        await WriteFirstRelease();
        // The trigger stops the upgrade at one of the two accounts. FAIL, unlike ABORT, keeps the
        // rows that the statement has already changed, so only rolling back the transaction can
        // restore the file.
        Sql(DatabaseFile, "CREATE TRIGGER trip BEFORE UPDATE ON players WHEN old.id = '29CZPNBM' BEGIN SELECT RAISE(FAIL, 'tripped'); END");
        await Assert.ThrowsAsync<SqliteException>(Start);
        Assert.Equal(2L, Sql(DatabaseFile, "SELECT count(*) FROM players WHERE state LIKE '%PaidWinsReset%'"));

        Sql(DatabaseFile, "DROP TRIGGER trip");
        await Start();
        Assert.Equal(0L, Sql(DatabaseFile, "SELECT count(*) FROM players WHERE state LIKE '%PaidWinsReset%'"));
    }

    [Fact]
    public async Task A_database_of_a_later_release_is_refused_as_such()
    {
        await Server.DisposeAsync();
        // Has to stay above the version that the server itself writes.
        Sql(DatabaseFile, "PRAGMA user_version = 1000");
        var bytes = await File.ReadAllBytesAsync(DatabaseFile);

        Assert.Contains("newer version", (await Assert.ThrowsAsync<DatabaseException>(Start)).Message);
        Assert.Equal(bytes, await File.ReadAllBytesAsync(DatabaseFile));
    }

    [Fact]
    public async Task Chests_and_cards_that_have_left_the_content_are_replaced()
    {
        Arrange(account =>
        {
            var player = account.Player;
            account.AddChest(Withdrawn);
            (player.DailyChest.Chest.Sid, player.DailyChest.Wins) = (Withdrawn, 5);
            (player.CardLevels[Withdrawn], player.Stock[Withdrawn]) = (4, 9);
            player.ViewedCards.Add(Withdrawn);

            // The player's only hero is among them.
            player.CardLevels.Remove(Hero);
            // Two places in each deck name the same missing card, and both have to be filled
            // again.
            player.Decks.ForEach(deck => deck[0] = deck[3] = Withdrawn);
        });

        // There is no restart in between, so the replacements must be made while the server runs.
        var state = await State();
        // The id is looked for as text, which finds it both as a value and as a member's name.
        Assert.DoesNotContain(Key(Withdrawn), state["user"]!.ToJsonString() + state["stock"] + state["army"] + state["cardsbox"]);
        var player = Server.Accounts.Get(Client.PlayerId);
        await Client.Do("Cardsbox/BoostAndTake", ("uniqId", player.Chests[0].Id));
        await Client.Do("Cardsbox/OpenDailyChest", ("uniqId", player.DailyChest.Chest.Id));
        await Client.Do("stock/toArmy", ("deck", 0), ("id", 2), ("sID", Infantry));
        Assert.Equal(8, Server.OnlineBattles.Describe(Client.PlayerId).Deck.Count);
    }

    private static string Fixture(string name) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Storage", name));

    private static object? Sql(string path, string statements)
    {
        // A pooled connection would keep the file open after its disposal, in the way of a server
        // or a test that replaces the file.
        using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(statements, connection);
        // Gives the first column of the first row, or null for statements without a result, such
        // as DROP TRIGGER.
        return command.ExecuteScalar();
    }

    /// <summary>The state may have gained members since, but has lost and changed none.</summary>
    private static void AssertHolds(JsonNode expected, JsonNode? actual)
    {
        // Only objects may have gained members. Arrays are compared whole, so an object inside an
        // array must be exactly as it was.
        if (expected is JsonObject members)
        {
            Assert.All(members, member => AssertHolds(member.Value!, actual?[member.Key]));
        }
        else
        {
            Assert.True(JsonNode.DeepEquals(expected, actual), $"{expected.GetPath()} was {expected}, and is now {actual}.");
        }
    }

    private async Task WriteFirstRelease()
    {
        await Server.DisposeAsync();
        File.Delete(DatabaseFile);
        Sql(DatabaseFile, Fixture("Release1.sql"));
    }
}
