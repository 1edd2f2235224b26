using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>Keeps a squad's buffs by id, advances them once a second, and sums the stat boosts that they give.</summary>
public sealed class ComponentBuffDefault : UnitComponent, IComponentBuff
{
    private readonly Dictionary<int, IBuff> buffs = [];
    private readonly List<IBuff> buffsToTick = [];
    private readonly Dictionary<int, float> statsRelativeBuffs = [];
    private readonly Dictionary<int, float> statsDirectBuffs = [];

    public event Action? OnBoostsChanged;

    public void Init()
    {
        Timer.OnTick += Tick;
        unit.OnDeactivate += Deactivate;
        unit.OnAddBuff += AddBuff;
        unit.OnChangeUnitBuffs += ChangeStatBuff;
    }

    public bool BuffIsOnUnit() => false;

    public float GetBuffRelativeBoost(StatType stat) => statsRelativeBuffs.GetValueOrDefault((int)stat, 1);

    public float GetBuffDirectBoost(StatType stat) => statsDirectBuffs.GetValueOrDefault((int)stat, 0);

    public void Deactivate()
    {
        Timer.OnTick -= Tick;
        unit.OnDeactivate -= Deactivate;
        unit.OnAddBuff -= AddBuff;
        unit.OnChangeUnitBuffs -= ChangeStatBuff;
        foreach (var buff in buffs.Values)
        {
            buff.EndEffect();
        }

        // Cleared now and not in Init: the soldiers of the next life read the boosts before Init runs.
        buffs.Clear();
        statsRelativeBuffs.Clear();
        statsDirectBuffs.Clear();
    }

    protected override void WhenDestroyed() => Timer.OnTick -= Tick;

    /// <summary>A buff whose id is taken only restarts the running one, which keeps its own amount and length.</summary>
    private void AddBuff(IBuff buff)
    {
        if (buffs.TryAdd(buff.ID, buff))
        {
            buff.StartEffect();
        }
        else
        {
            buffs[buff.ID].Refresh();
        }
    }

    private void ChangeStatBuff(int statInt, float buffChange, bool relativeBuff)
    {
        if (relativeBuff)
        {
            statsRelativeBuffs[statInt] = GetBuffRelativeBoost((StatType)statInt) + buffChange;
        }
        else
        {
            statsDirectBuffs[statInt] = GetBuffDirectBoost((StatType)statInt) + buffChange;
        }

        OnBoostsChanged?.Invoke();
    }

    private void Tick()
    {
        // Walk a copy: a tick that kills the unit empties the table.
        buffsToTick.AddRange(buffs.Values);
        foreach (var buff in buffsToTick)
        {
            if (buffs.ContainsKey(buff.ID))
            {
                buff.TimeEffect();
            }

            if (buff.RemainingTime < 1 && buffs.Remove(buff.ID))
            {
                buff.EndEffect();
            }
        }

        buffsToTick.Clear();
    }
}
