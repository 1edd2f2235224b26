using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.AddOns;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Duels;
using Census = System.Collections.Generic.Dictionary<int, (int Health, int Cell)>;

namespace GaleFront.Dev.Duels;

/// <summary>Holds one client's battle against the host's after every step, and tells of each unit and card that they disagree on.</summary>
internal sealed class DuelWatch(TestLine line, BattleCore battle, int number)
{
    /// <summary>A client shows what the host had up to this many steps ago.</summary>
    private const int Lag = IDuelHost.StepsPerSecond / 3;

    /// <summary>Seconds for which a difference must last. A tick on the client's clock may swap places with a hit.</summary>
    private const float Patience = 1;

    /// <summary>Longer than the host keeps a card waiting, with the way there and back.</summary>
    private const float LongestWaitForCard = 4;

    private readonly Queue<Census> hostLately = [];
    private readonly Dictionary<int, float> lastAgreed = [];
    private readonly Dictionary<int, string> names = [];
    private readonly HashSet<int> mismatched = [], tended = [], drifted = [], decaying = [];
    private readonly List<(int Sid, int Cell, float Time)> cardsOwed = [];
    private int sentRead, receivedRead;
    private int cardsPlayed, cardsRefused;
    private bool isWinnerWrong;

    public DuelOutcome Outcome => new(mismatched.Count + (isWinnerWrong ? 1 : 0), cardsPlayed, cardsRefused, lastAgreed.Count, drifted.Count);

    public void Look(Census host)
    {
        hostLately.Enqueue(host);
        if (hostLately.Count > Lag)
        {
            hostLately.Dequeue();
        }

        FollowCards();
        CompareUnits(host, Patience);
    }

    public void LookAtTheEnd(FractionType winner)
    {
        CompareUnits(hostLately.Last(), patience: 0);
        isWinnerWrong = RandomPlayer.Winner != winner;
        if (isWinnerWrong)
        {
            Tell($"the winner is {RandomPlayer.Winner}, and the host's {winner}");
        }
    }

    private static bool HasLifetime(IUnit unit) => BattleCards.Find(unit.Info.SquadSid) is DataSquad squad && squad.GetStatValue(StatType.Lifetime, 1) > 0;

    private void CompareUnits(Census host, float patience)
    {
        var units = battle.Units.GetUnits(withBase: true).ToDictionary(unit => unit.Info.Id);
        foreach (var ambulance in units.Values.Where(unit => unit.UnitTransform.Get<Ambulance>() is not null))
        {
            NotePatients(ambulance, units.Values);
        }

        foreach (var id in host.Keys.Union(units.Keys))
        {
            var unit = units.GetValueOrDefault(id);
            lastAgreed.TryAdd(id, Clock.Time);
            if (unit is not null && names.TryAdd(id, unit.UnitTransform.Name) && HasLifetime(unit))
            {
                decaying.Add(id);
            }

            if (Difference(id, unit) is not { } difference)
            {
                lastAgreed[id] = Clock.Time;
            }
            else if (Clock.Time - lastAgreed[id] >= patience && mismatched.Add(id))
            {
                var hosts = host.TryGetValue(id, out var its) ? $"health {its.Health} on cell {its.Cell}" : "no such unit";
                Tell($"{names.GetValueOrDefault(id, "unit")} {id} {difference}{(battle.isBattleEnd ? " at the end" : "")}, where the host has {hosts}");
            }
        }
    }

    private string? Difference(int id, IUnit? unit)
    {
        var lately = hostLately.Where(census => census.ContainsKey(id)).Select(census => census[id]).ToList();
        if (unit is null || lately.Count == 0)
        {
            // A building decays on each game's own count of its health, so one that an ambulance has set adrift may fall a little sooner.
            var fellSooner = drifted.Contains(id) && decaying.Contains(id);
            return unit is not null ? "lives" : lately.Count == hostLately.Count && !fellSooner ? "is missing" : null;
        }

        // The host names the cell that a squad holds apart from its steps, so where it is drawn is a question of its own. The
        // last step is walked to its end on screen, after the host has stopped.
        var held = unit.Move.CurrentOccupiePosition;
        var drawn = UnitsController.IsSquad(unit) && !battle.isBattleEnd ? battle.Pathfinder.GlobalToMapPosition(unit.UnitTransform.Position) : held;
        if (!lately.Exists(its => its.Cell == held) || !lately.Exists(its => its.Cell == drawn))
        {
            return $"holds cell {held} and is drawn on {drawn}";
        }

        if (lately.Exists(its => its.Health == unit.Health.CurrentHealth))
        {
            return null;
        }

        if (tended.Contains(id))
        {
            drifted.Add(id);
            return null;
        }

        return $"has health {unit.Health.CurrentHealth}";
    }

    /// <summary>Every game runs the ambulance by its own clock, and no message sets a unit's health right again.</summary>
    private void NotePatients(IUnit ambulance, IEnumerable<IUnit> units)
    {
        var cells = battle.Pathfinder.GetCellNeighbors(ambulance.Move.CurrentOccupiePosition);
        foreach (var patient in units.Where(unit => unit.Info.Fraction == ambulance.Info.Fraction && cells.Contains(unit.Move.CurrentOccupiePosition)))
        {
            tended.Add(((patient.Health as ComponentHealthDefault)?.Protector ?? patient).Info.Id);
        }
    }

    private void FollowCards()
    {
        for (; sentRead < line.Sent.Count; sentRead++)
        {
            if (line.Sent[sentRead] is { Type: MessageType.INPUT, Fields: [(int)MessageType.MInput.CardUse, int sid, int cell, ..] })
            {
                cardsOwed.Add((sid, cell, Clock.Time));
            }
        }

        for (; receivedRead < line.Received.Count; receivedRead++)
        {
            var (side, sid) = line.Received[receivedRead] switch
            {
                { Type: MessageType.WORLD, Fields: [(int)MessageType.MWorld.SupportUse, int support, _, int caster] } => (caster, support),
                { Type: MessageType.UNIT, Fields: [(int)MessageType.MUnit.Create, int owner, _, int squad, ..] } => (owner, squad),
                _ => default,
            };
            if (side == (int)battle.PlayerFraction && cardsOwed.FindIndex(card => card.Sid == sid) is >= 0 and var index)
            {
                cardsOwed.RemoveAt(index);
                cardsPlayed++;
            }
        }

        while (cardsOwed is [var oldest, ..] && Clock.Time - oldest.Time > LongestWaitForCard)
        {
            cardsOwed.RemoveAt(0);
            cardsRefused++;
            Tell($"the host has not played card {oldest.Sid} on cell {oldest.Cell}");
        }
    }

    private void Tell(string fault) => Console.Error.WriteLine($"duel {number}, {Clock.Time - battle.startBattleTime:0.0} s in, for {battle.PlayerFraction}: {fault}.");
}
