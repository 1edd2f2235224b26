using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Core.Preview;

/// <summary>
/// The deployment preview: a bodiless unit that stands for the selected card when the pathfinder is asked which way it would go.
/// It has info, stats and a move component, and is never registered, shown or given an order.
/// </summary>
public sealed class FakeUnit : UnitBase
{
    private readonly ComponentInfoFake info = new();
    private readonly ComponentStatsFake state = new();
    private readonly ComponentMoveFake move = new();

    /// <summary>The unit of another side at the end of the way last drawn.</summary>
    public IUnit? ChaseTarget
    {
        get => move.ChaseTarget;
        set => move.ChaseTarget = value;
    }

    public static FakeUnit Build()
    {
        var unit = new Node("unitForApproximatePath(Fake)").Add<FakeUnit>();
        unit.Node.Add(unit.info);
        unit.Node.Add(unit.state);
        unit.Node.Add(unit.move);
        return unit;
    }

    public override void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell) => info.Init(id, fraction, lvl);

    /// <summary>Takes the part of a card. A support leaves the last squad's class and stats in place.</summary>
    public void Init(int _sid, PathfinderUnitType pathfinderUnitType)
    {
        switch (DataCard.GetTypeCard(_sid))
        {
            case CardType.Squad:
                info.Init(_sid);
                state.Init();
                break;
            case CardType.Support:
                info.Sid = _sid;
                break;
        }

        info.PathfinderType = pathfinderUnitType;
    }

    public override void OrderHandler(object? sender, OrderArgumentBase e) => throw Bodiless();

    public override SoldierCommponent? GetTargetSoldier() => throw Bodiless();

    public override void Deactivate()
    {
    }

    protected override bool Accepts(MessageType.MUnit code) => false;

    private static NotSupportedException Bodiless() => new("The deployment preview takes no part in the battle.");
}
