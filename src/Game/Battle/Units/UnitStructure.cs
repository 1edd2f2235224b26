using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.Battle.Units;

/// <summary>An immobile piece of a side's base, with one soldier that stands for the building.</summary>
public abstract class UnitStructure : UnitBase
{
    internal SoldierCommponent soldier { get; set; } = null!;

    public override void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell)
    {
        BeginLife(BattleCore.Instance.IsOnline);
        var player = BattleCore.Instance.GetPlayer(fraction)!;
        JoinSide(player);
        Info.Init(id, fraction, lvl);
        Stats.Init();
        SoldierInit();
        Health.Init();
        Viewer.Init();
        Move.Init(startCell, Info.OccupyMultipleCells ? Footprint(startCell, player) : [startCell]);
        Attack.Init();
        Target.Init();
        RaiseCreated();
    }

    /// <summary>Runs before any component is initialised.</summary>
    protected abstract void JoinSide(Player player);

    /// <summary>Every cell of the base, this piece's own first.</summary>
    protected abstract List<int> Footprint(int ownCell, Player player);

    private void SoldierInit()
    {
        if (Soldiers.Count == 0)
        {
            Soldiers = [soldier];
            soldier.Init(this, 0);
        }
    }
}
