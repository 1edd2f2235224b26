using GaleFront.Game.Battle.Units.CellEffects;

namespace GaleFront.Duel;

/// <summary>Tells the clients what happens in the hosted battle, in the order in which it happens.</summary>
internal sealed class BattleRelay
{
    private readonly Dictionary<IUnit, UnitRelay> units = [];
    private readonly BattleCore core;
    private readonly List<Message> messages;
    private readonly FractionType[] spotOwners;
    private int? timeLeft;

    /// <summary>Begins with the opening of the battle, whose bases and gun must stand.</summary>
    public BattleRelay(BattleCore core, List<Message> messages)
    {
        (this.core, this.messages) = (core, messages);
        spotOwners = new FractionType[core.Spots.spots.Count];

        // A client needs each base before its parts, and has nowhere to put the gun until it has started the battle.
        core.Units.GetUnits(withBase: true).ForEach(Announce);
        messages.Add(Message.Create(CONNECT, MConnect.BattleStart));
        Announce(core.Spots.BigGun!);

        core.Units.OnCreateUnit += Announce;
        core.Units.OnDeadUnit += Bury;
        core.Feed.OnUnitOrder += (unit, sender, order) => RelayOf(unit)?.Order(sender, order);
        core.Feed.OnCellEntered += (unit, cell) => units.GetValueOrDefault(unit)?.Enter(cell);
        core.Feed.OnSupportCast += (support, cell) => World(MWorld.SupportUse).Add(support.Sid).Add(cell).Add(support.fraction);
        core.Feed.OnBonusWarning += cell => World(MWorld.BonusDropWarning).Add(cell);
        core.Feed.OnBonusDrop += (cell, kind) => World(MWorld.BonusDrop).Add(cell).Add(kind);
        core.Feed.OnCellEffect += RelayHazard;
    }

    /// <summary>Sends what is only settled once a frame is over.</summary>
    public void EndFrame()
    {
        if (core.isBattleStart && timeLeft != core.TimerBattle.battleTimeLeft)
        {
            timeLeft = core.TimerBattle.battleTimeLeft;
            messages.Add(Message.Create(SERVER, MServer.Time).Add(timeLeft.Value));
            if (timeLeft == 0)
            {
                messages.Add(Message.Create(CONNECT, MConnect.TimeIsOver));
            }
        }

        if (core.isBattleEnd)
        {
            return;
        }

        foreach (var unit in units.Values)
        {
            unit.SendMovement();
        }

        // A squad that steps from one cell of a spot to the next lets go of it for an instant, which nobody needs to hear.
        for (var i = 0; i < spotOwners.Length; i++)
        {
            if (core.Spots.spots[i] is var spot && spot.Fraction != spotOwners[i])
            {
                World(MWorld.SpotChangeFraction).Add(spotOwners[i] = spot.Fraction).Add(spot.SpotPosition[0]);
            }
        }
    }

    /// <summary>A squad that comes down on a bonus is given it before it is announced. Stray shots may still reach a dead one.</summary>
    private UnitRelay? RelayOf(IUnit unit) =>
        unit is UnitBase { isDead: true } ? null : units.GetValueOrDefault(unit) ?? (units[unit] = new UnitRelay(unit, messages));

    private void Announce(IUnit unit) => RelayOf(unit)!.Announce();

    private void Bury(IUnit unit)
    {
        if (units.Remove(unit, out var relay))
        {
            relay.Bury();
        }
    }

    // A client lays a fortification's effect itself, and hears of a bonus as a drop.
    private void RelayHazard(CellEffectBase effect)
    {
        if (effect is CellHazard hazard)
        {
            World(MWorld.ApplyCellEffect).Add(hazard.type).Add(hazard.cell).Add(hazard.ApplierSid);
        }
    }

    private Message World(MWorld kind)
    {
        messages.Add(Message.Create(WORLD, kind));
        return messages[^1];
    }
}
