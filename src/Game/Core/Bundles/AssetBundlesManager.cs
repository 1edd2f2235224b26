/*
 * Decides when bundles are needed and which, and turns loaded ones into unit, chest and sprite
 * tables. Tutorial steps, a newly reached league or an outside caller end in
 * OfferToLoadInsufficientBundles, which sets runWanted and keeps a single Runs routine going. A
 * pass then goes through OfferLoading: version, list of names, sizes, and LoadAssetBundles, which
 * raises the start and finish events around the work. loadedBundles outlives a pass, so that
 * leagues already mounted are skipped, while finishedLoading and downloadingBundles describe the
 * current pass only.
 */
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Bots;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Core.Bundles;

/// <summary>
/// Brings the downloadable content into the game, and holds the templates that are built in. A run checks the bundles' version, sizes
/// what is missing, then loads and integrates them one by one. A loaded bundle stays mounted, so its maps stay loadable.
/// </summary>
public sealed partial class AssetBundlesManager : Component
{
    private const string ChestsBundle = "chestsasset";
    private const int LastLeagueWithBundles = 2;
    /// <summary>
    /// A float, so that Report keeps fractions: 1572864 bytes are sent as 1.5.
    /// </summary>
    private const float BytesInMegabyte = 1024 * 1024;
    private const float OldBundlesNoticeTime = 10;
    private const string DownloadFinishedText = "flash:1589895671595";

    private readonly List<string> bundlesNamesToDownload = [];
    private readonly HashSet<string> loadedBundles = [];
    /// <summary>
    /// The chest and league 0 templates must be in place before a run, as LoadAssetBundles
    /// integrates them without a null check.
    /// </summary>
    private ChestsAsset chestsAssetTutorial = null!;
    private LeagueAsset league0Asset = null!;
    private BonusDropsAsset bonusDropsAsset = null!;
    private EffectsAsset effectsAsset = null!;
    private Func<Node> globalMapHolderPrefab = null!;
    private Routine? run;
    /// <summary>
    /// Set by a request and cleared in OfferLoading once the version bundle has been tried, before
    /// the names are chosen. A request that comes after that point makes Runs do another pass.
    /// </summary>
    private bool runWanted;
    private bool firstLoad = true;
    private int bundlesStartLoadTime;

    public event Action? OnStartBundlesLoading;

    public event Action? OnBundlesLoaded;

    public event Action<string>? OnVersionRetrieved;

    /// <summary>The version of the bundles on the server; null until it has been asked.</summary>
    public string? RetrievedVersion { get; private set; }

    /// <summary>The templates of units and supports by sid.</summary>
    public Dictionary<int, Func<Node>> Units { get; } = [];

    /// <summary>The chest models by picture name.</summary>
    public Dictionary<string, Func<Node>> Chests { get; } = [];

    public ChestsAsset? ChestsAsset { get; private set; }
    public Func<Node> GlobalMapHolderPrefab { get; private set; } = null!;
    public EffectsAsset EffectsAsset { get; private set; } = null!;
    public BonusDropsAsset BonusDropsAsset { get; private set; } = null!;
    public AIBotsAsset AIBotsAsset => AIBotsAsset.BuiltIn;

    /// <summary>The highest league index whose bundles are in place in this pass; -1 before the first.</summary>
    public int HighestLoadedLeague { get; private set; } = -1;

    public bool finishedLoading { get; private set; }
    public bool downloadingBundles { get; private set; }

    /// <summary>A pass ran under the menu, which was built without what it brought.</summary>
    public bool needToReload { get; private set; }

    public bool firstLeagueLoaded => loadedBundles.Contains(MapsBundle(1));

    private static int? TutorialStep => ManagerUtility.TutorialManager?.CurrentTutorialStep;

