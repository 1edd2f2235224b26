/*
 * Opens real windows on a virtual display in the test's own process and checks input, shadows and
 * drawing. Some tests use Play, which runs the frame loop on the test's thread while a second
 * thread works the mouse and keys; others step or present frames themselves and read pixels from a
 * screenshot. The display is made before the window, because it sets the variables by which SDL
 * finds it. Await polls for whatever arrives with a delay.
 */
using GaleFront.Game.Battle.Map;

namespace GaleFront.Desktop.Tests;

// One class, so that they take turns: a process has only one connection to a display.
public sealed partial class WindowTests
{
    private static readonly WindowSize Size = new(640, 360);
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    [Fact]
    public Task Click_of_two_milliseconds_taps_a_button_and_the_window_shows_it() => Isolated.Run(() =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.Open(Size);
        // A frame lasts about 100 milliseconds, so press and release normally fall between the
        // same two frames, and the tap must still count.
        App.TargetFrameRate = 10;
        var taps = 0;
        var lamp = Kit.Image(Color.Red).Size(600, 300).At(Anchor.BottomRight);
        Kit.Canvas(0, lamp, Kit.Button("Tap", ButtonStyle.Primary, () => (taps, lamp.Color) = (taps + 1, Color.Green)).Size(600, 300).At(Anchor.TopLeft)).Spawn();

        Play(window, () =>
        {
            Await("the red lamp", () => display.PixelAt(540, 310) == Color.Red);
            // The top right corner holds neither lamp nor button, so the lamp is known to be at
            // the bottom and not mirrored.
            Assert.Equal(Color.Black, display.PixelAt(540, 50));
            display.Do("mousemove --window %1 100 50 mousedown 1 sleep 0.002 mouseup 1");
            Await("the green lamp", () => display.PixelAt(540, 310) == Color.Green);
        });
        // Checked after the loop has ended, so a second tap from the same click would show.
        Assert.Equal(1, taps);
    });

    [Theory]
    [InlineData(false, "pinch Back")]
    [InlineData(true, "pinch Q Back")]
    public Task Wheel_keys_and_resizing_reach_the_game(bool developerKeys, string expected) => Isolated.Run(() =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.Open(Size);
        var seen = new Node().Spawn().Add<InputLog>().Seen;

        Play(window, developerKeys: developerKeys, player: () =>
        {
            display.Do("windowfocus --sync %1 mousemove --window %1 100 50 click 3 click 4 windowsize %1 800 500");
            // Both effects must arrive before the keys are sent, or the order of the log would
            // depend on timing. The right click leaves no "press" in the expected text.
            Await("the pinch and the new size", () => seen.Contains("pinch") && Screen.Size == new Vector2(800, 500));
            // Escape reaches the game as Key.Back. It is sent last, so once it is seen, Q would
            // have been logged too.
            display.Do("key --window 0 q Escape");
            Await("the back key", () => seen.Contains("Back"));
        });
        Assert.Equal(expected, string.Join(' ', seen));
    });

    [Fact]
    public Task A_card_dragged_by_the_mouse_onto_each_spot_of_each_map_lands_on_it() => TestGame.Run(game =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.Open(new WindowSize(1280, 720));
        var events = new WindowEvents(window, developerKeys: false);
        TestBattles.MountEverything();
        foreach (var map in TestBattles.RankedMaps())
        {
            var battle = game.Deal(game.LoadBattle(MapLayout.Read(map)), Sid.Riflemen, Sid.Stormtroopers, Sid.Rocketmen, Sid.Buggy);
            // Each spot gets a squad of another kind, so the unit found afterwards can only come
            // from this card. Zip stops at the shorter list, here at three spots at most.
            foreach (var (spot, sid) in battle.Spots.spots.Zip([Sid.Riflemen, Sid.Stormtroopers, Sid.Rocketmen]))
            {
                var cell = spot.SpotPosition[0];
                battle.PlayerHand!.SetEnergy(10);
                game.Pass(1);
                Mouse(game.PointOf(battle.Card(sid).Node), "mousedown 1", held: true);
                Mouse(battle.PointOf(cell), "", held: true);
                Mouse(battle.PointOf(cell), "mouseup 1", held: false);
                game.Pass(0.5f);
                var squad = Assert.Single(battle.Units.GetUnits(battle.PlayerFraction, withBase: false), unit => unit.Info.SquadSid == sid);
                // The map stands on both sides so that a failure names it.
                Assert.Equal((map, cell), (map, squad.Move.FinalCell));
            }
        }

        void Mouse(Vector2 point, string then, bool held)
        {
            // The game counts Y from the bottom and the command from the top: at a height of 720,
            // Y 100 becomes 620.
            display.Do($"mousemove --window %1 {point.X:0} {Screen.Height - point.Y:0} {then}".TrimEnd());
            // No frame loop runs here, so the condition itself pumps the events and steps the game
            // when some are queued. The position may differ a little, as the command rounds to
            // whole pixels.
            Await("the mouse", () =>
            {
                events.Pump();
                if (Input.HasQueuedEvents)
                {
                    game.Step();
                }

                return Input.PointerHeld == held && Vector2.Distance(Input.PointerPosition, point) < 2;
            });
            game.Step(5);
        }
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task Shadow_follows_its_caster(bool isScenery) => Isolated.Run(() =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.OpenHidden(Size, Quality.Fast);
        var camera = new Node { LocalPosition = new(0, 20, 0), LocalEulerAngles = new(90, 0, 0) }.Spawn().Add(new Camera { FieldOfView = 30 });
        new Node { LocalScale = new(100) }.Spawn().Add(new MeshRenderer { Mesh = Mesh.Ground, CastShadows = false });
        // These two lie outside the camera's view. They span the scenery from -20 to 20, so moving
        // the slab between them does not change its bounds.
        foreach (var corner in new[] { new Vector3(-20, 0, -20), new Vector3(20, 0, 20) })
        {
            Slab(corner, isScenery: true);
        }

        var slab = Slab(Vector3.Zero, isScenery);
        var sun = Lighting.Daylight.SunDirection;
        // The slab hangs 2 above the ground, and the sun's Y is negative. Following the light
        // until it has dropped by 2 gives the shadow's place: a direction of (0.5, -0.5, 0) is
        // taken 4 times and shifts it by 2 along X.
        var here = sun * (2 / -sun.Y);
        var there = here + new Vector3(-4, 0, 2);

        Assert.Equal((true, false), (IsShaded(here), IsShaded(there)));
        // Sunlight is parallel, so moving the slab by the distance between the points moves its
        // shadow by the same.
        slab.Position += there - here;
        Assert.Equal((false, true), (IsShaded(here), IsShaded(there)));
        window.Device.Finish();

        // Both points carry a Y of -2 from the calculation above, so they are put back on the
        // ground first.
        bool IsShaded(Vector3 point) => PixelOf(Graphics.Screenshot(), camera.WorldToViewportPoint(point with { Y = 0 }).XY()).R < 0.7f;

        static Node Slab(Vector3 place, bool isScenery)
        {
            var node = Models.Parse("slab", "box 1 0.1 1 at 0 2 0").Build().Spawn();
            (node.Position, node.Require<MeshRenderer>().IsScenery) = (place, isScenery);
            return node;
        }
    });

    [Fact]
    public Task Picture_of_a_model_is_taken_once_when_first_shown_and_stands_upright() => Isolated.Run(() =>
    {
        var builds = 0;
        var picture = new ModelPicture("flag", new Vector2(64), Flag) { Dress = _ => builds++ };
        Kit.Canvas(0, Kit.Image(Color.White).Fill().Set(image => image.Sprite = picture)).Spawn();
        Frames.Step();
        Graphics.Screenshot();
        // Without a window, neither the step nor the screenshot has built the model.
        Assert.Equal(0, builds);

        using var display = new TestDisplay();
        using var window = GameWindow.OpenHidden(Size, Quality.Fast);
        Frames.Step();
        Graphics.Screenshot();
        var frame = Graphics.Screenshot();
        // The flag is red above and blue below, and viewport Y counts upwards, so red at 0.7 means
        // upright. The count is still one after two screenshots.
        Assert.Equal((1, Color.Red, Color.Blue), (builds, PixelOf(frame, new(0.5f, 0.7f)), PixelOf(frame, new(0.5f, 0.3f))));
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task Window_does_not_wait_for_slow_pictures_and_a_capture_does(bool captured) => Isolated.Run(() =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.OpenHidden(Size, Quality.Fast);
        using var mayRead = new ManualResetEventSlim();
        // Holds up the building of the model until the test allows it, and gives up after the
        // patience so that a failed test does not hang.
        var flag = new ModelPicture("flag", new Vector2(600), () => mayRead.Wait(Patience) ? Flag() : throw new TimeoutException());

        // Stripes of one pixel, which a draft blurs.
        var stripes = string.Concat(Enumerable.Range(0, 320).Select(i => $"<rect x='{2 * i}' width='1' height='360' fill='#fff'/>"));
        var backdrop = SvgSprite.Read("stripes", $"<svg xmlns='http://www.w3.org/2000/svg' width='640' height='360'>{stripes}</svg>");
        Kit.Canvas(
            0,
            Kit.Image(Color.White).Fill().Set(image => image.Sprite = backdrop),
            Kit.Image(Color.White).Size(600, 600).At(Anchor.Center).Set(image => image.Sprite = flag)).Spawn();
        Frames.Step();

        window.Present();
        // Present has returned while the flag is still held up, which shows that it did not wait.
        Assert.False(Graphics.LastFrameWasWhole);
        mayRead.Set();
        // In the captured case the screenshot follows at once and has to wait for the finished
        // pictures itself.
        if (!captured)
        {
            Await("a whole frame", () =>
            {
                window.Present();
                return Graphics.LastFrameWasWhole;
            });
        }

        var frame = Graphics.Screenshot();
        // White stripes stand on even columns, so column 10 is white and 11 black; a blurred draft
        // would mix them. The added half aims at the middle of the pixel.
        Assert.Equal((Color.White, Color.Black), (PixelOf(frame, new(10.5f / 640, 0.5f)), PixelOf(frame, new(11.5f / 640, 0.5f))));
        Assert.Equal(Color.Red, PixelOf(frame, new(0.5f, 0.6f)));
    });

    [Fact]
    public Task World_is_left_out_only_where_the_interface_hides_it() => Isolated.Run(() =>
    {
        using var display = new TestDisplay();
        using var window = GameWindow.OpenHidden(Size, Quality.High);
        var camera = new Node { LocalPosition = new(0, 20, 0), LocalEulerAngles = new(90, 0, 0) }.Spawn().Add(new Camera { BackgroundColor = Color.Red });
        new Node { LocalScale = new(100) }.Spawn().Add(new MeshRenderer { Mesh = Mesh.Ground, CastShadows = false });
        Kit.Canvas(
            0,
            Kit.Image("ui_panel").Size(500, 300).At(Anchor.BottomLeft, 21, 34),
            Kit.Image("hud_tray").Size(1100, 256).At(Anchor.Top),
            Kit.Image("ui_panel").Size(400, 300).At(Anchor.Center).Set(turned => turned.Node.LocalEulerAngles = new(0, 0, 30)),
            Kit.Box(Kit.Image("ui_panel").Size(800, 600)).Size(300, 300).At(Anchor.Right).With(new ClipMask()),
            Kit.Box(Kit.Image("ui_panel").Fill()).Size(400, 280).At(Anchor.Bottom).With(new FadeGroup { Alpha = 0.9f }),
            Kit.Image("ui_frame").Size(400, 400).At(Anchor.Left)).Spawn();
        Frames.Step();

        // The background shows wherever the ground was left out and nothing hides the gap.
        var overRed = Graphics.Screenshot();
        camera.BackgroundColor = Color.Blue;
        Assert.Equal(overRed.Pixels, Graphics.Screenshot().Pixels);
        // Equal pictures would also result if the ground were drawn everywhere, so this makes sure
        // that some images did count as covers.
        Assert.Equal(3, Canvas.DrawAll()[0].Covers.Length);
        window.Device.Finish();
    });

    private static Model Flag() => Models.Parse("flag", "node Flag unlit\n  box 1 1 0.1 #FF0000 at 0 0.5 0\n  box 1 1 0.1 #0000FF at 0 -0.5 0");

    /// <summary>
    /// Viewport Y counts from the bottom, rows from the top, with four bytes to a pixel. In a frame
    /// of 640 by 360, (0.5, 0.75) is row 90, column 320, so byte 231680. Y must be above 0 and X
    /// below 1, or the index leaves the row or the picture.
    /// </summary>
    private static Color PixelOf(Texture frame, Vector2 viewport)
    {
        var at = ((int)((1 - viewport.Y) * frame.Height) * frame.Width + (int)(viewport.X * frame.Width)) * 4;
        return Color.FromBytes(frame.Pixels![at], frame.Pixels[at + 1], frame.Pixels[at + 2]);
    }

    /// <summary>Runs the real frame loop for as long as the player, on another thread, plays.</summary>
    private static void Play(GameWindow window, Action player, bool developerKeys = false)
    {
        var playing = Task.Run(player);
        // Runs after a failed player as well; otherwise the loop below would go on for ever.
        playing.ContinueWith(_ => App.Quit());
        new FrameLoop(window, developerKeys: developerKeys).Run();
        // Rethrows the player's own exception, so a failed assertion on the other thread fails the
        // test.
        playing.GetAwaiter().GetResult();
    }

    /// <summary>
    /// The condition is called again and again, so it may also do the work that brings the awaited
    /// state about, such as stepping the game.
    /// </summary>
    private static void Await(string what, Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, Patience), $"Waited in vain for {what}.");

    private sealed class InputLog : Component
    {
        /// <summary>
        /// The frame loop's thread adds while the player's thread reads, which a plain list would
        /// not withstand.
        /// </summary>
        public System.Collections.Concurrent.ConcurrentQueue<string> Seen { get; } = [];

        protected override void Update()
        {
            if (Input.PointerPressed)
            {
                Seen.Enqueue("press");
            }

            // Matches exactly two touches of which the second moves right, the form in which a
            // turn of the wheel arrives.
            if (Input.Touches is [_, { Phase: TouchPhase.Moved, Delta.X: > 0 }])
            {
                Seen.Enqueue("pinch");
            }

            // Q comes first, so the log keeps the order of typing even when both keys fall into
            // one frame.
            foreach (var key in new[] { Key.Q, Key.Back }.Where(Input.KeyPressed))
            {
                Seen.Enqueue($"{key}");
            }
        }
    }
}
