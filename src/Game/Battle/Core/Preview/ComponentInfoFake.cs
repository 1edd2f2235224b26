/*
 * Answers questions about a unit for the preview, mostly with constants that switch its abilities
 * off. FakeUnit fills in the rest through the two Init methods, one for the side and one for the
 * card, and ComponentStatsFake then reads SquadSid and Level from here.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Preview;

/// <summary>Who the deployment preview stands for: the side of the player and the class of the selected card.</summary>
public sealed class ComponentInfoFake : UnitComponent, IComponentInfo
{
    /// <summary>
    /// Empty accessors satisfy the interface and drop the handler, so a subscriber is not called
    /// when Fraction changes.
    /// </summary>
    public event Action<FractionType>? OnFractionChanged { add { } remove { } }

    public event Action<UnitStateType>? OnStateChanged { add { } remove { } }

    public int Sid { get; set; }

    public int SquadSid { get; private set; }

    public FractionType Fraction { get; private set; }

    public UnitClassType UnitClass { get; private set; }

    public PathfinderUnitType PathfinderType { get; set; }

    public CellOccupationType CellOccupationType { get; private set; }

    public int Id => 0;

    public int Level => 0;

    public UnitStateType UnitState => UnitStateType.Idle;

    public bool UseUnitsLimit => false;

    public bool CanBeSelected => false;

    public bool CanCapturePoints => false;

    public bool IsFireOnMove => false;

    public bool CanLanding => false;

    public bool IsDoSplashDamage => false;

    public bool InflameCell => false;

    public bool PoisonCell => false;

    public bool OccupyMultipleCells => false;

    /// <summary>
    /// The id and level are ignored: Id and Level stay 0.
    /// </summary>
    public void Init(int id, FractionType fraction, int lvl) => Fraction = fraction;

    public void Init(int sid)
    {
        // Set before the lookup, so it changes even when no squad or main soldier is found; Sid,
        // class and occupation then keep their previous values. On success Sid is the soldier's,
        // not the card's.
        SquadSid = sid;
        if (DataUtility.Storage.GetObjectBySid<DataSquad>(sid) is { MainSoldier: { } soldier } squad)
        {
            Sid = soldier.sid;
            CellOccupationType = squad.CellOccupation;
            UnitClass = soldier.u_type;
        }
    }

    public void Deactivate()
    {
    }
}
