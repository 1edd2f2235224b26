using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace GaleFront.Server.Rooms;

/// <summary>The rooms in which players wait for each other, and the duels of those who have been paired.</summary>
public sealed class RoomService : IAsyncDisposable
{
    private const int LongestRoomData = 256;

    /// <summary>The list must fit in one message however many rooms others open. Whoever misses their room in it still joins it by its data.</summary>
    private const int MostRoomsListed = 50;

    /// <summary>A client checks its line every second, unless a slow machine is busy loading a map.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(2);

    private readonly Lock gate = new();
    private readonly List<Room> rooms = [];
    private readonly Dictionary<string, Guest> guests = [];
    private readonly List<Match> matches = [];
    private readonly GameServerOptions options;
    private readonly GameContent content;
    private readonly AccountStore accounts;
    private readonly OnlineBattles battles;
    private readonly Random random;
    private bool isClosed;

    internal RoomService(GameServerOptions options, GameContent content, AccountStore accounts, OnlineBattles battles)
    {
        (this.options, this.content, this.accounts, this.battles) = (options, content, accounts, battles);
        random = options.Seed is { } seed ? new Random(seed) : new Random();
    }

    /// <summary>The players who are connected and not yet paired.</summary>
    public int Waiting => Locked(() => rooms.Sum(room => room.Guests.Count));

    /// <summary>The duels that are being set up or fought. Each has a host.</summary>
    public int Duels => Locked(() => matches.Count(match => !match.IsOver));

    /// <summary>Moves every duel on by one step, for a server whose duels don't follow the clock.</summary>
    public Task StepDuels() => Task.WhenAll(Locked(matches.ToArray).Select(match => match.Step()));

    /// <summary>Ends every connection and every host. Unfinished duels count for nobody.</summary>
    public async ValueTask DisposeAsync()
    {
        Match[] running;
        Guest[] connected;
        lock (gate)
        {
            (isClosed, running, connected) = (true, [.. matches], [.. guests.Values]);
        }

        await Task.WhenAll(running.Select(match => match.CallOff())).ConfigureAwait(false);
        Array.ForEach(connected, guest => guest.CutOff());
    }

    internal async Task Serve(WebSocket socket)
    {
        await using var line = new MessageLine(socket);
        try
        {
            if (await line.Receive(LongestSilence) is { } request)
            {
                await Answer(request, line);
            }
        }
        catch (InvalidDataException refusal)
        {
            line.Send(new Message(RoomWire.Refused).Add(refusal.Message));
        }
    }

    // Whatever is stored here is handed to every other client, which must be able to read it.
    private static string RoomData(string text)
    {
        try
        {
            if (text.Length <= LongestRoomData && JsonSerializer.Deserialize<Dictionary<string, string>>(text) is not null)
            {
                return text;
            }
        }
        catch (JsonException garbled)
        {
            throw new InvalidDataException("The room's data is no table of texts.", garbled);
        }

        throw new InvalidDataException("The room's data is missing or too long.");
    }

    private async Task Answer(Message request, MessageLine line)
    {
        var session = new Session(request.GetString(0), request.GetString(1));
        if (!accounts.IsValid(session))
        {
            throw new InvalidDataException("The token is not this player's.");
        }

        switch (request.Type)
        {
            case RoomWire.SignIn:
                line.Send(new Message(RoomWire.Granted));
                break;
            case RoomWire.List:
                line.Send(Locked(() => rooms.Where(room => room.Type == request.GetString(2)).Take(MostRoomsListed)
                    .Aggregate(new Message(RoomWire.Granted), (list, room) => list.Add(room.Id).Add(room.Guests.Count).Add(room.Data))));
                break;
            case RoomWire.Join:
                var guest = new Guest(session.PlayerId, line);
                await Attend(guest, line, Join(guest, request.GetString(2), request.GetString(3), RoomData(request.GetString(4))));
                break;
            default:
                throw new InvalidDataException("The request is not one of the protocol.");
        }
    }

    private Room Join(Guest guest, string type, string roomId, string data)
    {
        lock (gate)
        {
            if (isClosed)
            {
                throw new InvalidDataException("The server is stopping.");
            }

            // Two who both found no room ask for a new one at the same moment, and must still meet.
            var open = rooms.FindAll(room => room.HasSpace && room.Type == type);
            var room = open.Find(room => room.Id == roomId) ?? open.Find(room => room.Data == data);
            if (room is null)
            {
                rooms.Add(room = new Room(Guid.NewGuid().ToString("N"), type, data));
            }

            // A player has one line, so nobody meets themselves, and one that has gone dead keeps nobody out.
            guests.GetValueOrDefault(guest.PlayerId)?.Dismiss();
            guests[guest.PlayerId] = guest;
            room.Guests.Add(guest);
            return room;
        }
    }

    private async Task Attend(Guest guest, MessageLine line, Room room)
    {
        try
        {
            guest.Send(new Message(RoomWire.Granted));
            guest.Send(Con.Greeting);
            guest.Send(Con.Confirmed);
            var flood = new FloodGate(options.Time);
            while (await line.Receive(LongestSilence) is { } message)
            {
                guest.Hear(flood.Admit() ? message : throw new InvalidDataException("Too many messages."));
                if (guest.Fighter is null && guest.HasAnswered(Con.Greeting))
                {
                    Pair(guest, battles.Describe(guest.PlayerId), room);
                }
            }
        }
        finally
        {
            lock (gate)
            {
                guest.Dismiss();
                Vacate(room, guest);
                if (guests.GetValueOrDefault(guest.PlayerId) == guest)
                {
                    guests.Remove(guest.PlayerId);
                }
            }
        }
    }

    private void Pair(Guest newcomer, Fighter fighter, Room room)
    {
        lock (gate)
        {
            var other = room.Guests.Find(guest => !guest.HasLeft && guest.Fighter is { } waiting && waiting.CanMeet(fighter));
            newcomer.Fighter = fighter;
            matches.RemoveAll(match => match.IsOver);
            if (other is null || newcomer.HasLeft || isClosed || matches.Count >= options.MostDuels || options.StartDuelHost is not { } startHost)
            {
                return;
            }

            Guest[] pair = [other, newcomer];
            var map = other.Fighter!.Maps.Intersect(fighter.Maps).OrderBy(_ => random.Next())
                .MinBy(sid => pair.Sum(guest => (long)guest.MapPlays.GetValueOrDefault(sid)));
            var gameData = Encoding.UTF8.GetString(content.EditionAt(options.Time.GetUtcNow()).GameData);
            var battle = battles.Begin(other.PlayerId, newcomer.PlayerId);
            var host = startHost(new DuelPlan(gameData, map, random.Next(), [.. pair.Select(guest => guest.Fighter!.AsSide())]));
            var match = new Match(pair, battle, host, battles, options.OnFault);
            matches.Add(match);
            Array.ForEach(pair, guest => Vacate(room, guest));
            match.Begin(map, options.DuelsFollowClock);
        }
    }

    private void Vacate(Room room, Guest guest)
    {
        if (room.Guests.Remove(guest) && room.Guests.Count == 0)
        {
            rooms.Remove(room);
        }
    }

    private T Locked<T>(Func<T> read)
    {
        lock (gate)
        {
            return read();
        }
    }
}
