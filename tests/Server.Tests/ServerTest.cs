/*
 * Starts a game server in a temporary folder before a test, and stops it and deletes the folder
 * afterwards. Tests reach it with requests through Client, or change the saved account directly
 * with Arrange. The options of a start go first through Adjust, which a test class can override,
 * and then through the change that the single test asks for. Folder, clock and fault queue outlive
 * a restart: the next server finds the old data, time goes on from where it was, and the faults of
 * all of a test's servers are checked together.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using GaleFront.Server.Players;

namespace GaleFront.Server.Tests;

/// <summary>Gives each test a real server of its own, on the game's content and a clock that stands still, with one player signed in.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    protected const string Salt = "seventeen letters";
    protected const string DeviceId = "first-device";

    protected const int Day = 24 * 60 * 60;

    protected const int Hero = 539;
    protected const int HeroSquad = 541;
    protected const int Infantry = 20;
    protected const int SpareCard = 34;

    private readonly StoppedClock clock = new();
    /// <summary>
    /// Holds what the server hands to OnFault. Anything in it fails the test at the end, even if
    /// the test's own checks passed.
    /// </summary>
    private readonly ConcurrentQueue<Exception> faults = [];

    protected DirectoryInfo DataFolder { get; } = Directory.CreateTempSubdirectory("galefront-server-");

    protected HttpClient Http { get; } = new(new SocketsHttpHandler { UseProxy = false });

    protected GameServer Server { get; private set; } = null!;

    protected WireClient Client { get; private set; } = null!;

    protected GameRules Rules => Server.Accounts.Rules;

    protected long Now => clock.Now.ToUnixTimeSeconds();

    /// <summary>A card that a new player doesn't have.</summary>
    protected int UnownedCard => Rules.Leagues[^1].Cards.Last(card => card is { IsHero: false, Hero: null }).Sid;

    public async Task InitializeAsync()
    {
        await Start();
        Client = await SignIn(DeviceId);
    }

    public async Task DisposeAsync()
    {
        // The server goes first because it keeps files open in the folder, and the faults are
        // checked last so that a failure still leaves nothing behind. After a start that failed,
        // Server is still the earlier one, which is then disposed a second time here.
        await Server.DisposeAsync();
        Http.Dispose();
        DataFolder.Delete(recursive: true);
        Assert.Empty(faults);
    }

    /// <summary>
    /// JSON has the ids as text, which become numbers here. A missing table counts as an empty one.
    /// </summary>
    protected static Dictionary<int, int> Counts(JsonNode? table) => table?.Deserialize<Dictionary<int, int>>() ?? [];

    protected static string Key(int number) => number.ToString(CultureInfo.InvariantCulture);

    protected Task Start() => Start(options => options);

    /// <summary>
    /// Server is assigned only once the start succeeds. The seed is 1 again at each start unless
    /// changed, so a restarted server draws the same random numbers from the beginning.
    /// </summary>
    protected async Task Start(Func<GameServerOptions, GameServerOptions> change) => Server = await GameServer.StartAsync(
        change(Adjust(new GameServerOptions { DataFolder = DataFolder.FullName, CheckSalt = Salt, Time = clock, Seed = 1, OnFault = faults.Enqueue })));

    /// <summary>Stops the server and starts it again on the same data, with the player still signed in.</summary>
    protected async Task Restart(Func<GameServerOptions, GameServerOptions> change)
    {
        await Server.DisposeAsync();
        await Start(change);
        // The new server may listen at another address, while the client keeps its token.
        Client.Url = Server.Url;
    }

    protected virtual GameServerOptions Adjust(GameServerOptions options) => options;

    protected Task<WireClient> SignIn(string deviceId) => new WireClient(Http, Server.Url, Salt).SignIn(deviceId);

    /// <summary>
    /// A negative number turns the clock back.
    /// </summary>
    protected void Pass(long seconds) => clock.Now += TimeSpan.FromSeconds(seconds);

    protected void Arrange(Action<Account> edit) => Server.Accounts.Edit(Client.PlayerId, edit);

    protected Task<JsonObject> State() => Client.Do("user/state");

    protected async Task<JsonNode> Download(string path) => JsonNode.Parse(await Http.GetStringAsync(Server.Url + path))!;

    protected Task<JsonNode> GameData() => Download("/app/data/json/game.json?p=123");

    protected Task AssertRefused(ReplyCode code, string route, params (string Name, object? Value)[] parameters) =>
        AssertRefused(code, () => Client.Try(route, parameters));

    /// <summary>The request gets the code, with the time and nothing else, and leaves the account as it was.</summary>
    protected async Task AssertRefused(ReplyCode code, Func<Task<WireReply>> send)
    {
        // Comparing the whole account as text catches a change in any member that is serialized,
        // not only in the ones that a request is about.
        var before = JsonSerializer.Serialize(Server.Accounts.Get(Client.PlayerId));
        var reply = await send();
        Assert.Equal(code, (ReplyCode)reply.Error);
        Assert.Equal(Now, (long)Assert.Single(reply.Data).Value!["__time"]!);
        Assert.Equal(before, JsonSerializer.Serialize(Server.Accounts.Get(Client.PlayerId)));
    }

    private sealed class StoppedClock : TimeProvider
    {
        /// <summary>
        /// Nine o'clock UTC leaves 15 hours before Now / Day moves on to the next day, which tests
        /// with shorter waits rely on.
        /// </summary>
        public DateTimeOffset Now { get; set; } = new(2031, 3, 12, 9, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
