/*
 * Builds the two messages that tell the room which cards the player brings. Of resolves each card
 * id to the card it is played as, then writes it to one message or the other by its kind. A squad
 * goes out as numbered pairs followed by its stats, a support as its stats followed by its damage
 * points. Both kinds share AddStats. Fields carry no names, so their order here is the format
 * itself.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Data.Cards;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Net.Realtime;

/// <summary>A deck as the room is told of it: every card with all its stats at the player's level.</summary>
public static class DeckUpload
{
    /// <summary>
    /// Counts the pairs keyed 0 to 7 in AddSquadCardDataToMessage. It is part of the count sent
    /// ahead of them, so a pair added or dropped there must change it too.
    /// </summary>
    private const int FixedPairs = 8;

    /// <summary>The squads of a base, of its parts and of the big gun.</summary>
    private static readonly int[] FixedSquads = [459, 460, UnitsController.BIGGUNSQUADSID];

    private static readonly StatType[] Stats = Enum.GetValues<StatType>();

    public static (Message Squads, Message Supports) Of(IEnumerable<int> deck)
    {
        var (squads, supports) = (Message.Create(CONNECT, MConnect.DeckLoad), Message.Create(CONNECT, MConnect.SupportLoad));
        // The fixed squads follow the deck and nothing removes duplicates. A card that is neither
        // a support nor a squad with a main soldier is left out.
        foreach (var card in deck.Concat(FixedSquads).Select(sid => BattleCards.PlayedAs(BattleCards.Find(sid))))
        {
            if (card is DataSupport support)
            {
                AddSupportCardDataToMessage(supports, support);
            }
            else if (card is DataSquad { MainSoldier: { } soldier } squad)
            {
                AddSquadCardDataToMessage(squads, squad, soldier);
            }
        }

        return (squads, supports);
    }

    private static void AddSquadCardDataToMessage(Message message, DataSquad squad, DataSoldier soldier)
    {
        var level = ManagerUtility.User.GetCardLevel(squad.sid);
        message.Add(squad.sid).Add(FixedPairs + Stats.Length)
            .Add(0).Add(level)
            .Add(1).Add(soldier.u_type)
            .Add(2).Add((float)squad._soldiers[0].Value)
            .Add(3).Add(squad.PathfinderType)
            .Add(4).Add(squad.CellOccupation)
            .Add(5).Add(squad.CanBeSelected ? 1 : 0)
            .Add(6).Add(squad.CanCapturePoints ? 1 : 0)
            .Add(7).Add(squad.UseUnitsLimit ? 1 : 0);
        AddStats(message, stat => squad.GetStatValue(stat, level), soldier.DamageFactor);
    }

    private static void AddSupportCardDataToMessage(Message message, DataSupport support)
    {
        var level = ManagerUtility.User.GetCardLevel(support.sid);
        // Here the level stands before the count and is not part of it, whereas a squad's level is
        // pair 0 and is counted.
        AddStats(message.Add(support.sid).Add(level).Add(Stats.Length), stat => support.GetStatValue(stat, level), support.DamageFactor);
        message.Add(support.demagePoints.Count);
        support.demagePoints.ForEach(direction => message.Add(direction));
    }

    private static void AddStats(Message message, Func<StatType, float> valueOf, Dictionary<UnitClassType, float> damageFactors)
    {
        Array.ForEach(Stats, stat => message.Add(stat).Add(valueOf(stat)));
        message.Add(damageFactors.Count);
        foreach (var (unitClass, factor) in damageFactors)
        {
            message.Add(unitClass).Add(factor);
        }
    }
}