    /// <summary>
    /// With the highest reached league at index 0 this is 1, so LeaguesToLoad gives league 1; at
    /// index 1 it gives 1 and 2; at index 5 the 6 is capped to 2. A league that isn't a qualifying
    /// one ends the list early.
    /// </summary>
    private static int NextLeagueIndex => DataUtility.Rating.GetLeagueIndexById(ManagerUtility.User.HighestReachedLeague) + 1;

    /// <summary>A player holds the bundles of their own league and of the next one.</summary>
    private static IEnumerable<int> LeaguesToLoad => Enumerable.Range(1, Math.Min(NextLeagueIndex, LastLeagueWithBundles))
        .TakeWhile(index => DataUtility.Rating.GetLeagueByIndex(index).leagueType == LeagueType.Qualifying_League);

    private static int SecondsSinceLaunch => Maths.RoundToInt(Clock.RealTime);

    /// <summary>Starts a run; one that is asked for during another follows it.</summary>
    public void OfferToLoadInsufficientBundles()
    {
        runWanted = true;
        // True when there is no routine yet or the last one is done. Otherwise the flag alone is
        // enough: the running routine serves the request in this pass or the next.
        if (run is not { IsDone: false })
        {
            run = StartRoutine(Runs());
        }
    }

    /// <summary>Takes a battle's templates straight from the content folder, where nothing has been withheld.</summary>
    public void UseInstalledContent()
    {
        IntegrateUnitsAsset(UnitTemplates.Available());
        (EffectsAsset, BonusDropsAsset) = (effectsAsset, bonusDropsAsset);
    }

    public void LoadCanceled() => ManagerUtility.CloseGame();

