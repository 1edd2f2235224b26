/*
 * Sends heals and regeneration ticks through ChangeValue, which hands each change to the protector
 * if there is one and to the base class if not. Regeneration is a routine that waits, heals until
 * no living soldier is hurt, and starts over after damage. Decay is a second routine, started by
 * the card's lifetime offline and by OnStartDecay online, and it strikes through OnTakeDamage like
 * any other hit. Init must run before each life, as it reads the stats and clears the shield.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Full health rules: heals, boosts, the splash shield, protectors, regeneration and lifetime decay.</summary>
public sealed class ComponentHealthDefault : SoldierHealthComponent
{
    private const float DecayInterval = 0.5f;

    /// <summary>The regeneration effect outlasts an interval by this much, so that it plays on from tick to tick.</summary>
    private const float EffectOverlap = 0.1f;

    private const EffectType regenerationEffectType = EffectType.Heal;

    /// <summary>
    /// The limit before any boost, which HealthBoost multiplies, so that a new boost replaces the
    /// last one.
    /// </summary>
    private int soldierMaxHp;
    /// <summary>
    /// Set by SplashShieldReceived and cleared only in Init; Deactivate leaves it as it is.
    /// </summary>
    private bool splashShield;
    private int regenerationAmount;
    private Routine? healthRegenerationCoroutine;
    private EffectObject? regenerationEffect;

    /// <summary>The unit that takes every health change in this one's place.</summary>
    public IUnit? Protector { get; private set; }

    public override int currentSoldierMaxHp => SoldierLimit;

    public override void Init()
    {
        splashShield = false;
        // The cast drops the fraction, so a stat of 0.9 becomes 0 and RestartRegeneration starts
        // nothing.
        regenerationAmount = (int)unit.Stats.GetStatValue(StatType.Regeneration);
        RestartRegeneration();
        base.Init();
        soldierMaxHp = SoldierLimit;
        unit.OnTakeHeal += ChangeValue;
        unit.OnTakeFullHeal += OnTakeFullHeal;
        unit.OnHealthBoost += HealthBoost;
        unit.OnSetProtector += SetProtector;
        unit.OnSplashShieldReceived += SplashShieldReceived;
        unit.OnCreated += WaitAndInitDecay;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        unit.OnTakeHeal -= ChangeValue;
        unit.OnTakeFullHeal -= OnTakeFullHeal;
        unit.OnHealthBoost -= HealthBoost;
        unit.OnSetProtector -= SetProtector;
        unit.OnSplashShieldReceived -= SplashShieldReceived;
        unit.OnCreated -= WaitAndInitDecay;
        unit.OnStartDecay -= InitDecay;
        Protector = null;
        regenerationAmount = 0;
        regenerationEffect = null;
    }

    protected override void OnTakeDamage(int healthChange, bool isSplash)
    {
        base.OnTakeDamage(healthChange, isSplash);
        // Each hit makes the start delay run again from zero. Decay ticks come this way too.
        RestartRegeneration();
    }

    protected override void ChangeValue(int healthChange, bool isSplash)
    {
        if (Protector is not null)
        {
            // Gains are positive here but losses are positive in a damage order, so the sign is
            // turned: a change of -20 reaches the protector as 20 damage, and a heal of 20 as -20.
            Protector.OrderHandler(this, new OnTakeDamageArguments(-healthChange, isSplash));
        }
        else
        {
            // The shield strips the splash flag and leaves the amount alone. Heals that carry the
            // flag are altered in the same way.
            base.ChangeValue(healthChange, isSplash && !splashShield);
        }
    }

    private void OnTakeFullHeal()
    {
        // The dead must be revived before the sum below is taken, or they would be left out of it.
        unit.OrderHandler(this, new OnReinitDeadSoldiersArguments());
        ChangeValue(MaxValue, true);

        // Behind a shield or a protector the heal does not count the revived soldiers.
        SetCurrentHealth(SumOfSoldiers());
    }

    private void SplashShieldReceived() => splashShield = true;

    /// <summary>
    /// If B is already protected by A, an order that makes B the protector of A is refused, and A
    /// keeps the protector it had. Null removes the protector.
    /// </summary>
    private void SetProtector(IUnit? protector)
    {
        // Damage would go round a ring of protectors for ever.
        for (var link = protector; link is not null; link = (link.Health as ComponentHealthDefault)?.Protector)
        {
            if (link == unit)
            {
                return;
            }
        }

        Protector = protector;
    }

    /// <summary>Sets each soldier's maximum from the unboosted one, and keeps each as full as he was.</summary>
    private void HealthBoost(float boostAmount)
    {
        // With 100 unboosted, a boost of 0.5 gives 150, and a later one of 0.2 gives 120, not 180.
        var newValue = (int)MathF.Round((boostAmount + 1) * soldierMaxHp);
        foreach (var soldier in soldiers)
        {
            if (soldier.IsLive)
            {
                // SoldierLimit is still the old limit here, so it must not be set before the loop
                // ends. A soldier with 60 of 100 has a fill of 0.6 and gets 90 of 150.
                var fill = (float)soldier.Hp / SoldierLimit;
                soldier.ReinitHealth(newValue);
                soldier.SetHP((int)MathF.Round(fill * newValue));
            }
        }

        SetSoldierLimit(newValue);
        SetCurrentHealth(SumOfSoldiers());
        RaiseMaxHealthChange();
    }

    private void RestartRegeneration()
    {
        if (regenerationAmount < 1)
        {
            return;
        }

        // The old routine has to stop first, or two of them would heal side by side.
        StopRoutine(healthRegenerationCoroutine);
        regenerationEffect?.ForcePush(false);
        regenerationEffect = null;
        healthRegenerationCoroutine = StartRoutine(HealthRegeneration());
    }

    private IEnumerator<Wait> HealthRegeneration()
    {
        var interval = unit.Stats.GetSeconds(StatType.EffectInterval);
        yield return Wait.Seconds(unit.Stats.GetSeconds(StatType.EffectStartDelay));
        while (IsAnySoldierHurt())
        {
            ChangeValue(regenerationAmount, true);
            regenerationEffect ??= EffectObject.PlayOn(regenerationEffectType, Node);
            regenerationEffect?.SetEffectDuration(interval + EffectOverlap);
            yield return Wait.Seconds(interval);
        }

        // Lets the last effect play out: with the reference gone, a later restart does not push
        // it.
        regenerationEffect = null;
    }

    private bool IsAnySoldierHurt()
    {
        for (var i = 0; i < soldiers.Count; i++)
        {
            if (soldiers[i].IsLive && soldiers[i].Hp < SoldierLimit)
            {
                return true;
            }
        }

        return false;
    }

    private void WaitAndInitDecay(IUnit created)
    {
        // The room's order to decay may come in the same batch of messages as the unit itself.
        if (unit.IsOnline)
        {
            unit.OnStartDecay += InitDecay;
        }

        StartRoutine(WaitAndInitDecayCoroutine());
    }

    private IEnumerator<Wait> WaitAndInitDecayCoroutine()
    {
        yield return Wait.Frame;
        if (unit.IsOnline)
        {
            // Online, set-health orders are taken from here on, one frame after creation.
            unit.OnSetHealth += SetHealth;
        }
        else if (unit.Stats.GetStatValue(StatType.Lifetime) is var lifetime and > 0)
        {
            InitDecay(lifetime);
        }
    }

    private void InitDecay(float lifetime)
    {
        // A lifetime of zero or less in the order means that the card's own is looked up at the
        // user's card level. Without a card it is 0: no decay runs, yet the start is still
        // announced.
        if (lifetime <= 0)
        {
            var squadSid = unit.Info.SquadSid;
            var card = DataUtility.Storage.GetObjectBySid<DataSquad>(squadSid);
            lifetime = card?.GetStatValue(StatType.Lifetime, ManagerUtility.User.GetCardLevel(squadSid)) ?? 0;
        }

        if (lifetime > 0)
        {
            // Rounding up keeps the decay from outlasting the lifetime, though it may end sooner:
            // 100 health over 30 seconds is 60 ticks of 1.67, so each takes 2 and 50 ticks are
            // enough.
            StartRoutine(HealthDecay((int)MathF.Ceiling(MaxValue / (lifetime / DecayInterval))));
        }

        RaiseDecayStart(lifetime);
    }

    private IEnumerator<Wait> HealthDecay(int healthDamage)
    {
        while (true)
        {
            yield return Wait.Seconds(DecayInterval);
            OnTakeDamage(healthDamage, false);
        }
    }
}
