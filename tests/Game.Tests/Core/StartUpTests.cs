/*
 * Follows the launch from the first frame to the menu and breaks it at chosen points: no server,
 * lost replies, spoiled downloads, wrong versions, missing tables and failing billing. Most tests
 * start from `BeforeFirstFrame`, put a `FaultyProxy` or another obstacle in place, and then call
 * `WaitForMenu`, which runs the launch to its end. The proxy spoils or rewrites replies and
 * records forms and downloads for later checks. `WithEmptyBundle` and `BundlesWithEmpty` prepare
 * bundles that are valid but hold nothing. The remaining tests cover downloads made once the menu
 * is up.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Services.Billing;
using GaleFront.Game.Tutorial;
using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Tests.Core;

public sealed class StartUpTests
{
    /// <summary>
    /// Hands the game over before the launch has run, so a test can still change the server, the
    /// version or the billing that the launch will meet.
    /// </summary>
    private static readonly TestGameOptions BeforeFirstFrame = new() { WaitForMenu = false };

    [Fact]
    public Task Launch_reaches_the_menu_with_the_next_league_downloaded_and_a_second_one_takes_it_from_the_cache() => TestGame.Run(
        game =>
        {
            Assert.True(ManagerUtility.User.UserStateReceived);
            Assert.Equal("en", Lang.currentLanguage);
            // The first league's map is there while the second league's is not: a launch fetches
            // no more than the league ahead.
            Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
            Assert.False(Scenes.CanLoad("Map_Forest_Lakes"));
            Assert.NotEqual(0ul, ManagerUtility.Bundles.bytesToLoad);
            game.Notes["player"] = ManagerUtility.User.UserInfoData.uID!;
        },
        game =>
        {
            Assert.Equal(game.Notes["player"], ManagerUtility.User.UserInfoData.uID);
            Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
            // Nothing was left to load, yet the map is available, so it came from the cache of the
            // first launch.
            Assert.Equal((0ul, 0ul), (ManagerUtility.Bundles.bytesToLoad, ManagerUtility.Bundles.bytesLoaded));
        });

    [Fact]
    public Task Without_a_server_the_player_is_told_and_the_launch_goes_on_once_it_is_back() => TestGame.Run(BeforeFirstFrame, game =>
    {
        game.StopServer();
        game.Step();
        Assert.Equal("Internet connection lost", SystemMessage.Instance.Text);
        // The notice is gone after 4 seconds and back after 5.5, because the failed request is
        // repeated in between. The waits are tied to that pause.
        game.Pass(4);
        Assert.Empty(SystemMessage.Instance.Text);
        game.Pass(1.5f);
        Assert.NotEmpty(SystemMessage.Instance.Text);

        game.StartServer();
        game.WaitForMenu();
    });

    /// <summary>
    /// The two stages are recognised by state: the game data has been parsed, or a bundle download
    /// is running.
    /// </summary>
    [Theory]
    [InlineData("the sign-in")]
    [InlineData("the bundles")]
    public Task Launch_survives_losing_the_server_just_before(string stage) => TestGame.Run(BeforeFirstFrame, game =>
    {
        game.WaitUntil(stage, () => stage == "the sign-in" ? DataUtility.Instance.GameData != null : ManagerUtility.Bundles is { downloadingBundles: true });
        game.Tolerate("Can't convert to JsonData");
        game.StopServer();
        // Eight seconds leave room for repeated attempts, and none of them may carry the launch
        // past the pregame scene.
        game.Pass(8);
        Assert.Equal(LoadedSceneType.Pregame, ManagerUtility.loadedScene);

        game.StartServer();
        game.WaitForMenu();
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
    });

    [Fact]
    public Task A_sign_in_or_a_state_whose_reply_is_lost_is_asked_for_again() => TestGame.Run(BeforeFirstFrame, game =>
    {
        var replies = 0;
        // The first and third replies are replaced by a page that is not JSON. Sign-in is
        // therefore sent twice and then the state twice, which gives the true, true, false, false
        // below.
        using var proxy = new FaultyProxy(game) { Rewrite = reply => ++replies is 1 or 3 ? "<h1>Bad Gateway</h1>" : reply };
        game.Tolerate("Can't convert to JsonData");
        game.WaitForMenu();

        Assert.Equal([true, true, false, false], proxy.Forms.Take(4).Select(form => form.Contains("auth")));
    });

    [Fact]
    public Task Failed_empty_and_tampered_downloads_are_repeated_after_their_waits() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // A well-formed bundle, but not the one the manifest describes. It must be refused by
        // comparison with the manifest, since unpacking it would succeed.
        var forged = new AssetBundle().AddFile("maps/Map_Forged.json", []).Pack();
        using var proxy = new FaultyProxy(game)
            .Spoil("en.csv", _ => null).Spoil("en.csv", _ => null).Spoil("game.json", _ => []).Spoil("Release", _ => [1, 2, 3]).Spoil("league1maps", _ => forged);
        game.WaitForMenu();

        Assert.Equal(
            ["en.csv", "en.csv", "en.csv", "ru.csv", "game.json", "game.json", "Release", "Release", "versioncontrol"],
            proxy.Downloads.Take(9).Select(download => download.File));
        // Locales and game data are retried after 5 seconds, bundles after 3. The 0.2 on top
        // allows for the frames in which the retry is noticed.
        foreach (var (file, wait) in new[] { ("en.csv", 5), ("game.json", 5), ("Release", 3), ("league1maps", 3) })
        {
            var tries = proxy.Downloads.FindAll(download => download.File == file);
            Assert.InRange(tries[1].Time - tries[0].Time, wait, wait + 0.2f);
        }

        // The retry must ask with another query, so that a cache keyed by the whole address cannot
        // answer with the spoiled file.
        Assert.Equal(2, proxy.Downloads.Where(download => download.File == "game.json").DistinctBy(download => download.Query).Count());
        Assert.Contains("Trying to repeat load locales. Attempt: 2", game.LogLines);
        Assert.False(Content.Exists("maps/Map_Forged.json"));
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
    });

    [Fact]
    public Task Bundles_of_another_version_halt_the_launch_with_a_way_out() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // A trailing space is enough to make the game's version differ from the one packed into
        // the bundles.
        App.Version += " ";
        game.WaitUntil("the notice", () => SystemMessage.Instance?.Text == "Old asset bundles!");
        game.Pass(2);
        Assert.Equal(LoadedSceneType.Pregame, ManagerUtility.loadedScene);

        game.Tap("ActionButton");
        Assert.True(App.QuitRequested);
    });

    [Fact]
    public Task A_bundle_without_its_version_record_counts_as_another_version() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // The bundle arrives intact and matches its manifest, so the missing record is the sole
        // reason for the notice.
        using var proxy = WithEmptyBundle(game, AssetBundlesVersionControl.BundleName);
        game.WaitUntil("the notice", () => SystemMessage.Instance?.Text == "Old asset bundles!");
    });

    [Theory]
    [InlineData("chestsasset", "No chest table")]
    [InlineData("leagues/league1asset", "No asset for league 1!")]
    public Task A_bundle_without_its_table_is_logged_and_passed_over(string bundle, string complaint) => TestGame.Run(BeforeFirstFrame, game =>
    {
        using var proxy = WithEmptyBundle(game, bundle);
        // Has to be announced before the launch runs, because the complaint is logged on the way
        // to the menu.
        game.Tolerate(complaint);
        game.WaitForMenu();
        Assert.Contains(game.LogLines, line => line.Contains(complaint));
    });

    [Fact]
    public Task A_manifest_that_the_server_has_since_replaced_is_fetched_again() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // This manifest describes `league1maps` as empty, so the real bundle does not match it. It
        // is served once; the launch gets through by asking for the manifest again and receiving
        // the current one.
        var stale = BundleManifest.Describe(BundlesWithEmpty("maps/league1maps")).Pack();
        using var proxy = new FaultyProxy(game).Spoil(BundleManifest.BundleName, _ => stale);
        game.WaitForMenu();
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
    });

    [Fact]
    public Task The_tutorial_starts_on_what_is_built_in_and_fetches_the_rest_at_its_second_step() => TestGame.Run(BeforeFirstFrame, game =>
    {
        var tutorial = TestTutorial.Idle();
        // Makes the server's player a beginner: `"finished":1,"step":7` arrives as
        // `"finished":0,"step":0`.
        using var proxy = new FaultyProxy(game) { Rewrite = reply => Regex.Replace(reply, "\"finished\":1,\"step\":\\d+", "\"finished\":0,\"step\":0") };
        game.WaitForMenu();
        // The version record is the last thing fetched, so no league or chest bundle was
        // requested, though the chest preview is already known.
        Assert.Equal("versioncontrol", proxy.Downloads[^1].File);
        Assert.Contains("recruit_chest_preview", ManagerUtility.Bundles.Chests.Keys);

        tutorial.JumpTo((int)TutorialStep.FirstCardUpgrade);
        game.WaitUntil("the bundles", () => ManagerUtility.Bundles is { finishedLoading: true, HighestLoadedLeague: 1 });
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
    });

    [Fact]
    public Task The_menu_loads_when_billing_does_not_come_up() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // Added before the launch, so that the game meets a billing service that reports failure
        // as soon as it is initialised.
        Scenes.Persistent.Add(new IAPManager { Billing = new BrokenBilling() });
        game.WaitForMenu();
        Assert.False(ManagerUtility.IAP_Manager.Initialized);
    });

    [Fact]
    public Task Bundles_shipped_with_the_game_are_read_from_its_own_folder() => TestGame.Run(BeforeFirstFrame with { Settings = [("BundleSource", "Local")] }, game =>
    {
        // The bundles have to be in place beside the program before the launch looks for them.
        new BundlePacker(Content.Root, App.Version).WriteTo(Path.Combine(AppContext.BaseDirectory, "Release", "Android"));
        game.WaitForMenu();
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
        // No folder for downloaded bundles may appear in the player's data.
        Assert.False(Directory.Exists(Path.Combine(game.DataFolder, "bundles")));
    });

    [Fact]
    public Task A_new_league_brings_its_bundles_and_the_old_ones_stay() => TestGame.Run(game =>
    {
        var bundles = ManagerUtility.Bundles;
        var (events, units) = (new List<string>(), bundles.Units.Count);
        bundles.OnStartBundlesLoading += () => events.Add("start");
        // Notes whether the run had anything to load, or `missized` if the loaded bytes do not add
        // up to the announced ones.
        bundles.OnBundlesLoaded += () => events.Add(bundles.bytesLoaded == bundles.bytesToLoad ? $"end {bundles.bytesToLoad > 0}" : "missized");
        // A rating of 310 lifts the player into the next league, which starts the download.
        game.SetRating(310);

        // A run that is asked for in the middle of another follows it, and finds nothing left to fetch.
        game.WaitUntil("the download", () => bundles.downloadingBundles);
        bundles.OfferToLoadInsufficientBundles();
        game.WaitUntil("both runs", () => events.Count == 4);

        Assert.Equal(["start", "end True", "start", "end False"], events);
        Assert.True(Scenes.CanLoad("Map_Forest_Lakes") && Scenes.CanLoad("Map_Desert_Oasis"));
        Assert.True(bundles.Units.Count > units);

        game.Pass(3);
        // The new content does not reload the menu by itself; the flag stays up until the player
        // presses the button.
        Assert.True(bundles.needToReload);
        game.Tap("FinishLoadingButton");
        // The old menu must be seen to go first, or the wait that follows could be satisfied by
        // it.
        game.WaitUntil("the menu to go", () => !ManagerUtility.MenuLoaded);
        game.WaitForMenu();
        Assert.False(bundles.needToReload);
    });

    [Fact]
    public Task A_map_whose_bundle_is_missing_does_not_start_a_battle() => TestGame.Run(game =>
    {
        ManagerUtility.LevelLoader.BattleLevelLoad(new LoadingInfo { battleMapSid = 806 });
        ErrorWatch.Expect("Scene 806 can not be loaded");
        game.Step(2);
        // The request is dropped with an error: no battle comes into being and the menu remains
        // loaded.
        Assert.Null(BattleCore.battleInfo);
        Assert.True(ManagerUtility.MenuLoaded);
    });

    [Fact]
    public Task A_remote_picture_is_asked_for_once_in_each_format() => TestGame.Run(BeforeFirstFrame, game =>
    {
        // An unusual size, 3 by 2, which later tells the downloaded picture from the placeholder.
        using var bitmap = new SkiaSharp.SKBitmap(3, 2);
        using var png = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        using var proxy = new FaultyProxy(game).Spoil("tank.png", _ => png.ToArray());
        game.WaitForMenu();
        // Forgets the downloads of the launch, so that the list holds picture requests alone.
        proxy.Downloads.Clear();
        // Asks on twenty frames in a row. A miss has to be remembered, or each frame would send
        // new requests.
        for (var frame = 0; frame < 20; frame++)
        {
            Assert.Same(ManagerUtility.Sprite.ErrorSprite, ManagerUtility.Sprite.GetDownloadedSprite("nothing"));
            game.Step();
        }

        Assert.Equal(["nothing.jpg", "nothing.png"], proxy.Downloads.Select(download => download.File));

        ManagerUtility.Sprite.GetDownloadedSprite("tank");
        game.WaitUntil("the picture", () => ManagerUtility.Sprite.GetDownloadedSprite("tank").Size == new Vector2(3, 2));
        var list = ManagerUtility.Sprite.DownloadedTextures;
        var packing = list.StartRoutine(list.PackToAtlas());
        game.WaitUntil("the atlas", () => packing.IsDone);
        // After packing, the same lookup returns a sprite cut from the shared atlas.
        Assert.Same(list.Atlas, ManagerUtility.Sprite.GetDownloadedSprite("tank").Texture);
    });

    /// <summary>
    /// Packs each bundle that the real manifest names and swaps the chosen one for an empty pack.
    /// Names are full, such as `maps/league1maps`.
    /// </summary>
    private static Dictionary<string, byte[]> BundlesWithEmpty(string emptied)
    {
        var packer = new BundlePacker(Content.Root, App.Version);
        return BundleManifest.Read(AssetBundle.Unpack(packer.Find(BundleManifest.BundleName)!)).Names
            .ToDictionary(name => name, name => name == emptied ? new AssetBundle().Pack() : packer.Find(name)!);
    }

    /// <summary>Serves the bundle without any content, and a manifest that vouches for that.</summary>
    private static FaultyProxy WithEmptyBundle(TestGame game, string emptied)
    {
        var bundles = BundlesWithEmpty(emptied);
        // The manifest is computed from the altered set, so the empty bundle passes the check
        // against it. Downloads are matched by bare file name, hence the folder is cut off.
        return new FaultyProxy(game)
            .Spoil(BundleManifest.BundleName, _ => BundleManifest.Describe(bundles).Pack())
            .Spoil(Path.GetFileName(emptied), _ => bundles[emptied]);
    }

    private sealed class BrokenBilling : IBillingService
    {
        public BillingStore Store => BillingStore.Google;

        public void Initialize(IBillingListener listener, IReadOnlyList<ProductListing> listings) => listener.OnInitializeFailed(default);

        /// <summary>
        /// The menu has to load without buying anything, so a purchase is treated as an error.
        /// </summary>
        public void Purchase(Product product) => throw new InvalidOperationException("There is no store.");

        public void RestoreTransactions(Action<bool> done) => done(false);
    }
}
