using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

/// <summary>A started battle on the small map, in which a test gives the cards the round numbers that it wants to see again.</summary>
internal sealed class Skirmish(TestGame game, BattleCore core)
{
    public const FractionType Red = FractionType.Red;
    public const FractionType Blue = FractionType.Blue;

    /// <summary>Three soldiers, which tests use as a target that neither moves nor answers.</summary>
    public const int Dummies = Guard;

    public TestGame Game => game;

    public BattleCore Core => core;

    public static Task Run(Action<Skirmish> body) => RunAsPublished(battle =>
    {
        DefineFighter(Riflemen);
        DefineFighter(Tank, (Health, 1000), (Damage, 50));
        DefineFighter(Dummies, (StatType.Range, 0));
        body(battle);
    });

    /// <summary>Leaves the cards as the game data has them.</summary>
    public static Task RunAsPublished(Action<Skirmish> body) => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        body(new Skirmish(game, game.StartBattle(SmallMap.Open())));
    });

    public static int Cell(int column, int row) => SmallMap.Cell(column, row);

    public static int[] HitPoints(IUnit unit) => [.. unit.Soldiers.Select(soldier => soldier.Hp)];

    /// <summary>Replaces every stat of a squad or support, and makes its factors 1. Call it before the card is first played.</summary>
    public static void Define(int sid, params (StatType Stat, float Value)[] stats)
    {
        var card = DataUtility.Storage.GetObjectBySid<DataCard>(sid);
        (card as DataSquad)?._levels.Clear();
        (card as DataSupport)?._levels.Clear();
        var skills = (card as DataSupport)?.skills ?? ((DataSquad)card!).MainSoldier!.skills;
        skills.Clear();
        foreach (var (stat, value) in stats)
        {
            skills[(int)stat] = value;
        }

        FactorsOf(sid).Keys.ToList().ForEach(unitClass => FactorsOf(sid)[unitClass] = 1);
    }

    public static Dictionary<UnitClassType, float> FactorsOf(int sid) =>
        DataUtility.Storage.GetObjectBySid<DataSupport>(sid)?.DamageFactor ?? DataUtility.Storage.Squads[sid].MainSoldier!.DamageFactor;

    /// <summary>A squad of 100 hit points a soldier that deals 10 a second within two cells and walks a cell a second.</summary>
    public static void DefineFighter(int sid, params (StatType Stat, float Value)[] changes) => Define(
        sid, [(Health, 100), (Damage, 10), (ReloadTime, 1000), (StatType.Range, 2), (BulletSpeed, 20), (Speed, 1.732f), .. changes]);

    public IUnit Put(FractionType side, int sid, int cell, int level = 1) =>
        core.Units.CreateUnit(DataUtility.Storage.Squads[sid].MainSoldier!.sid, cell, cell, side, level)!;

    /// <summary>The seconds until the condition holds.</summary>
    public float TimeUntil(string what, Func<bool> condition)
    {
        var start = Clock.Time;
        game.WaitUntil(what, condition);
        return Clock.Time - start;
    }

    /// <summary>Kills a squad, waits until it is back in its pool and puts that very object on the map again.</summary>
    public void Rebirth(IUnit unit, int cell, int level = 1)
    {
        unit.Kill();
        game.WaitUntil("the squad to go back to its pool", () => !unit.UnitTransform.ActiveSelf);

        // The hand may have left older objects in the pool.
        while (Put(unit.Info.Fraction, unit.Info.SquadSid, cell, level) is var next && next != unit)
        {
            next.Kill();
        }
    }
}

internal static class UnitOrders
{
    public static void Order(this IUnit unit, OrderArgumentBase order) => unit.OrderHandler(null, order);

    public static void Hit(this IUnit unit, int damage, bool splash = false) => unit.Order(new OnTakeDamageArguments(damage, splash));

    public static void Kill(this IUnit unit)
    {
        while (unit.Info.UnitState != UnitStateType.Death)
        {
            unit.Order(unit.IsOnline ? new OrderArgumentBase(MessageType.MUnit.Dead) : new OnTakeDamageArguments(unit.Health.MaxValue, true));
        }
    }

    public static void Give(this IUnit unit, IBuff buff) => unit.Order(new OnAddBuffArguments(buff));

    public static void GoTo(this IUnit unit, int cell) => unit.Order(new OnMoveToCellArguments(cell));
}
