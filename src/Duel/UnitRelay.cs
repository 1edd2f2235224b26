using GaleFront.Game.Battle.Units.AddOns;
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Duel;

/// <summary>Tells the clients about one life of one unit, leaving out whatever they work out for themselves.</summary>
internal sealed class UnitRelay(IUnit unit, List<Message> messages)
{
    private readonly List<Vector3> sentPath = [];

    /// <summary>What befalls the unit before the clients know of it; null once they do.</summary>
    private List<Message>? early = [];

    private (IUnit? Target, UnitStateType State) sentStance;
    private (Vector3 Heading, IUnit? Chased)? sentCourse;

    public void Announce()
    {
        messages.Add(Header(MUnit.Create).Add(unit.Info.SquadSid).Add(unit.Move.CurrentOccupiePosition).Add(unit.Info.Level));
        messages.AddRange(early!);
        early = null;
        unit.Target.OnTargetChanged += TargetChanged;
        unit.Info.OnStateChanged += StateChanged;
        unit.Attack.OnAttack += Fired;
        unit.OnAttackEnd += CeasedFire;
        unit.Health.OnDecayStart += BeganToDecay;
    }

    public void Bury()
    {
        Send(MUnit.Dead);
        unit.Target.OnTargetChanged -= TargetChanged;
        unit.Info.OnStateChanged -= StateChanged;
        unit.Attack.OnAttack -= Fired;
        unit.OnAttackEnd -= CeasedFire;
        unit.Health.OnDecayStart -= BeganToDecay;
    }

    public void Enter(int cell)
    {
        if (early is null)
        {
            messages.Add(Message.Create(WORLD, MWorld.CellOcupate).Add(true).Add(cell).Add(unit.Info.Fraction).Add(unit.Info.Id));
        }
    }

    public void Order(object? sender, OrderArgumentBase order)
    {
        // The clients run these too: the ambulance and the gas, and the hand-over of a hit to a protector or from a part to its base.
        if (sender is UnitAddOn or ComponentHealthDefault or UnitTowerPart)
        {
            return;
        }

        switch (order)
        {
            case OnTakeDamageArguments hit: Send(MUnit.TakeDamage).Add(hit.damageValue).Add(hit.isSplashDamage); break;
            case OnTakeHealArguments heal: Send(MUnit.TakeHeal).Add(heal.healValue).Add(heal.isSplashHeal); break;
            case OnTakeFullHealArguments: Send(MUnit.TakeFullHeal); break;
            case OnChangeFractionArguments change: Send(MUnit.ChangeFraction).Add(change.fraction); break;

            // A support's reload boost is given by the clients themselves, and its stun travels as a state.
            case OnAddBuffArguments { buff: var buff } when sender is CellEffectBase: Send(MUnit.Buff).Add(buff.ID).Add(buff.BuffValue).Add(buff.Duration); break;

            // Answered even when it changes nothing, which takes a dragged path off the player's screen.
            case OnMoveToCellArguments: sentCourse = null; break;
        }
    }

    public void SendMovement()
    {
        if (unit.Move is not ComponentMoveDefault { Speed: > 0 } move || ((move.Heading, move.ChaseTarget) == sentCourse && move.Path.SequenceEqual(sentPath)))
        {
            return;
        }

        sentCourse = (move.Heading, move.ChaseTarget);
        sentPath.Clear();
        sentPath.AddRange(move.Path);
        var message = Send(MUnit.MoveToPosition);
        AddPoint(unit.UnitTransform.Position);
        AddPoint(move.Heading);
        Naming(message, move.ChaseTarget).Add(sentPath.Count);
        sentPath.ForEach(AddPoint);

        void AddPoint(Vector3 point) => message.Add(point.X).Add(point.Y).Add(point.Z);
    }

    private static Message Naming(Message message, IUnit? other) => message.Add(other?.Info.Fraction ?? FractionType.Undefined).Add(other?.Info.Id ?? 0);

    private void TargetChanged(IUnit? target) => SendStance();

    private void StateChanged(UnitStateType state) => SendStance();

    /// <summary>Always both, the target first: a client changes the state for a new target, and picks its own when one dies.</summary>
    private void SendStance()
    {
        var stance = (unit.Target.CurrentTarget, unit.Info.UnitState);
        if (stance != sentStance && !BattleCore.Instance.isBattleEnd)
        {
            sentStance = stance;
            Naming(Send(MUnit.SetTarget), stance.CurrentTarget);
            Send(MUnit.SetState).Add(stance.UnitState);
        }
    }

    private void Fired(SoldierCommponent target, float delay) => Send(MUnit.Attack).Add(delay);

    private void CeasedFire() => Send(MUnit.AttackEnd);

    private void BeganToDecay(float lifetime) => Send(MUnit.HealthDecayStart).Add(lifetime);

    private Message Header(MUnit code) => Message.Create(UNIT, code).Add(unit.Info.Fraction).Add(unit.Info.Id);

    /// <summary>Queues a message, for the caller to add its fields to.</summary>
    private Message Send(MUnit code)
    {
        var message = Header(code);
        (early ?? messages).Add(message);
        return message;
    }
}
