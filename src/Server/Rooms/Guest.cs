using System.Collections.Concurrent;

namespace GaleFront.Server.Rooms;

/// <summary>One player's connection, from the lobby to the end of a duel. Its reader fills it, and the duel's steps look at it.</summary>
internal sealed class Guest(string playerId, MessageLine line)
{
    public const string ConnectionTag = "con";

    private const string InputTag = "inp";
    private const int CardUse = 0, UnitOrder = 1;
    private const int MapCountField = 10;

    private readonly ConcurrentDictionary<Con, bool> answers = [];
    private int silentSteps;
    private volatile bool hasLeft;

    public string PlayerId => playerId;

    public bool HasLeft => hasLeft;

    /// <summary>Set with the player's greeting.</summary>
    public Fighter? Fighter { get; set; }

    /// <summary>How often the player says they have played each map.</summary>
    public Dictionary<int, int> MapPlays { get; } = [];

    /// <summary>Null until the duel takes inputs; those that come before are dropped.</summary>
    public ConcurrentQueue<Message>? Inputs { get; set; }

    public static Message Message(Con kind) => Platform.Rooms.Message.Create(ConnectionTag, kind);

    public void Send(Con kind) => Send(Message(kind));

    public void Send(Message message) => line.Send(message);

    public void Dismiss()
    {
        hasLeft = true;
        line.Close();
    }

    public void CutOff() => line.Abort();

    public bool HasAnswered(Con kind) => answers.ContainsKey(kind);

    /// <summary>Counts one more step of the duel, and gives the steps since the player was last heard.</summary>
    public int CountSilence() => Interlocked.Increment(ref silentSteps);

    /// <exception cref="InvalidDataException">No client of ours would send this.</exception>
    public void Hear(Message message)
    {
        Volatile.Write(ref silentSteps, 0);
        switch (message)
        {
            case { Type: InputTag, Fields: [CardUse, int, int, int] or [UnitOrder, int, int] }:
                Inputs?.Enqueue(message);
                break;
            case { Type: ConnectionTag, Fields: [int kind, ..] }:
                Hear((Con)kind, message);
                break;
            default:
                throw new InvalidDataException("The message is not one of the protocol.");
        }
    }

    private void Hear(Con kind, Message message)
    {
        switch (kind)
        {
            case Con.Greeting when !HasAnswered(kind):
                ReadGreeting(message);
                break;
            case Con.Check:
                Send(Con.Present);
                break;
            case Con.Cancel:
                Dismiss();
                break;
            case not ((>= Con.Scene and <= Con.Sides) or Con.Present):
                throw new InvalidDataException("The message is not one that a client sends.");
        }

        answers[kind] = true;
    }

    private void ReadGreeting(Message greeting)
    {
        for (var (left, at) = (greeting.GetInt(MapCountField), MapCountField + 1); left > 0; left--, at += 2)
        {
            MapPlays[greeting.GetInt(at)] = greeting.GetInt(at + 1);
        }
    }
}
