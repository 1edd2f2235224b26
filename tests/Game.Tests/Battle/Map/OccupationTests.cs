/*
 * Covers what a single cell remembers: the units standing in it and the effect burning on it. The
 * tests enter and leave through CellOccupation, then ask the pathfinder who holds the cell and for
 * whom it is free. A cell can hold several full units and one half unit; the first full unit
 * counts as the holder, and the half unit only when no full one is there.
 */
using static GaleFront.Game.Data.Cards.CellOccupationType;

namespace GaleFront.Game.Tests.Battle.Map;

public class OccupationTests
{
    private const int Cell = 5;

    [Fact]
    public Task Entering_and_leaving_raise_the_cell_events_in_order() => Isolated.Run(() =>
    {
        var field = Field.Open(4, 3);
        List<string> heard = [];
        field.OnCellOccupation += _ => heard.Add("enter");
        field.OnCellFullOccupation += _ => heard.Add("full");
        field.OnUnitLeaveCell += _ => heard.Add("leave");
        field.OnCellFullClear += _ => heard.Add("clear");
        var (first, second, half) = (Field.Unit(), Field.Unit(), Field.Unit(occupation: HalfOccupation));

        // The rows share one field, so each starts from what the row before left behind. The
        // second half unit is refused without an event. A second full unit enters without "full",
        // and takes over when the first leaves. The half unit, there all along, is the holder
        // again at the end, and "clear" comes only when it goes too.
        foreach (var (unit, enters, events, holder) in new (IUnit, bool, string, IUnit?)[]
        {
            (Field.Unit(occupation: NoOccupation), true, "", null),
            (half, true, "enter", half),
            (Field.Unit(occupation: HalfOccupation), true, "", half),
            (first, true, "enter full", first),
            (second, true, "enter", first),
            (first, false, "leave full", second),
            (second, false, "leave", half),
            (half, false, "leave clear", null),
        })
        {
            heard.Clear();
            field.CellOccupation(Cell, enters, unit);
            Assert.Equal(events, string.Join(' ', heard));
            Assert.Same(holder, field.GetUnitInPosition(Cell, NotDefined));
        }
    });

    [Fact]
    public Task A_half_unit_that_was_refused_leaves_the_holder_its_slot() => Isolated.Run(() =>
    {
        var field = Field.Open(4, 3);
        var holder = field.Put(Cell, Field.Unit(occupation: HalfOccupation));
        var refused = field.Put(Cell, Field.Unit(occupation: HalfOccupation));

        // The refused unit never had the slot, so its leaving must not empty it for the holder.
        field.CellOccupation(Cell, false, refused);

        Assert.Same(holder, field.GetUnitInPosition(Cell, HalfOccupation));
        Assert.Null(field.GetUnitInPosition(Cell, FullOccupation));
        Assert.False(field.IsPositionFree(Cell, refused));
    });

    [Fact]
    public Task A_cell_is_free_for_its_first_holder_unless_an_enemy_shares_it() => Isolated.Run(() =>
    {
        var field = Field.Open(4, 3);
        var (first, second) = (field.Put(Cell, Field.Unit()), field.Put(Cell, Field.Unit()));
        Assert.True(field.IsPositionFree(Cell, first));
        Assert.False(field.IsPositionFree(Cell, second));

        // An enemy's half unit fits in beside the two full ones, and from then on the cell is free
        // for neither side, not even for its first holder.
        var enemy = field.Put(Cell, Field.Unit(FractionType.Blue, occupation: HalfOccupation));
        Assert.False(field.IsPositionFree(Cell, first));
        Assert.False(field.IsPositionFree(Cell, enemy));
    });

    /// <summary>
    /// The second fire lasts 8, longer than the first one's 3, so the first is extended to 8; the
    /// third lasts 1 and changes nothing. Removing the second, which never took the place, leaves
    /// the first there, or else the third would have started. An effect put on cell 0 does not
    /// start either.
    /// </summary>
    [Fact]
    public Task A_second_effect_of_a_kind_refreshes_the_first_and_never_starts() => Isolated.Run(() =>
    {
        var field = Field.Open(4, 3);
        Fire first = new(3), second = new(8), third = new(1), nowhere = new(1);

        field.AddCellEffect(Cell, first);
        field.AddCellEffect(Cell, second);
        field.RemoveCellEffect(Cell, second);
        field.AddCellEffect(Cell, third);
        field.AddCellEffect(0, nowhere);

        Assert.Equal(8, first.cellEffectDuration);
        Assert.Equal([true, false, true, false], [first.IsActive, second.IsActive, third.IsActive, nowhere.IsActive]);
    });

    private sealed class Fire(int duration) : ICellEffect
    {
        public event Action? OnRemove;

        public int cell => Cell;

        public int cellEffectDuration { get; private set; } = duration;

        public CellEffectType type => CellEffectType.CellInFlame;

        public bool IsActive { get; private set; }

        public void Activate() => IsActive = true;

        /// <summary>
        /// Takes any value as it comes, so the test sees whether the field passes on a shorter
        /// duration.
        /// </summary>
        public void Refresh(int newDuration) => cellEffectDuration = newDuration;

        public void Deactivate() => OnRemove?.Invoke();
    }
}
