/*
 * Keeps one health bar, one fortification holder and one sign for each key, made on first request
 * and reused afterwards. While the app is drawing, Update has each bar find its seat, then lifts
 * those that overlap a lower one. The lift goes back to the bar, which eases towards it and
 * applies it the next time it takes its seat. The camera and battle-end events are followed only
 * while the component is enabled.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>The canvas under the HUD that keeps every unit's bars and sign for the whole battle.</summary>
public sealed class UnitsHealthCanvas : Component
{
    private const int UnderTheHud = -10;

    private static UnitsHealthCanvas? instance;

    private readonly Dictionary<IUnit, HealthBarForUnit> healthBars = [];
    private readonly Dictionary<IComponentViewer, FortifiedHolder> fortificationHolders = [];
    private readonly Dictionary<IUnit, CantAttackSign> cantAttackSigns = [];
    /// <summary>
    /// Working lists of Arrange, emptied on each pass; as fields they spare a new pair of lists
    /// every frame.
    /// </summary>
    private readonly List<HealthBarForUnit> seated = [];
    private readonly List<Rect> taken = [];

    /// <summary>
    /// WhenCreated sets the same field, so a canvas that was created by other means is found here
    /// too.
    /// </summary>
    public static UnitsHealthCanvas Instance => instance = instance.OrNull() ?? BattleManager.Obtain<UnitsHealthCanvas>();

    public static UnitsHealthCanvas Build()
    {
        var root = new RectNode(nameof(UnitsHealthCanvas));
        root.Add<CanvasScaler>();
        root.Add(new Canvas { SortingOrder = UnderTheHud, TakesPointer = false });
        return root.Add<UnitsHealthCanvas>();
    }

    public HealthBarForUnit GetHealthBarForUnit(IUnit unit) => Keep(healthBars, unit, HealthBarForUnit.Build);

    public FortifiedHolder GetFortificationHolder(IComponentViewer viewer) => Keep(fortificationHolders, viewer, FortifiedHolder.Build);

    /// <summary>
    /// Init runs inside the template, so a sign is bound to its unit once, when it is made, and not
    /// on later requests.
    /// </summary>
    public CantAttackSign GetCantAttackSignForUnit(IUnit unit) => Keep(cantAttackSigns, unit, () =>
    {
        var sign = CantAttackSign.Build();
        sign.Init(unit);
        return sign;
    });

    /// <summary>The squad whose badge is seen at a point of the screen.</summary>
    public IUnit? FindSquad(Vector2 screenPoint)
    {
        foreach (var (unit, bar) in healthBars)
        {
            // A badge that belongs to something other than a squad does not end the search.
            if (bar.IsSeenAt(screenPoint) && UnitsController.IsSquad(unit))
            {
                return unit;
            }
        }

        return null;
    }

    public void SetCanvasCamera() => Require<Canvas>().Camera = Camera.Main;

    public void Deactivate()
    {
        foreach (var bar in healthBars.Values)
        {
            bar.SetActive(false);
        }
    }

    protected override void WhenCreated() => instance = this;

    protected override void WhenEnabled()
    {
        CameraHolder.OnBattleCameraEnabled += SetCanvasCamera;
        BattleCore.Current?.OnBattleEnd += Deactivate;
    }

    /// <summary>
    /// Mirrors WhenEnabled, so that switching the canvas off and on does not leave a handler
    /// subscribed twice.
    /// </summary>
    protected override void WhenDisabled()
    {
        CameraHolder.OnBattleCameraEnabled -= SetCanvasCamera;
        BattleCore.Current?.OnBattleEnd -= Deactivate;
    }

    protected override void Update()
    {
        if (App.IsDrawing && Camera.Main is { } camera)
        {
            Arrange(camera);
        }
    }

    /// <summary>Seats the bars from the bottom of the screen up, each clear of those below it.</summary>
    private void Arrange(Camera camera)
    {
        seated.Clear();
        foreach (var bar in healthBars.Values)
        {
            // Hidden bars are asked too: the call also sets their scale and clears a seat they no
            // longer hold.
            bar.TakeSeat(camera, this.RectNode.Size);
            if (bar.Seat is not null)
            {
                seated.Add(bar);
            }
        }

        // Places are only ever pushed up, so the lowest bars must be settled first. Every bar in
        // the list has a seat, which makes the null-forgiving reads valid.
        seated.Sort(static (a, b) => a.Seat!.Value.Center.Y.CompareTo(b.Seat!.Value.Center.Y));
        taken.Clear();
        foreach (var bar in seated)
        {
            var place = bar.Seat!.Value;
            foreach (var other in taken)
            {
                // With a place from 100 to 123 and another that ends at 113, the place moves to
                // start at 113, a lift of 13. The remaining places are tested against the raised
                // one.
                place = place.Overlaps(other) ? place with { Y = other.YMax } : place;
            }

            taken.Add(place);
            // Seat leaves out the current dodge, so a lift never feeds into the next arrangement.
            // A bar that is clear gets 0 and sinks back.
            bar.Dodge(place.Y - bar.Seat.Value.Y);
        }
    }

    private TItem Keep<TKey, TItem>(Dictionary<TKey, TItem> kept, TKey key, Func<TItem> template) where TKey : notnull where TItem : Component =>
        kept.TryGetValue(key, out var item) ? item : kept[key] = template().Spawn(Node);
}
