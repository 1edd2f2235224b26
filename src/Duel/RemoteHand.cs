using GaleFront.Game.Battle.Hud.Hand;

namespace GaleFront.Duel;

/// <summary>
/// The host's side of a player's hand: it earns their energy and plays only what the rules allow. The client deals its own cards,
/// so any card of the deck may be asked for.
/// </summary>
/// <param name="deck">The level of each card, by sid.</param>
internal sealed class RemoteHand(IReadOnlyDictionary<int, int> deck) : BaseHand
{
    /// <summary>
    /// A client pays at once, by its own clock, which never quite agrees with ours. So a play that comes a little early waits this
    /// many seconds for its energy, its place or its hero before it is dropped.
    /// </summary>
    private const float Grace = 3;

    private readonly List<(DataCard Card, int Cell, float Deadline)> asked = [];
    private DataSquad? hero;
    private float heroCalledAt;

    public override void Init()
    {
        base.Init();
        CardsLevels = new(deck);
        hero = deck.Keys.Select(BattleCards.Find).OfType<DataSquad>().FirstOrDefault(card => card._cardType == CardType.Hero);
        Core.GiveHand(Fraction, this);
        Core.OnBattleStart += () => heroCalledAt = Clock.Time;
        EarnFromBattleStart();
        RefillUntilBattleEnd();
    }

    /// <param name="sid">A card of the deck, or the hero's skill.</param>
    public void Ask(int sid, int cell)
    {
        var card = sid == hero?.skill ? hero : sid != hero?.sid && deck.ContainsKey(sid) ? BattleCards.Find(sid) : null;
        if (card is not null && Core.Pathfinder.IsCorrectZone(cell, PathfinderUnitType.AllCells))
        {
            asked.Add((card, cell, Clock.Time + Grace));
        }
    }

    public override void OnUpdate()
    {
        for (var i = 0; i < asked.Count; i++)
        {
            var (card, cell, deadline) = asked[i];
            if (TryPlay(card, cell) || Clock.Time > deadline)
            {
                asked.RemoveAt(i--);
            }
        }
    }

    private bool TryPlay(DataCard card, int aim)
    {
        var (played, player) = (BattleCards.PlayedAs(card)!, Core.GetPlayer(Fraction)!);
        var isReloading = card == hero && Clock.Time < heroCalledAt + PlayerHand.ReloadTimeOf(played) / TimeSpan.MillisecondsPerSecond;
        if (Energy < card.scores || isReloading || (card.UseUnitsLimit && player.IsUnitsInMapFull) || CellFor(played, aim) is not { } cell)
        {
            return false;
        }

        Energy -= card.scores;
        heroCalledAt = card == hero ? Clock.Time : heroCalledAt;
        if (played is DataSquad)
        {
            Core.CreateUnit(Fraction, played.sid, player.StartPosition, cell, 0);
        }
        else
        {
            Core.CreateSupport(Fraction, played.sid, cell, 0);
        }

        return true;
    }

    /// <summary>Null when the card can't be played there.</summary>
    private int? CellFor(DataCard played, int aim)
    {
        if (played is not DataSquad squad)
        {
            return aim;
        }

        var pathfinder = Core.Pathfinder;
        if (squad.GetStatValue(StatType.Landing, 1) <= 0)
        {
            // The enemy may have left ground that is closed to the squad. The card is paid for, so it sets off for the nearest cell.
            return HoldsEnemy(aim) ? aim : Enumerable.Range(0, pathfinder.Map.Cells.Length).Where(IsInZone).MinBy(DistanceToAim);
        }

        // Somebody may have stepped onto the cell while the play was on its way. The card is paid for, so it lands next to them.
        return IsInZone(aim) ? pathfinder.GetCellNeighbors(aim).Prepend(aim).Where(HasRoom).Cast<int?>().FirstOrDefault() : null;

        float DistanceToAim(int cell) => Vector3.DistanceSquared(pathfinder.MapToGlobalPosition(cell), pathfinder.MapToGlobalPosition(aim));

        bool IsInZone(int cell) => pathfinder.IsCorrectZone(cell, squad.PathfinderType);

        bool HoldsEnemy(int cell) => pathfinder.IsPositionEnemy(cell, Fraction, squad.PathfinderType);

        bool HasRoom(int cell) => IsInZone(cell) && !HoldsEnemy(cell) && pathfinder.GetUnitInPosition(cell, squad.CellOccupation) is null;
    }
}
