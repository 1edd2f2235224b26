using System.Diagnostics;

namespace GaleFront.Server.Rooms;

/// <summary>
/// One duel as the server sees it: it takes two clients through the set-up, passes their inputs to the host and its messages back,
/// and records the result. Whatever goes wrong here ends this duel and no other.
/// </summary>
/// <param name="guests">Red, then blue.</param>
internal sealed class Match(Guest[] guests, OnlineBattle battle, IDuelHost host, OnlineBattles battles, Action<Exception> onFault)
{
    private const int Red = 1, Blue = 2, NoSide = 8;
    private const int LongestSetUp = 60 * IDuelHost.StepsPerSecond;
    private const int LongestSilence = 15 * IDuelHost.StepsPerSecond;
    private const int CountdownSeconds = 7;

    private static readonly Con[] Requests = [Con.Map, Con.Spots, Con.Drops, Con.Squads];
    private static readonly Con[] Uploads = [.. Requests, Con.Supports, Con.Sides];
    private static readonly TimeSpan StepLength = TimeSpan.FromSeconds(1.0 / IDuelHost.StepsPerSecond);

    private readonly SemaphoreSlim turn = new(1);
    private Stage stage;
    private int steps;
    private volatile bool isCalledOff;

    private enum Stage
    {
        Loading,
        Uploading,
        Fighting,
        Over,
    }

    public bool IsOver => stage == Stage.Over;

    public void Begin(int mapSid, bool followClock)
    {
        foreach (var (seat, guest) in guests.Index())
        {
            var enemy = guests[1 - seat].Fighter!;
            guest.Send(Guest.Message(Con.Scene)
                .Add(mapSid).Add(battle.Id).Add(enemy.PlayerId).Add(enemy.Name).Add("").Add(enemy.Level).Add(enemy.Rating).Add(enemy.HeroPicture));
        }

        if (followClock)
        {
            _ = Task.Run(FollowClock);
        }
    }

    public async Task Step()
    {
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            steps++;
            if (isCalledOff)
            {
                Close();
            }
            else if (stage == Stage.Fighting)
            {
                await Fight().ConfigureAwait(false);
            }
            else if (!IsOver)
            {
                SetUp();
            }
        }
        catch (Exception fault)
        {
            if (!isCalledOff)
            {
                onFault(fault);
            }

            Close();
        }
        finally
        {
            turn.Release();
        }
    }

    public Task CallOff()
    {
        // A step that waits for the host fails with it, and so gives up its turn.
        isCalledOff = true;
        host.Dispose();
        return Step();
    }

    private static int SideOf(int? seat) => seat switch { 0 => Red, 1 => Blue, _ => NoSide };

    private async Task FollowClock()
    {
        var clock = Stopwatch.StartNew();
        for (var due = StepLength; !IsOver; due += StepLength)
        {
            await Task.Delay(due - clock.Elapsed is { Ticks: > 0 } spare ? spare : TimeSpan.Zero).ConfigureAwait(false);
            await Step().ConfigureAwait(false);

            // Late steps are made up for, as the clients' energy keeps to the clock. The wait for the host to start is not.
            if (stage == Stage.Fighting && steps == 1)
            {
                due = clock.Elapsed;
            }
        }
    }

    private void SetUp()
    {
        if (steps > LongestSetUp || guests.Any(guest => guest.HasLeft))
        {
            Close(Guest.Message(Con.OpponentLeft));
        }
        else if (stage == Stage.Loading && guests.All(guest => guest.HasAnswered(Con.Scene)))
        {
            stage = Stage.Uploading;
            foreach (var (seat, guest) in guests.Index())
            {
                Array.ForEach(Requests, guest.Send);
                guest.Send(Guest.Message(Con.Sides).Add(SideOf(seat)).Add(SideOf(1 - seat)));
            }
        }
        else if (stage == Stage.Uploading && guests.All(guest => Uploads.All(guest.HasAnswered)))
        {
            // The uploads only show that a client is ready: the host has its own maps and the server's decks.
            (stage, steps) = (Stage.Fighting, 0);
            Array.ForEach(guests, guest => guest.Inputs = []);
        }
    }

    private async Task Fight()
    {
        var step = await host.Step([.. TakeInputs()]).ConfigureAwait(false);
        foreach (var error in step.Errors)
        {
            onFault(new InvalidOperationException($"The host of a duel logged: {error}"));
        }

        foreach (var message in step.Messages)
        {
            Array.ForEach(guests, guest => guest.Send(message));
        }

        var (redGone, blueGone) = (IsGone(guests[0]), IsGone(guests[1]));
        if (step.Result is { } result)
        {
            End(result.Winner, result.Seconds, capitulated: false);
        }
        else if (redGone || blueGone)
        {
            End(redGone == blueGone ? null : redGone ? 1 : 0, Math.Max(0, steps / IDuelHost.StepsPerSecond - CountdownSeconds), capitulated: true);
        }

        static bool IsGone(Guest guest) => guest.HasLeft || guest.CountSilence() > LongestSilence;
    }

    private IEnumerable<DuelInput> TakeInputs()
    {
        foreach (var (seat, guest) in guests.Index())
        {
            while (guest.Inputs!.TryDequeue(out var input))
            {
                yield return new DuelInput(seat, input);
            }
        }
    }

    private void End(int? winner, int seconds, bool capitulated)
    {
        battles.Decide(battle, winner is { } seat ? guests[seat].PlayerId : null, seconds);
        Close(Guest.Message(Con.End).Add(SideOf(winner)).Add(capitulated));
    }

    /// <summary>Without last words, the players find their line dead and leave by themselves.</summary>
    private void Close(Message? lastWords = null)
    {
        if (IsOver)
        {
            return;
        }

        stage = Stage.Over;
        host.Dispose();
        foreach (var guest in guests)
        {
            if (lastWords is not null)
            {
                guest.Send(lastWords);
            }

            guest.Dismiss();
        }

        battles.Cancel(battle);
    }
}