    protected override void WhenCreated()
    {
        ManagerUtility.EventManager.OnLeagueReached += NewLeagueReached;
        Scenes.Loaded += SceneLoaded;
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            ManagerUtility.EventManager.OnTutorialStepUpdate += TutorialStepFinished;
        }
    }

    protected override void WhenQuitting()
    {
        // A quit in mid-load is reported with the seconds spent so far; outside a load there is
        // nothing to time.
        if (downloadingBundles)
        {
            Report(AnalyticsEventType.BundlesLoadFinished, "bundleQuitLoadTime");
        }
    }

    private static string MapsBundle(int league) => $"maps/league{league}maps";

    private static string UnitsBundle(int league) => $"leagues/league{league}asset";

    private IEnumerator<Wait> Runs()
    {
        while (runWanted)
        {
            // Cleared for each pass, so TutorialStepFinished ignores steps until this one has
            // finished.
            finishedLoading = downloadingBundles = false;
            yield return Wait.For(OfferLoading());
        }
    }

    private IEnumerator<Wait> OfferLoading()
    {
        var slot = new CoReciever<AssetBundle>();
        yield return Wait.For(LoadBundle(AssetBundlesVersionControl.BundleName, slot));

        // Whoever asked until now is served by this run, as nothing has been chosen yet.
        runWanted = false;
        var version = slot.Data?.LoadAsset<AssetBundlesVersionControl>(AssetBundlesVersionControl.AssetName)?.assetBundlesVersion;
        // Empty when no version could be read, which keeps that case apart from null, not asked
        // yet. The comparison below uses version itself, so a missing version counts as a
        // mismatch.
        RetrievedVersion = version ?? "";
        OnVersionRetrieved?.Invoke(RetrievedVersion);
        if (version != App.Version)
        {
            SystemMessage.Instance.Show("Old asset bundles!", OldBundlesNoticeTime, ManagerUtility.CloseGame, "Close");
            // The pass ends with finishedLoading false and without OnBundlesLoaded, so listeners
            // must not count on that event after OnVersionRetrieved.
            yield break;
        }

        // The order matters: the remote size is summed over the names, and the report of the start
        // sends that size.
        SetBundlesNames();
        yield return Wait.For(GetBundlesInfo());
        ConfirmedLoadingInsufficientBundles();
        yield return Wait.For(LoadAssetBundles(slot));
    }

    private void SetBundlesNames()
    {
        bundlesNamesToDownload.Clear();
        if (TutorialStep is null or (int)Tutorial.TutorialStep.FirstCardUpgrade || ManagerUtility.User.IsTutorialFinished)
        {
            bundlesNamesToDownload.Add(ChestsBundle);
            bundlesNamesToDownload.AddRange(LeaguesToLoad.SelectMany(league => new[] { MapsBundle(league), UnitsBundle(league) }));
        }
    }

    private void ConfirmedLoadingInsufficientBundles()
    {
        Report(AnalyticsEventType.BundlesLoadStarted);
        bundlesStartLoadTime = SecondsSinceLaunch;
        if (Scenes.Active.Name == SceneNames.Menu)
        {
            needToReload = true;
            ManagerUtility.WindowManager.OpenBundlesLoadingInBackground().Init();
        }

        downloadingBundles = true;
    }

    private IEnumerator<Wait> LoadAssetBundles(CoReciever<AssetBundle> slot)
    {
        Log.Info("<color=green>Bundles load started!</color>");
        // Loading the version bundle has already moved the count, so it starts over here. Both
        // resets come before the event, so its handlers see a fresh pass.
        bytesLoaded = 0;
        HighestLoadedLeague = -1;
        OnStartBundlesLoading?.Invoke();
        // Built-in templates go in first and win over a downloaded one of the same name or SID,
        // since TryAdd keeps the entry that is there.
        IntegrateChestsAsset(chestsAssetTutorial);
        IntegrateUnitsAsset(league0Asset.unitsAsset);

        // The first steps of the tutorial run on what is built in.
        if (TutorialStep is not < (int)Tutorial.TutorialStep.FirstCardUpgrade || ManagerUtility.User.IsTutorialFinished)
        {
            // A null step passes the test above, because a relational pattern doesn't match null.
            yield return Wait.For(LoadChests(slot));
            yield return Wait.For(LoadAtlases(slot));
            foreach (var league in LeaguesToLoad)
            {
                yield return Wait.For(LoadLeague(league, slot));
            }
        }

        (GlobalMapHolderPrefab, EffectsAsset, BonusDropsAsset) = (globalMapHolderPrefab, effectsAsset, bonusDropsAsset);
        Report(AnalyticsEventType.BundlesLoadFinished, "bundleLoadTime");
        LoadFinished();
        // The first pass ends without a notice, and so does a later one for which nothing was
        // sized.
        if (bytesToLoad != 0 && !firstLoad)
        {
            SystemMessage.Instance.LogMessage(TextTranslate.GetTextByPath(DownloadFinishedText), forceShow: true);
        }

        firstLoad = false;
    }

    private IEnumerator<Wait> LoadChests(CoReciever<AssetBundle> slot)
    {
        yield return Wait.For(LoadBundle(ChestsBundle, slot));
        // A bundle that failed to load leaves the property null, even if an earlier pass had
        // filled it; the models already in Chests stay.
        ChestsAsset = slot.Data?.LoadAsset<BundleIndex>(nameof(ChestsAsset)) is { } index ? ChestsAsset.Of(index.Names) : null;
        if (ChestsAsset == null)
        {
            Log.Error($"No chest table in {ChestsBundle}!");
            yield break;
        }

        IntegrateChestsAsset(ChestsAsset);
    }

    private IEnumerator<Wait> LoadAtlases(CoReciever<AssetBundle> slot)
    {
        yield return Wait.For(LoadBundle("atlases/heroimages", slot));
        // Read before the next LoadBundle, which empties the slot. Unlike league bundles, atlases
        // are loaded anew in each pass that gets here.
        var heroes = SpriteAtlas.Read(slot.Data, "HeroImages");
        yield return Wait.For(LoadBundle("atlases/heroimagescolored", slot));
        var coloredHeroes = SpriteAtlas.Read(slot.Data, "HeroImagesColored");
        yield return Wait.For(LoadBundle("atlases/unitsimages", slot));
        ManagerUtility.Sprite.SetHeroImagesAndUnitsImages(heroes, coloredHeroes, SpriteAtlas.Read(slot.Data, "UnitsImages"));
        yield return Wait.For(LoadBundle("atlases/offerbacks", slot));
        ManagerUtility.Sprite.SetOfferAtlas(SpriteAtlas.Read(slot.Data, "OfferBackgrounds"));
    }

    private IEnumerator<Wait> LoadLeague(int league, CoReciever<AssetBundle> slot)
    {
        if (!loadedBundles.Contains(MapsBundle(league)))
        {
            yield return Wait.For(LoadBundle(MapsBundle(league), slot));
        }

        // Maps and units are checked apart, so a pass after a failure loads only the one that is
        // missing.
        if (!loadedBundles.Contains(UnitsBundle(league)))
        {
            yield return Wait.For(LoadBundle(UnitsBundle(league), slot));
            if (slot.Data?.LoadAsset<BundleIndex>($"League{league}Asset") != null)
            {
                // The index serves only as proof that the bundle holds its asset. The units come
                // from UnitTemplates.Available(), asked once the files are mounted, and TryAdd
                // drops those known already.
                IntegrateUnitsAsset(UnitTemplates.Available());
            }
            else
            {
                Log.Error($"No asset for league {league}!");
            }
        }

        HighestLoadedLeague = league;
    }

    private void LoadFinished()
    {
        finishedLoading = true;
        downloadingBundles = false;
        // The flags are set first, so a handler sees the pass as finished. If it asks for more,
        // the routine isn't done yet, and Runs starts the next pass.
        OnBundlesLoaded?.Invoke();
        Log.Info("<color=green>Bundles load finished!</color>");
    }

    private void IntegrateChestsAsset(ChestsAsset asset) => asset.ChestModels.ForEach(chest => Chests.TryAdd(chest.name, chest.chestModelPrefab));

    private void IntegrateUnitsAsset(UnitsAsset asset) => asset.Units.ForEach(unit => Units.TryAdd(unit.SID, unit.unitPrefab));

    /// <summary>
    /// Loading the menu clears the flag; another scene leaves it as it was.
    /// </summary>
    private void SceneLoaded(Scene scene, LoadMode mode) => needToReload &= scene.Name != SceneNames.Menu;

    private void TutorialStepFinished()
    {
        if (!finishedLoading || !(TutorialStep == (int)Tutorial.TutorialStep.FirstCardUpgrade || ManagerUtility.User.IsTutorialFinished))
        {
            return;
        }

        // Still -1 when the last pass brought no league, as in the early tutorial steps.
        if (HighestLoadedLeague == -1)
        {
            ManagerUtility.AnalyticsManager.SendTutorialStepEvent(AnalyticsTutorialStep.BundlesLoadingStart);
        }

        OfferToLoadInsufficientBundles();
    }

    /// <summary>
    /// An unknown league id gives null and fails the first test; the run then depends on whether
    /// the maps of a wanted league are missing.
    /// </summary>
    private void NewLeagueReached(LeagueReachedEventData reached)
    {
        // An account that was played elsewhere can arrive in a rating league without having passed the others here.
        if (DataUtility.Rating.GetLeagueByID(reached.reachedLeagueId)?.leagueType == LeagueType.Qualifying_League
            || LeaguesToLoad.Any(league => !loadedBundles.Contains(MapsBundle(league))))
        {
            OfferToLoadInsufficientBundles();
        }
    }

    private void Report(AnalyticsEventType type, string? durationKey = null)
    {
        var data = new Dictionary<string, object>
        {
            ["bundleCounter"] = ManagerUtility.User.IsTutorialFinished ? NextLeagueIndex : 0,
            ["bundleSize"] = bytesToLoad / BytesInMegabyte,
        };
        if (durationKey != null)
        {
            data[durationKey] = SecondsSinceLaunch - bundlesStartLoadTime;
        }

        ManagerUtility.AnalyticsManager.SendCustomEvent(type, data);
    }
}
