/*
 * Starts a game server in this process, signs in fifty clients that share one HTTP client, and
 * measures requests per second and the 99th percentile of latency. Each client waits for a reply
 * before it sends its next request, so at most fifty requests are under way at once. A short run
 * warms everything up and its latencies are dropped; the same loop then runs again for the
 * figures.
 */
using System.Diagnostics;
using GaleFront.Platform.Storage;
using GaleFront.Server;
using GaleFront.Server.Rules;

namespace GaleFront.Dev.Bench;

/// <summary>Fifty players on loopback, each sending a round of reads and writes again and again without a pause.</summary>
internal sealed class ServerBenchmark() : Benchmark("server")
{
    private const int Players = 50;
    private const string CheckSalt = "bench";
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(5);

    /// <summary>A refused or failed request throws.</summary>
    public override void Run() => Measure().GetAwaiter().GetResult();

    private async Task Measure()
    {
        // The server and the clients must use the same salt, or the check value of each request
        // would be refused.
        var options = new GameServerOptions { DataFolder = DataFolder.PathOf("server"), CheckSalt = CheckSalt };
        await using var server = await GameServer.StartAsync(options);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var clients = await Task.WhenAll(Enumerable.Range(0, Players).Select(i => new WireClient(http, server.Url, CheckSalt).SignIn($"bench-{i}")));
        foreach (var client in clients)
        {
            // The gold is written into the accounts directly, before the warm-up, so it costs no
            // timed request.
            server.Accounts.Edit(client.PlayerId, account => account.Give(Sids.Gold, 1_000_000));
        }

        await Task.WhenAll(clients.Select(client => Play(client, WarmUp)));
        var watch = Stopwatch.StartNew();
        var latencies = (await Task.WhenAll(clients.Select(client => Play(client, Duration)))).SelectMany(times => times).ToList();
        // Divides by the time that really passed, not by Duration, because players finish the
        // round they are in when time runs out. It is read before the sort, which would otherwise
        // count as serving time.
        var rate = latencies.Count / watch.Elapsed.TotalSeconds;

        latencies.Sort();
        Figure("rps", rate);
        // Of 10,000 sorted latencies this takes index 9900.
        Figure("p99_ms", latencies[(int)(latencies.Count * 0.99)]);
    }

    private static async Task<List<double>> Play(WireClient client, TimeSpan duration)
    {
        List<double> latencies = [];
        var watch = Stopwatch.StartNew();
        // The clock is looked at between rounds only, so a started battle is always ended and its
        // chest taken. A round is seven requests.
        for (var round = 0; watch.Elapsed < duration; round++)
        {
            await Timed(() => client.Do("user/state"));
            // Goes through decks 0, 1 and 2, the range that the server accepts.
            await Timed(() => client.Do("user/changeCurrentUserDeck", ("deckID", round % 3)));
            var battle = await Timed(() => client.StartBattle());
            // The reply has to be unpacked here, because the id of the chest it awards is needed
            // for the request that takes it.
            var rewards = (await Timed(() => client.EndBattle(battle, win: true))).Accepted();
            await Timed(() => client.Do("user/state"));
            await Timed(() => client.Do("Cardsbox/BoostAndTake", ("uniqId", (string?)rewards["chest"]!["UniqID"])));
            await Timed(() => client.Do("user/state"));
        }

        return latencies;

        // Adds to this player's own list, and the player's requests follow one another, so the
        // list needs no lock. A request that throws leaves no latency behind.
        async Task<T> Timed<T>(Func<Task<T>> send)
        {
            var sent = Stopwatch.GetTimestamp();
            var reply = await send();
            latencies.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            return reply;
        }
    }
}
