using System.Text;
using GaleFront.Server.Storage;

namespace GaleFront.Server.Tests.Storage;

public sealed class DatabaseTests : ServerTest
{
    private string DatabaseFile => Path.Combine(DataFolder.FullName, "server.db");

    [Fact]
    public async Task What_was_acknowledged_survives_a_kill_and_holds_no_secret_in_the_clear()
    {
        await Client.Fight(win: true);
        var battle = await Client.StartBattle();
        var before = await State();

        // The files as they are while the server runs are what a kill would leave.
        var files = DataFolder.GetFiles().Where(file => !file.Name.EndsWith("-shm")).ToDictionary(file => file.FullName, ReadInUse);
        await Server.DisposeAsync();
        foreach (var (path, bytes) in files)
        {
            await File.WriteAllBytesAsync(path, bytes);
            Assert.DoesNotContain(Client.Token, Encoding.Latin1.GetString(bytes));
            Assert.DoesNotContain(DeviceId, Encoding.Latin1.GetString(bytes));
        }

        await Start();
        Client.Url = Server.Url;
        var after = await State();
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
        Server.Accounts.SeatOwner("replacement");

        Assert.Equal(Client.PlayerId, (await SignIn("replacement")).PlayerId);
        Assert.NotEqual(Client.PlayerId, (await SignIn("owner")).PlayerId);
    }

    [Theory]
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
            case "overwritten":
                new Random(1).NextBytes(bytes);
                break;
            case "cut short":
                bytes = bytes[..(bytes.Length / 2)];
                break;
            case "page scrambled":
                bytes.AsSpan(^4096..).Fill(0xAA);
                break;
            default:
                bytes.AsSpan().Replace((byte)'{', (byte)'[');
                break;
        }

        await File.WriteAllBytesAsync(DatabaseFile, bytes);
        var error = await Assert.ThrowsAsync<DatabaseException>(Start);
        Assert.Contains(DatabaseFile, error.Message);
        Assert.Equal(bytes, await File.ReadAllBytesAsync(DatabaseFile));
    }

    private static byte[] ReadInUse(FileInfo file)
    {
        using var stream = file.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
