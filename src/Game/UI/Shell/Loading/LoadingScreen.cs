/*
 * Runs the versus screen from its first frame until the battle takes over. WhenCreated looks up
 * the map, picks the background and holds the tweens still; Init then fills in both sides, lets
 * them slide in and schedules the clash and the ambience. WaitForReadyPreBattle separately counts
 * down to the load of the map, which is added beside the current scene, made active and watched
 * until the battle starts. BattleCore.battleInfo has to be set before the screen is created, as
 * the map and the enemy are read from it.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>The versus screen. It shows both sides, loads the map behind itself, and gives way to the battle's camera.</summary>
public sealed partial class LoadingScreen : Component
{
    /// <summary>
    /// Counted from the first frame, while the two delays below count from Init. The ambience
    /// therefore comes at 0.5 + 0.2 = 0.7 and the clash at 0.5 + 0.5 = 1.
    /// </summary>
    private const float EntranceDelay = 0.5f;
    private const float AmbienceDelay = 0.2f;
    private const float ClashDelay = 0.5f;
    /// <summary>
    /// Counts from the call of WaitForReadyPreBattle to the start of the map's load, not to its
    /// end.
    /// </summary>
    private const float ShowTime = 5;
    private const string DefaultBackground = "gf_bg";
    private const string DefaultPlayerHero = "uoker";
    private const string DefaultEnemyHero = "torn";
    private const string ForgottenLegion = "Forgotten Legion";
    private const string LoadingMapText = "flash:1565959884616";
    private const string WaitingForEnemyText = "flash:1565959961351";

    private Node rootHolder = null!;
    private Camera preBattleCamera = null!;
    private VersusSide player = null!;
    private VersusSide enemy = null!;
    private TweenAlphaUI faderTween = null!;
    private Image backgroundImage = null!;
    private Node VSEffects = null!;
    private Node VSHolder = null!;
    private Node playersInfoHolder = null!;
    private Label hintText = null!;
    private Label progressText = null!;
    /// <summary>
    /// Gathered once by HoldBack, so a tween added below the holders later is not replayed with
    /// these.
    /// </summary>
    private List<Tween> VSTweens = [];
    private List<Tween> playersInfoTweens = [];
    private DataMap mapData = null!;
    /// <summary>
    /// Set by EnemyLoaded and polled by WatchLoading, which does not unload the pre-battle scene
    /// before it is true.
    /// </summary>
    private bool enemyLoaded;

    public static event Action? OnLoadingStarted;

    /// <summary>The canvas, which is switched off when the battle shows.</summary>
    public Node RootHolder => rootHolder;

    /// <summary>
    /// Goes by a part of the scene's name, with case counting: "Desert_1" gets the desert loop,
    /// "desert_1" the forest loop, as does a name with neither word.
    /// </summary>
    public static void PlayBattleAmbience(string sceneName) => SoundUtils.PlayAmbient(
        sceneName.Contains("Desert") || sceneName.Contains("Steppe") ? SoundNames.MapAmbienceDesertLoop : SoundNames.MapAmbienceForestLoop);

    public void WaitForReadyPreBattle() => After(ShowTime, StartLoadingBattleScene);

    public void Init()
    {
        // The clash is only put back to its start, as it plays after ClashDelay, while the sides
        // begin to slide at once.
        VSTweens.ForEach(tween => tween.ResetToBeginning());
        playersInfoTweens.ForEach(tween => tween.Restart());
        InitPlayerInfo();
        BattleScene.Prepare(mapData.mapname);
        SoundUtils.StopAmbient();
        After(ClashDelay, PlayVSTweens);
        After(AmbienceDelay, () => PlayBattleAmbience(mapData.mapname));
    }

    /// <summary>
    /// Fills both sides from the user and the launch info. The player's hero is that of the current
    /// squad, or a default when there is none.
    /// </summary>
    public void InitPlayerInfo()
    {
        var (user, launch, sprites) = (ManagerUtility.User, BattleCore.battleInfo!, ManagerUtility.Sprite);
        var hero = user.CurrentHeroData is { } squad
            ? sprites.GetColoredHeroSprite(squad.preview, FractionType.Blue)
            : sprites.GetColoredHeroSprite(DefaultPlayerHero, FractionType.Red);
        player.Show(hero, user.UserInfoData.aka, user.GlobalRating, user.UserInfoData.clanName, sprites.noClanSprite);

        if (string.IsNullOrEmpty(launch.enemyHeroPreview))
        {
            // Written back into the launch info itself, so whoever reads it later finds the same
            // hero that is shown here.
            launch.enemyHeroPreview = DefaultEnemyHero;
        }

        var clanIcon = launch.enemyClanName == ForgottenLegion ? sprites.forgottenLegionClanImage : sprites.noClanSprite;
        enemy.Show(sprites.GetColoredHeroSprite(launch.enemyHeroPreview, FractionType.Red), launch.enemyName, launch.enemyRating, launch.enemyClanName, clanIcon);
    }

    /// <summary>
    /// Sets off the emblem, its particles and the sound together. The particles are not tweens, so
    /// they have to be found and started on their own.
    /// </summary>
    public void PlayVSTweens()
    {
        VSTweens.ForEach(tween => tween.Restart());
        VSEffects.GetAllInChildren<UiParticles>().ForEach(particles => particles.Play());
        SoundUtils.PlaySfx(SoundNames.PreStartBattle);
    }

    public void StartLoadingBattleScene()
    {
        progressText.Saying(LoadingMapText);
        // Both handlers are in place before the load starts, so that neither the scene nor its
        // camera can arrive unheard.
        Scenes.Loaded += ActivateMap;
        NewCameraEvent.OnNewCameraAdded += DisableOwnCamera;
        // An additive load leaves the current scene, and with it the versus picture, standing
        // while the map comes in.
        StartRoutine(WatchLoading(Scenes.Load(mapData.mapname, LoadMode.Additive)));
    }

    public void StartShowProgress() => hintText.Text = DataUtility.Options.GetRandomHint();

    /// <summary>
    /// Answers one battle start only: it takes itself off the event and leaves a flag that
    /// WatchLoading is waiting for.
    /// </summary>
    public void EnemyLoaded()
    {
        BattleCore.Instance.OnBattleStart -= EnemyLoaded;
        enemyLoaded = true;
    }

    /// <summary>
    /// Switches off the canvas and not the component, once the battle's camera is there to show
    /// something in its place.
    /// </summary>
    public void DisableRootHolder()
    {
        CameraHolder.OnBattleCameraEnabled -= DisableRootHolder;
        rootHolder.SetActive(false);
    }

    protected override void WhenCreated()
    {
        faderTween.Restart();
        CameraHolder.OnBattleCameraEnabled += DisableRootHolder;
        // Needed before Init and the load, which both take the scene's name from it.
        mapData = DataUtility.Storage.GetObjectBySid<DataMap>(BattleCore.battleInfo!.battleMapSid)!;
        // Before the first card equip step the background is fixed; from that step on it is picked
        // at random.
        backgroundImage.Sprite = TutorialManager.IsBefore(TutorialStep.FirstCardEquipStep)
            ? ManagerUtility.Sprite.GetLoadingBackround(DefaultBackground)
            : ManagerUtility.Sprite.GetRandomLoadingBackround();
        (VSTweens, playersInfoTweens) = (HoldBack(VSHolder), HoldBack(playersInfoHolder));
        // Raised last, so that listeners find the map, the background and the held tweens in
        // place.
        OnLoadingStarted?.Invoke();
    }

    protected override void FirstFrame() => After(EntranceDelay, Init);

    /// <summary>
    /// These events are static and would go on holding and calling the screen after it has gone.
    /// Taking off a handler that has already removed itself does nothing.
    /// </summary>
    protected override void WhenDisabled()
    {
        CameraHolder.OnBattleCameraEnabled -= DisableRootHolder;
        NewCameraEvent.OnNewCameraAdded -= DisableOwnCamera;
        Scenes.Loaded -= ActivateMap;
    }

    /// <summary>
    /// Stops each tween below the holder at its first value, inactive ones included, so nothing
    /// moves until Init or PlayVSTweens restarts the list.
    /// </summary>
    private static List<Tween> HoldBack(Node holder)
    {
        var tweens = holder.GetAllInChildren<Tween>(includeInactive: true);
        tweens.ForEach(tween => tween.StopAtBeginning());
        return tweens;
    }

    private void ActivateMap(Scene scene, LoadMode mode)
    {
        Scenes.Loaded -= ActivateMap;
        if (scene.Name == mapData.mapname)
        {
            Scenes.Active = scene;

            // The load of a scene stops every sound, and the land's is to last until the battle ends.
            PlayBattleAmbience(scene.Name);
            SoundUtils.PlaySfx(SoundNames.Muster);
        }
    }

    /// <summary>
    /// The screen's own camera stays on until another one is added, and the handler then leaves the
    /// event, as one change is enough.
    /// </summary>
    private void DisableOwnCamera()
    {
        NewCameraEvent.OnNewCameraAdded -= DisableOwnCamera;
        preBattleCamera.SetActive(false);
    }

    private IEnumerator<Wait> WatchLoading(SceneOperation asyncOperation)
    {
        yield return Wait.For(asyncOperation);
        // The end of the scene's load does not yet mean that a battle exists, and the next steps
        // need one to listen to.
        yield return Wait.Until(() => BattleCore.Current != null);
        progressText.Saying(WaitingForEnemyText);
        BattleCore.Instance.OnBattleStart += EnemyLoaded;
        yield return Wait.Until(() => enemyLoaded);
        Scenes.Unload(SceneNames.PreBattle);
    }
}
