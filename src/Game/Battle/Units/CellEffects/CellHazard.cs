/*
 * Runs a timed hazard on a cell, with fire and gas as its kinds. The constructor reads damage and
 * lengths from the applier's card; once on the cell, the hazard listens to updates, and OnUpdate
 * drives both the hits and the expiry. Each hit goes through OnCellEffect to HarmUnits, which
 * orders the buff that the subclass creates. The cell's length and the effects' length are kept
 * apart, and Deactivate itself leaves the particles alone.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>Fire or gas on a cell: for a while it gives friend and foe there a harmful buff once a second. Online it only shows.</summary>
public abstract class CellHazard : CellEffectBase, IUpdateComponent
{
    private const float ActionInterval = 1;

    private readonly bool online = BattleCore.Instance.IsOnline;
    private readonly EffectType vfxType;
    private readonly StatType immunity;
    private readonly int damage;
    private readonly int buffDuration;
    private readonly IReadOnlyDictionary<UnitClassType, float>? damageFactors;
    private EffectHandle effects;
    private float effectsDuration;
    private float durationTimer;
    private float damageTimer;

    protected CellHazard(int targetCell, int applierSid, int level, CellEffectType type, EffectType vfxType, StatType damageStat, StatType immunity)
        : base(targetCell, type)
    {
        this.vfxType = vfxType;
        this.immunity = immunity;
        ApplierSid = applierSid;
        OnCellEffect += HarmUnits;

        var storage = DataUtility.Storage;
        var card = storage.GetObjectBySid<DataCard>(applierSid);
        // A hero's stats come from the card of his skill, though ApplierSid stays the hero's own.
        if (card is DataSquad { _cardType: CardType.Hero } hero)
        {
            card = storage.GetObjectBySid<DataCard>(hero.skill);
        }

        // Rounding takes halves to the even number, so 2.5 becomes 2. Cards of other kinds, or
        // none, give 0.
        int Stat(StatType stat) => (int)MathF.Round(card switch
        {
            DataSupport support => support.GetStatValue(stat, level),
            DataSquad squad => squad.GetStatValue(stat, level),
            _ => 0,
        });

        damage = Stat(damageStat);
        buffDuration = Stat(StatType.EffectDuration);
        cellEffectDuration = Stat(StatType.Duration);
        damageFactors = card switch
        {
            DataSupport support => support.DamageFactor,
            DataSquad squad => squad.MainSoldier?.DamageFactor,
            _ => null,
        };
    }

    /// <summary>Once a second, offline.</summary>
    public event Action? OnCellEffect;

    /// <summary>The card whose stats the hazard uses.</summary>
    public int ApplierSid { get; }

    public void OnUpdate()
    {
        durationTimer += Clock.DeltaTime;
        if (!online && (damageTimer += Clock.DeltaTime) > ActionInterval)
        {
            // The interval is subtracted and the timer not set to zero, so the overshoot carries
            // over: a hit at 1.02 leaves 0.02 towards the next.
            damageTimer -= ActionInterval;
            OnCellEffect?.Invoke();
        }

        if (durationTimer > cellEffectDuration)
        {
            Deactivate();
        }

        if (durationTimer > effectsDuration)
        {
            StopEffects();
        }
    }

    /// <summary>Restarts the hazard when the newcomer would last longer. Its once-a-second rhythm goes on.</summary>
    public override void Refresh(int newDuration)
    {
        // With a length of 10 and 7 seconds gone, 3 are left: a newcomer of 3 changes nothing, one
        // of 5 starts a new count of 5.
        if (cellEffectDuration - durationTimer >= newDuration)
        {
            return;
        }

        cellEffectDuration = newDuration;
        durationTimer = 0;
        if (effects.Effect is { EffectPlaying: true } playing)
        {
            playing.SetEffectDuration(newDuration - playing.removeDelay);
        }
        else
        {
            ShowEffects();
        }
    }

    public override void Deactivate()
    {
        BattleCore.Instance.RemoveUpdateListener(this);
        base.Deactivate();
        BattleCore.Instance.OnBattleEnd -= Deactivate;
        // When the battle's end calls Deactivate, StopEffects still runs after it: removing a
        // handler does not change the invocation list that is being called.
        BattleCore.Instance.OnBattleEnd -= StopEffects;
    }

    protected override void EffectInit()
    {
        ShowEffects();
        BattleCore.Instance.OnBattleEnd += Deactivate;
        BattleCore.Instance.OnBattleEnd += StopEffects;
        BattleCore.Instance.AddUpdateListener(this);
    }

    protected abstract IBuff CreateBuff(int damagePerTick, int ticks, IUnit unit);

    private void ShowEffects()
    {
        effectsDuration = cellEffectDuration;
        effects = EffectObject.PlayAt(vfxType, Pathfinder.MapToGlobalPosition(cell))?.Handle ?? default;
        effects.Effect?.SetEffectDuration(effectsDuration);
    }

    private void StopEffects() => effects.Effect?.StopParticles();

    private void HarmUnits()
    {
        var units = Pathfinder.GetUnitsInPosition(cell);
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            // An immunity of 1 or more shields the unit, and so does a class whose factor is
            // missing or not above 0. The factor only picks who is hurt here and does not scale
            // the damage.
            if (unit.Stats.GetStatValue(immunity) < 1 && damageFactors?.GetValueOrDefault(unit.Info.UnitClass) > 0)
            {
                unit.OrderHandler(this, new OnAddBuffArguments(CreateBuff(damage, buffDuration, unit)));
            }
        }
    }
}
