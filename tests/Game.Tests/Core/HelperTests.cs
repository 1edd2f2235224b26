/*
 * Tries helpers from the game's core: grey pictures, sprites out of bundles, the loading bar, the
 * camera on wide screens, shuffling, vector and colour tools, and emptying lists. Plain functions
 * are called directly. The others run isolated, or in a whole test game where they need its canvas
 * or its scene loading.
 */
using GaleFront.Game.Core.Extensions;
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Core.Startup;
using GaleFront.Game.UI.Shell.Loading;
using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Tests.Core;

public sealed class HelperTests
{
    [Fact]
    public void Grey_saturates_at_the_pixels_own_alpha()
    {
        var grey = GreyscaleConverter.ConvertTextureToGreyscaleSprite(new Texture(2, 1, [0, 100, 0, 255, 128, 128, 128, 128]));
        // The first pixel has only green, and 100 of it gives 72 in each channel. The second is
        // already as bright as its alpha of 128 and must not come out any brighter.
        Assert.Equal([72, 72, 72, 255, 128, 128, 128, 128], grey.Texture.Pixels);
    }

    [Fact]
    public Task A_picture_is_shown_straight_from_a_bundle_that_is_not_mounted() => TestGame.Run(game =>
    {
        var bundle = new AssetBundle().AddFile("art/flag.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20" viewBox="0 0 30 20"/>"""u8.ToArray());
        var image = Kit.Image("ui_white").Spawn(ManagerUtility.WindowManager.CanvasRectTransform);

        // The file is found by its bare name, without folder or extension.
        image.GetSpriteFromBundleAsync(bundle, "flag");
        game.WaitUntil("the flag", () => image.Sprite?.Size == new Vector2(30, 20));
        image.GetSpriteFromBundle(bundle, "nothing");
        // A name that is not in the bundle replaces the flag with the transparent sprite, so no
        // old picture lingers.
        Assert.Same(ManagerUtility.Sprite.transparentSprite, image.Sprite);
    });

    [Fact]
    public Task A_loading_bar_outlives_the_load_that_it_shows_by_a_second() => TestGame.Run(game =>
    {
        var loader = Scenes.Active.Add(LoaderWait.Build());
        var bar = loader.Node.GetAllInChildren<ProgressBarDefault>().Single();
        loader.SetProgressWithLabel(10, 5, "Half");
        // Five out of ten fills 0.45 of the bar, not 0.5.
        Assert.Equal(0.45f, bar.Value, precision: 3);

        loader.StartShowProgress(Scenes.Load(SceneNames.NoInternet));
        // The load is over by now and the bar full, but the loader stays; 0.3 s later, at 1.2 s in
        // all, it is gone.
        game.Pass(0.9f);
        Assert.Equal((true, 1), (loader.IsAlive(), bar.Value));
        game.Pass(0.3f);
        Assert.False(loader.IsAlive());
    });

    [Theory]
    [InlineData(1024, false)]
    [InlineData(1366, true)]
    public Task Only_a_screen_wider_than_four_to_three_narrows_the_camera(int width, bool narrowed) => Isolated.Run(() =>
    {
        ManagerUtility.WindowManager = new WindowManager();
        Screen.Resize(width, 768);
        var camera = Scenes.Persistent.Add(new Camera { FieldOfView = 60 });
        camera.Node.Add<CameraCorrector>();
        Assert.Equal(narrowed, camera.FieldOfView < 60);
    });

    [Fact]
    public Task A_shuffle_can_give_every_order_and_loses_nothing() => Isolated.Run(() =>
    {
        // A fixed seed makes the hundred deals the same on every run.
        Rng.Seed(1);
        var orders = new SortedSet<string>();
        for (var deal = 0; deal < 100; deal++)
        {
            char[] cards = ['a', 'b', 'c'];
            IListExtensions.Shuffle(cards);
            orders.Add(new string(cards));
        }

        // The set drops repeats and sorts, so it must equal the six orders of three cards; a lost
        // or doubled card would add a string that is not among them.
        Assert.Equal(["abc", "acb", "bac", "bca", "cab", "cba"], orders);
    });

    [Fact]
    public void Points_average_to_their_centre_and_a_number_reads_as_red_green_and_blue()
    {
        Assert.Equal(new Vector3(2, 1, 0), MathfTools.AverageVectors([new Vector3(1, 2, 3), new Vector3(3, 0, -3)]));
        // No points at all give zero, not a division by zero.
        Assert.Equal(Vector2.Zero, MathfTools.AverageVectors(Array.Empty<Vector2>()));
        Assert.Equal(Color.FromBytes(255, 128, 1).WithAlpha(0.5f), Color.White.fromHex(0xFF8001, 0.5f));
    }

    [Fact]
    public Task A_list_is_emptied_of_one_kind_of_child_or_of_all_once_the_frame_ends() => Isolated.Run(() =>
    {
        var divider = Kit.Box();
        var list = Kit.Column(Kit.Label("first"), divider, Kit.Label("second")).Spawn().Node;
        list.DestroyAllChildren<Label>();
        // Removal waits for the end of the frame, so code that runs in the same frame still sees
        // the old children.
        Assert.Equal(3, list.Children.Count);
        Frames.Step();
        Assert.Same(divider.Node, Assert.Single(list.Children));

        list.DestroyAllChildren();
        Frames.Step();
        Assert.Empty(list.Children);
    });
}
