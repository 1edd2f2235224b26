using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Health as the sum of a unit's soldiers. It does not decide death: the unit listens and dies below 1.</summary>
public abstract class SoldierHealthComponent : UnitComponent, IComponentHealth
{
    public event Action<int>? OnHealthChanged;
    public event Action<float>? OnHealthRatioUpdate;
    public event Action? OnMaxHealthChange;
    public event Action<float>? OnDecayStart;

    public int CurrentHealth { get; private set; } = 1;
    public int MaxValue { get; private set; } = 1;
    public float CurrentHealthRatio { get; private set; } = 1;
    public abstract int currentSoldierMaxHp { get; }

    /// <summary>The most that one soldier can have now.</summary>
    protected int SoldierLimit { get; private set; }

    protected IReadOnlyList<SoldierCommponent> soldiers { get; private set; } = [];

    public virtual void Init()
    {
        soldiers = unit.Soldiers;
        SetSoldierLimit((int)unit.Stats.GetStatValue(StatType.Health));

        // The soldiers came to life first, with the limit of the unit's previous life.
        for (var i = 0; SoldierLimit > 0 && i < soldiers.Count; i++)
        {
            soldiers[i].ReinitHealth(SoldierLimit);
        }

        SetCurrentHealth(MaxValue);
        unit.OnDeactivate += Deactivate;
        unit.OnTakeDamage += OnTakeDamage;
    }

    public virtual void Deactivate()
    {
        StopAllRoutines();
        unit.OnDeactivate -= Deactivate;
        unit.OnTakeDamage -= OnTakeDamage;
        unit.OnSetHealth -= SetHealth;
    }

    /// <summary>Replaces the health of a base, which only a training battle may do.</summary>
    public void SetBaseHealth(int health)
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            SetSoldierLimit(health);
            soldiers[0].ReinitHealth(health);
            SetCurrentHealth(MaxValue);
        }
    }

    /// <summary>Moves the health towards a value, as far as one soldier can take the difference.</summary>
    protected void SetHealth(int newVal)
    {
        if (newVal < CurrentHealth)
        {
            OnTakeDamage(CurrentHealth - newVal, false);
        }
        else
        {
            ChangeValue(newVal - CurrentHealth, false);
        }
    }

    protected virtual void OnTakeDamage(int healthChange, bool isSplash) => ChangeValue(-healthChange, isSplash);

    /// <summary>Changes every live soldier, or only the target soldier. What a soldier cannot take is lost.</summary>
    protected virtual void ChangeValue(int healthChange, bool isSplash)
    {
        if (isSplash)
        {
            for (var i = 0; i < soldiers.Count; i++)
            {
                if (soldiers[i].IsLive)
                {
                    Change(soldiers[i], healthChange);
                }
            }

            SetCurrentHealth(SumOfSoldiers());
        }
        else if (unit.GetTargetSoldier() is { } target)
        {
            var taken = Change(target, healthChange);
            SetCurrentHealth(CurrentHealth + taken);
        }
        else
        {
            SetCurrentHealth(0);
        }
    }

    protected int SumOfSoldiers()
    {
        var sum = 0;
        for (var i = 0; i < soldiers.Count; i++)
        {
            sum += soldiers[i].IsLive ? soldiers[i].Hp : 0;
        }

        return sum;
    }

    protected void SetSoldierLimit(int limit)
    {
        SoldierLimit = limit;
        MaxValue = Math.Max(1, limit * soldiers.Count);
    }

    protected void SetCurrentHealth(int value)
    {
        if (value == CurrentHealth)
        {
            return;
        }

        CurrentHealth = value;
        OnHealthChanged?.Invoke(value);
        CurrentHealthRatio = (float)CurrentHealth / MaxValue;
        OnHealthRatioUpdate?.Invoke(CurrentHealthRatio);
    }

    protected void RaiseMaxHealthChange() => OnMaxHealthChange?.Invoke();

    protected void RaiseDecayStart(float lifetime) => OnDecayStart?.Invoke(lifetime);

    private int Change(SoldierCommponent soldier, int healthChange)
    {
        var before = soldier.Hp;
        soldier.SetHP(Math.Min(before + healthChange, SoldierLimit));
        return soldier.Hp - before;
    }
}
