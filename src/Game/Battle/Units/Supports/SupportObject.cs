using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>
/// A played support card: it marks its cell, strikes after a delay and goes back to its pool by itself, which ends all its waits.
/// Online most kinds only show, and the room server sends what they did.
/// </summary>
[TypeForPool(PoolObjectType.Unit)]
public abstract partial class SupportObject : Component, ISupport
{
    private Routine? pendingStrike;

    public event Action? OnCast;
    public event Action? OnSpell;

    public FractionType fraction { get; private set; }

    /// <summary>The cell that it was cast on.</summary>
    public int Point { get; private set; }

    public int Sid => sid;

    public PoolObjectType PoolObjectType => PoolObjectType.Unit;

    protected static IPathfinder Pathfinder => BattleCore.Instance.Pathfinder;

    protected static bool IsOnline => BattleCore.Instance.IsOnline;

    protected int EffectLevel => BattleCore.Instance.EffectLevel(fraction, sid);

    protected DataSupport Data { get; private set; } = null!;

    /// <summary>The cells that a support would cover; none for an unknown sid.</summary>
    public static List<int> GetZone(int sid, int point) =>
        DataUtility.Storage.GetObjectBySid<DataSupport>(sid) is { } data ? AreaOf(data, point).FindAll(static cell => Pathfinder.Map.IsCorrectZone(cell)) : [];

    public List<int> GetDamagePoints(int point) => AreaOf(Data, point);

    public void OnPop() => Data = DataUtility.Storage.GetObjectBySid<DataSupport>(sid)
        ?? throw new InvalidOperationException($"The game data has no support {sid}.");

    public void OnPush() => Node.SetActive(false);

    public virtual void Init(FractionType fraction) => this.fraction = fraction;

    public void CastSpell(int point)
    {
        BattleCore.Instance.Feed.ReportCast(this, point);
        OnCast?.Invoke();
        Point = point;
        Node.Position = Pathfinder.MapToGlobalPosition(point);
        CastObject?.SetActive(true);
        MarkScript.SetActive(true);
        Node.SetActive(true);
        MarkScript.PlayHit(startDelay);
        SoundUtils.SfxEventSend(SfxEventType.PlayCast, Node);
        pendingStrike = After(startDelay, Spell);
    }

    public void Spell()
    {
        // An animation may call for the strike before the delay is over.
        StopRoutine(pendingStrike);
        MarkScript.SetActive(false);
        CraterTween?.SetActive(true);
        CraterTween?.Restart();
        OnSpell?.Invoke();
        Strike();
        After(removeObjectTime, Remove);
    }

    public virtual void Remove()
    {
        CastObject?.SetActive(false);
        CraterTween?.SetActive(false);
        PoolController.Instance.Push<ISupport>(this);
    }

    protected abstract void Strike();

    protected void PlayEffect() => SoundUtils.SfxEventSend(SfxEventType.PlayDamage, Node, isVibraOn);

    /// <summary>The units on each cell of the area, cell by cell. Each cell's are a copy: a kill takes its unit off the cell.</summary>
    protected IEnumerable<IUnit> UnitsInArea() => GetDamagePoints(Point).SelectMany(cell => Pathfinder.GetUnitsInPosition(cell).ToArray());

    protected void PlayOnEachCell(EffectType effectType)
    {
        foreach (var cell in GetDamagePoints(Point))
        {
            EffectObject.PlayAt(effectType, Pathfinder.MapToGlobalPosition(cell));
        }
    }

    /// <summary>Damage or healing at the level that the caster has the card at.</summary>
    protected float Strength(StatType stat) => Data.GetStatValue(stat, BattleCore.Instance.CastLevel(fraction, sid));

    /// <summary>0 for a class that the definition does not name.</summary>
    protected float FactorAgainst(IUnit unit) => Data.DamageFactor.GetValueOrDefault(unit.Info.UnitClass);

    // No LINQ: a dragged card asks for its area in every frame.
    private static List<int> AreaOf(DataSupport data, int point)
    {
        List<int> cells = new(data.demagePoints.Count);
        foreach (var direction in data.demagePoints)
        {
            if (Pathfinder.MapStyle.GetDirectionNeighbor(point, direction) is var cell and not -1)
            {
                cells.Add(cell);
            }
        }

        return cells;
    }
}
