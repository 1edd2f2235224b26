using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Core.Levels;
using Newtonsoft.Json.Linq;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev;

/// <summary>A real battle with the bot switched off, in which a tool places the squads and the camera.</summary>
internal sealed class StagedBattle
{
    private const int Volley = 7;

    private static readonly int[] OwnArmy = [Tank, Riflemen, Flamers, Gyrocopters, Rocketmen, StormTank];
    private static readonly int[] EnemyArmy = [GasWalker, Stormtroopers, FlakTruck, Airship, Legionaries, Howitzer];
    private static readonly (int Back, int Row)[] Line = [(0, 3), (0, 7), (0, 5), (1, 6), (1, 4), (2, 5)];

    private readonly TestGame game;
    private readonly IUnit?[] fighters = new IUnit?[2 * UnitsController.MAXUNITFORPLAYER];
    private readonly int[] fighterIds = new int[2 * UnitsController.MAXUNITFORPLAYER];

    public StagedBattle(TestGame game, string map = "Map_Steppe_Crossing", Action<JObject>? edit = null)
    {
        this.game = game;
        TestBattles.MountEverything();
        var file = MapLayout.Read(map).Data;
        edit?.Invoke(file);
        Map = new MapLayout(map, file.ToString());
        Core = game.StartBattle(Map, new LoadingInfo { enemyName = "Ironside", enemyClanName = "Dust Devils", enemyHeroPreview = "torn" });
        game.Pass(2);
    }

    public int Level { get; init; } = 5;

    public int SquadsASide { get; init; } = UnitsController.MAXUNITFORPLAYER;

    public MapLayout Map { get; }

    public BattleCore Core { get; }

    public FractionType Own => Core.PlayerFraction;

    public FractionType Enemy => Core.EnemyFraction;

    public static void Hurt(IUnit unit, int damage) => unit.OrderHandler(null, new OnTakeDamageArguments(damage, true));

    /// <summary>A cell by its row and its steps east of the map's middle.</summary>
    public int Cell(int east, int row) => row * Map.Width + Map.Width / 2 + east;

    public IUnit BaseOf(FractionType side) => Core.GetPlayer(side)!.Base!;

    public IUnit Put(FractionType side, int sid, int cell, int? destination = null)
    {
        var unit = Core.CreateUnit(side, sid, cell, destination ?? cell, Level)!;
        Core.DeselectUnit();
        return unit;
    }

    /// <summary>Keeps both sides at full strength: whoever has fallen is sent in again, and whoever is idle attacks.</summary>
    public void Reinforce()
    {
        for (var i = 0; i < fighters.Length; i++)
        {
            if (i % Line.Length >= SquadsASide)
            {
                continue;
            }

            if (fighters[i] is { Info.UnitState: not UnitStateType.Death } fighter && fighter.Info.Id == fighterIds[i])
            {
                Engage(fighter);
                continue;
            }

            var (own, (back, row)) = (i < Line.Length, Line[i % Line.Length]);
            var east = own ? -back - 2 : back + 1 - row % 2;
            var start = FreeCellNear(Cell(east + (own ? -2 : 2), row));
            fighters[i] = Put(own ? Own : Enemy, (own ? OwnArmy : EnemyArmy)[i % Line.Length], start, FreeCellNear(Cell(east, row)));
            fighterIds[i] = fighters[i]!.Info.Id;
        }
    }

    /// <summary>Has both sides fly over each spot as far north as they can, where the HUD would be the first to hide them.</summary>
    public void FlyToSpots()
    {
        foreach (var spot in Map.Spots)
        {
            Put(Own, Bomber, spot.Max());
            Put(Enemy, Airship, FreeCellNear(spot.Max() + Map.Width));
        }
    }

    /// <summary>Lets the two armies fight for a while, and then until the air is full of shots.</summary>
    public void FightUntilVolley(float seconds)
    {
        var soonest = Clock.Time + seconds;
        game.WaitUntil("a volley", () =>
        {
            Reinforce();
            return Clock.Time >= soonest && Scenes.FindAll<BulletObject>().Count >= Volley;
        });
    }

    /// <summary>Keeps the big gun from ending the battle.</summary>
    public void MendBases()
    {
        BaseOf(Own).OrderHandler(null, new OnTakeFullHealArguments());
        BaseOf(Enemy).OrderHandler(null, new OnTakeFullHealArguments());
    }

    /// <summary>Returns when the camera has come to rest.</summary>
    public void ZoomIn(Vector3 point)
    {
        Await(done => GameCamera.Required.ForceSmoothSetZoom(1, done));
        Await(done => GameCamera.Required.TransferCameraToPoint(point, done));
    }

    /// <inheritdoc cref="ZoomIn"/>
    public void ZoomOut() => Await(done => GameCamera.Required.ForceSmoothSetZoom(-1, done));

    private int FreeCellNear(int wanted) => Enumerable.Range(0, Map.Width * Map.Height)
        .Where(cell => Map.FeatureOf(cell) is MapFeature.Ground or MapFeature.Road && Core.Pathfinder.GetUnitsInPosition(cell).Count == 0)
        .MinBy(cell => Vector3.DistanceSquared(Map.PositionOf(cell), Map.PositionOf(wanted)));

    private void Engage(IUnit fighter)
    {
        if (fighter.Info.UnitState != UnitStateType.Idle)
        {
            return;
        }

        var nearest = Core.Units.GetUnits(fighter.Info.Fraction == Own ? Enemy : Own, withBase: false).Where(fighter.Target.CanDoDamage)
            .MinBy(other => Vector3.Distance(other.UnitTransform.Position, fighter.UnitTransform.Position));
        if (nearest is not null)
        {
            Core.UnitMoveToPosition(fighter, nearest.Move.CurrentOccupiePosition);
        }
    }

    private void Await(Action<Action> move)
    {
        var done = false;
        move(() => done = true);
        game.WaitUntil("the camera", () => done);
    }
}
