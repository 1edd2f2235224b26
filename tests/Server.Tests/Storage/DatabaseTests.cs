/*
 * Tests what becomes of the server's SQLite file after a stop, a kill or damage. A kill is
 * imitated by copying files while they are in use and putting the copies in place once the server
 * has stopped, so that the next start doesn't profit from the clean shutdown. Damage, too, is done
 * only while the server is stopped. Then Start either has to bring back a working game or has to
 * fail with a DatabaseException that names the file.
 */
using System.Text;
using GaleFront.Server.Storage;
using Microsoft.Data.Sqlite;

namespace GaleFront.Server.Tests.Storage;

public sealed class DatabaseTests : ServerTest
{
    private string DatabaseFile => Path.Combine(DataFolder.FullName, "server.db");

    [Fact]
    public async Task What_was_acknowledged_survives_a_kill_and_holds_no_secret_in_the_clear()
    {
        await Client.Fight(win: true);
        // This battle stays open across the kill. It can be ended after the restart only if its
        // start was saved as well.
        var battle = await Client.StartBattle();
        var before = await State();

        // The files as they are while the server runs are what a kill would leave.
        var files = DataFolder.GetFiles().Where(file => !file.Name.EndsWith("-shm")).ToDictionary(file => file.FullName, ReadInUse);
        // A clean stop lets SQLite fold the write-ahead log into the database and remove it, so
        // the copies are written back only afterwards. The -shm file isn't needed, as SQLite
        // rebuilds it from the log.
        await Server.DisposeAsync();
        foreach (var (path, bytes) in files)
        {
            await File.WriteAllBytesAsync(path, bytes);
            // Latin-1 turns each byte into one character, so plain text is found anywhere in a
            // binary file.
            Assert.DoesNotContain(Client.Token, Encoding.Latin1.GetString(bytes));
            Assert.DoesNotContain(DeviceId, Encoding.Latin1.GetString(bytes));
        }

        await Start();
        Client.Url = Server.Url;
        var after = await State();
        // Timers are left out of the comparison. The rest is compared as text, so even a changed
        // order of members would fail.
        before["timers"] = after["timers"] = null;
        Assert.Equal(before.ToJsonString(), after.ToJsonString());
        Assert.Equal(0, (await Client.EndBattle(battle, win: true)).Error);

        // The seed is the same as before, so the first id drawn is one that is taken.
        Assert.NotEqual(Client.PlayerId, (await SignIn("second-device")).PlayerId);
    }

    [Fact]
    public async Task The_owners_account_passes_to_their_next_device_and_to_no_stranger()
    {
        Server.Accounts.SeatOwner(DeviceId);
        // The second call moves the same account on to another device, whose sign-in then gives
        // the first player's id.
        Server.Accounts.SeatOwner("replacement");

        Assert.Equal(Client.PlayerId, (await SignIn("replacement")).PlayerId);
        Assert.NotEqual(Client.PlayerId, (await SignIn("owner")).PlayerId);
    }

    [Fact]
    public async Task A_first_start_that_was_killed_with_its_journal_open_is_begun_again()
    {
        await Server.DisposeAsync();
        File.Delete(DatabaseFile);

        // A write too large for the cache reaches the file before its commit. The files as they are then are what a kill would leave.
        var scratch = Path.Combine(DataFolder.FullName, "scratch.db");
        using (var connection = new SqliteConnection($"Data Source={scratch};Pooling=False"))
        {
            connection.Open();
            // There is no COMMIT, so the transaction is still open and its journal still exists
            // when both are copied. Closing the connection would roll back and delete the journal,
            // which is why the copying happens inside the using block.
            new SqliteCommand("PRAGMA cache_size = 1; BEGIN; CREATE TABLE t AS SELECT zeroblob(1000000)", connection).ExecuteNonQuery();
            await File.WriteAllBytesAsync(DatabaseFile, ReadInUse(new FileInfo(scratch)));
            // SQLite looks for the journal under the database's own name, so the copy has to be
            // renamed with it.
            await File.WriteAllBytesAsync($"{DatabaseFile}-journal", ReadInUse(new FileInfo($"{scratch}-journal")));
        }

        await Start();
        await (await SignIn(DeviceId)).Fight(win: true);
    }

    [Fact]
    public async Task A_database_that_is_moved_away_after_a_kill_leaves_nothing_in_the_new_one()
    {
        await Client.Fight(win: true);
        var log = ReadInUse(new FileInfo($"{DatabaseFile}-wal"));
        await Server.DisposeAsync();
        File.Delete(DatabaseFile);
        // The old log now lies beside no database. If it were replayed into the new one, the win
        // from before would come back, so 0 wins shows that it wasn't.
        await File.WriteAllBytesAsync($"{DatabaseFile}-wal", log);

        await Start();
        Assert.Equal(0, Server.Accounts.Get((await SignIn(DeviceId)).PlayerId).Lifetime.Wins);
    }

    [Fact]
    public async Task A_database_that_takes_no_writes_stops_the_start_with_one_line()
    {
        // SQLite only reads a file whose header asks for a later way of writing. Unlike a file mode, that holds for every user.
        const int writeVersionOffset = 18;
        await Server.DisposeAsync();
        var bytes = await File.ReadAllBytesAsync(DatabaseFile);
        // SQLite knows the ways 1 and 2, so 3 makes the file read-only. The version for reading is
        // in the next byte and stays as it was, so the file can still be opened.
        bytes[writeVersionOffset] = 3;
        await File.WriteAllBytesAsync(DatabaseFile, bytes);

        Assert.StartsWith($"The game's database {DatabaseFile} can't be written", (await Assert.ThrowsAsync<DatabaseException>(Start)).Message);
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("overwritten")]
    [InlineData("cut short")]
    [InlineData("page scrambled")]
    [InlineData("account scrambled")]
    public async Task A_damaged_database_is_named_and_left_untouched(string damage)
    {
        await Server.DisposeAsync();
        var bytes = await File.ReadAllBytesAsync(DatabaseFile);
        switch (damage)
        {
            case "emptied":
                bytes = [];
                break;
            case "overwritten":
                // The seed is fixed so that a failure can be repeated with the same bytes.
                new Random(1).NextBytes(bytes);
                break;
            case "cut short":
                // The header survives and still counts the pages that are now missing.
                bytes = bytes[..(bytes.Length / 2)];
                break;
            case "page scrambled":
                // This is the last page at SQLite's default page size, so the header and the start
                // of the file stay intact.
                bytes.AsSpan(^4096..).Fill(0xAA);
                break;
            default:
                // One byte replaces another and no length changes, so this damage is aimed at the
                // JSON of the accounts and not at the layout of the file.
                bytes.AsSpan().Replace((byte)'{', (byte)'[');
                break;
        }

        await File.WriteAllBytesAsync(DatabaseFile, bytes);
        var error = await Assert.ThrowsAsync<DatabaseException>(Start);
        Assert.Contains($"{DatabaseFile} is damaged", error.Message);
        Assert.Equal(bytes, await File.ReadAllBytesAsync(DatabaseFile));
    }

    private static byte[] ReadInUse(FileInfo file)
    {
        // The server has the file open for writing, so this must allow others to write.
        // File.ReadAllBytes doesn't, and can fail on such a file.
        using var stream = file.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
