/*
 * Turns unit messages into calls on the battle's units. Read handles creation first, then looks up
 * the unit named in field 2 and either changes its side through the registry or builds an order
 * with OrderOf and hands it to the unit. The helpers below decode buffs, points and paths by field
 * position, so the numbers must match the order in which the room writes the fields.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Net.Realtime;

/// <summary>Reads the room's "uni" messages: it creates units and gives them their orders. A message about no live unit is dropped.</summary>
public sealed class UnitsReader : MessageReader
{
    /// <summary>
    /// A path's point count stands here, after the two points in fields 3 to 8 and the unit in
    /// fields 9 and 10.
    /// </summary>
    private const int PathLengthField = 11;

    public static IUnit? GetUnit(Message message) => BattleCore.Instance.Units.GetUnit(message.GetInt(2));

    public static void CreateUnit(Message message)
    {
        // An unknown squad, or one without soldiers, creates nothing. Only the first soldier entry
        // is used, and its key is passed on as the kind of unit.
        if (DataUtility.Storage.GetObjectBySid<DataSquad>(message.GetInt(3)) is not { _soldiers: [var soldier, ..] })
        {
            return;
        }

        var core = BattleCore.Instance;
        var unit = core.Units.CreateUnitOnline(message.GetInt(2), soldier.Key, message.GetInt(4), (FractionType)message.GetInt(1), message.GetInt(5));
        // The big gun arrives as an ordinary unit, but the spots need a reference to it. The unit
        // may be null here.
        if (soldier.Key == UnitsController.BIGGUNSID)
        {
            core.Spots.BigGun = unit;
            unit?.Stats.Init();
        }
    }

    public override void Read(Message message)
    {
        if (BattleCore.Current is not { } core)
        {
            return;
        }

        var code = (MUnit)GetMessageType(message);
        // Creation comes before the lookup, because the unit does not exist yet and the message
        // would be dropped.
        if (code == MUnit.Create)
        {
            CreateUnit(message);
        }
        else if (GetUnit(message) is not { } unit)
        {
            return;
        }
        else if (code == MUnit.ChangeFraction)
        {
            core.Units.UnitChangeFraction(unit, (FractionType)message.GetInt(3));
        }
        else if (OrderOf(code, message, unit) is { } order)
        {
            unit.OrderHandler(this, order);
        }
    }

    /// <summary>
    /// Gives null, and so no order, for codes not listed. A Buff message of an unknown kind fails
    /// its guard and ends there too. For SetTarget and MoveToPosition the other unit may be null,
    /// when its side is Undefined or no such unit is found.
    /// </summary>
    private static OrderArgumentBase? OrderOf(MUnit code, Message message, IUnit unit) => code switch
    {
        MUnit.MoveToCell => new OnMoveToCellArguments(message.GetInt(3), message.GetInt(4), message.GetInt(5)),
        MUnit.MoveToPosition => new OnMoveToPositionArguments(PointAt(message, 3), PointAt(message, 6), UnitAt(message, 9), PathOf(message)),
        MUnit.Attack => new OnAttackArguments(message.GetFloat(3)),
        MUnit.AttackEnd or MUnit.Dead or MUnit.SoldierDead => new OrderArgumentBase(code),
        MUnit.SetTarget => new OnSetTargetArguments(UnitAt(message, 3)),
        MUnit.TakeDamage => new OnTakeDamageArguments(message.GetInt(3), message.GetBool(4)),
        MUnit.TakeHeal => new OnTakeHealArguments(message.GetInt(3), message.GetBool(4)),
        MUnit.SetState => new OnSetStateArguments((UnitStateType)message.GetInt(3)),
        MUnit.Buff when BuffOf(message.GetInt(3), message.GetFloat(4), message.GetInt(5), unit) is { } buff => new OnAddBuffArguments(buff),
        MUnit.Teleport => new OnTeleportArguments(message.GetInt(5)),
        MUnit.HealthDecayStart => new OnDecayStartArguments(message.GetFloat(3)),
        MUnit.TakeFullHeal => new OnTakeFullHealArguments(),
        MUnit.HealthBoost => new OnHealthBoostArguments(message.GetFloat(3)),
        MUnit.SplashShieldReceive => new OnApplySplashShieldArguments(),
        _ => null,
    };

    /// <summary>
    /// Poison and burning take whole amounts, so a value of 2.9 becomes 2. The damage, health and
    /// shield buffs are built without the duration.
    /// </summary>
    private static IBuff? BuffOf(int kind, float value, int duration, IUnit unit) => (BuffType)kind switch
    {
        BuffType.Poison => new BuffPoison((int)value, duration, kind, unit),
        BuffType.Burn => new BuffBurning((int)value, duration, kind, unit),
        BuffType.ReloadBoost => new BuffMonarchBoost(value, duration, kind, unit),
        BuffType.DamageBoost => new BuffDamageBoost(value, kind, unit),
        BuffType.HealthBoost => new BuffHealthBoost(value, kind, unit),
        BuffType.SplashShield => new BuffSplashShield(kind, unit),
        _ => null,
    };

    private static Vector3 PointAt(Message message, int field) => new(message.GetFloat(field), message.GetFloat(field + 1), message.GetFloat(field + 2));

    /// <summary>
    /// Each point takes three fields after the count: point 0 starts at field 12, point 1 at 15. A
    /// count of zero gives an empty path, and a negative one throws.
    /// </summary>
    private static List<Vector3> PathOf(Message message) =>
        [.. Enumerable.Range(0, message.GetInt(PathLengthField)).Select(point => PointAt(message, PathLengthField + 1 + 3 * point))];
}
