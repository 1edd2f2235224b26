/*
 * Lays out the controls for trying the pathfinder, and turns touches on the map into calls on a
 * PathfinderTest. Build wires the buttons but leaves them hidden. When the battle starts,
 * BattleStart creates the test and the vehicle that the buttons rely on, subscribes to touches and
 * shows the controls last. Touch then picks its action by the selected tab, while BuildPath draws
 * the path and writes a summary of it.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Preview;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.DevTools.Paths;

/// <summary>The buttons of the <see cref="PathfinderTest"/>, and the choice of what a tap on the map does.</summary>
public sealed class PathfinderPanel : Component
{
    private const float OptionsWidth = 384;

    /// <summary>
    /// Null until BattleStart. The button handlers read it when pressed, not when Build makes them,
    /// so the controls must stay hidden till then.
    /// </summary>
    private PathfinderTest test = null!;
    private FakeUnit vehicle = null!;
    private Node controls = null!;
    private TabBar modes = null!;
    private Label summary = null!;

    /// <summary>In the order of the tabs.</summary>
    private enum Mode
    {
        Start,
        Goal,
        Obstacle,
        /// <summary>
        /// Touch has no case for this tab, so a touch places nothing while it is selected.
        /// </summary>
        Orders,
    }

    private static BattleCore Core => BattleCore.Instance;

    public static PathfinderPanel Build()
    {
        var panel = new PathfinderPanel();
        var bar = Kit.Row(
            Kit.Tabs(null, DevTexts.Start, DevTexts.Goal, DevTexts.Obstacle, DevTexts.Orders).Into(out panel.modes),
            DevKit.Tool(DevTexts.BuildPath, panel.BuildPath, ButtonStyle.Primary).Width(300).Named("BuildButton"),
            DevKit.Tool(DevTexts.SearchOnce, () => panel.test.TestPathfinderTime()).Width(248).Named("TimeButton"),
            DevKit.Tool(DevTexts.Neighbours, () => panel.test.TestGettingNeighbors()).Width(248).Named("NeighboursButton"),
            DevKit.Tool(DevTexts.Leave, RehearsalExit.Leave, ButtonStyle.Bad).Width(176).Named("ExitButton"));

        // Beside the hand, as a second row at the top would cover open cells.
        var options = Kit.Column(
            Option(DevTexts.AsVehicle, Kit.Switch(on => panel.test.Walker = on ? panel.vehicle : null).Named("VehicleSwitch")),
            Option(DevTexts.Occupation, Kit.Switch(on => panel.test.ShowOccupationIndicators = on).Named("OccupationSwitch")),
            Kit.Label("", Theme.CaptionSize).Tinted(Theme.Gold).GrowWidth().Hidden().Into(out panel.summary));
        return Kit.Canvas(
            DevKit.PanelOrder,
            Kit.Box(
                bar.OverField().Along(Anchor.Top, Theme.Gap, Theme.Gap),
                options.Gap(4).OverField().Width(OptionsWidth).At(Anchor.BottomLeft, Theme.Gap, Theme.Gap)).Fill().Hidden().Into(out panel.controls)).As(panel);

        static Component Option(string caption, Component toggle) => Kit.Row(toggle, Kit.Label(caption).Aligned(Anchor.Left).GrowWidth()).GrowWidth();
    }

    protected override void WhenCreated() => ManagerUtility.EventManager.Battle.OnBattleStart += BattleStart;

    private void BattleStart()
    {
        Core.StopClock();
        Core.PanelTop.SetPanelVisible(false);
        test = Core.InstantiatePathfinderTest();
        test.InitRaycasterOnCamera();
        // Runs on the test, and waits there for the pathfinder before it makes the indicators.
        test.StartRoutine(test.InitIndicators());
        vehicle = FakeUnit.Build().Spawn(Core.Node);
        vehicle.Init(0, Core.PlayerFraction, 0, 0, 0);
        // The switch hands this unit to the test as its Walker, so it must count as a heavy
        // vehicle. First throws if the data holds no squad of that type.
        vehicle.Init(DataUtility.Storage.Squads.Values.First(IsHeavy).sid, PathfinderUnitType.HeavyVehicle);
        GameCamera.Required.OnTouch += Touch;
        controls.SetActive(true);

        static bool IsHeavy(DataSquad squad) => squad.PathfinderType == PathfinderUnitType.HeavyVehicle;
    }

    /// <summary>
    /// A negative cell means that the point is off the map, and such a touch is dropped before the
    /// tab is looked at.
    /// </summary>
    private void Touch(RayHit hit)
    {
        // A click that takes an obstacle away must not put it back.
        if (Core.Pathfinder.GlobalToMapPosition(hit.Point) < 0 || UiPointer.Hovered?.Get<ObstacleTest>() is not null)
        {
            return;
        }

        // The cast holds only while Mode and the tabs share one order: the third tab gives 2,
        // which is Obstacle.
        switch ((Mode)modes.Selected)
        {
            case Mode.Start:
                test.PlaceStartPoint(hit);
                break;
            case Mode.Goal:
                test.PlaceFinalPoint(hit);
                break;
            case Mode.Obstacle:
                test.PlaceObstacle(hit);
                break;
        }
    }

    private void BuildPath()
    {
        test.BuildPath();
        // The count is read after the test has replaced its points, so it belongs to the new path.
        // A search that yields no positions shows 0.
        summary.Text = TextTranslate.Format(DevTexts.Steps, test.startPoint, test.finalPoint, test.PathPoints.Count);
        summary.SetActive(true);
    }
}
