/*
 * Carries a battle from scene load to teardown. FirstFrame settles whether it is online and
 * gathers the parts through InitCommponents; offline it goes straight on to Init, online it
 * reports to the room first. Init wires the unit events, the hands and the bot, then starts the
 * StartBattle routine, which waits out the intro and the countdown before it raises OnBattleStart.
 * The parts must exist before Init, which uses Units, Players, Spots and HolderCamera at once.
 */
using GaleFront.Game.Battle.Core.Bot;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Hud.Panels;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.Battle.View.Structures;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.DevTools.Paths;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Core;

/// <summary>The controller of one battle: builds its parts, starts it, runs its update list and ends it.</summary>
public sealed partial class BattleCore : Component
{
    /// <summary>
    /// Seconds from the panels' appearance to the start. The centre panel receives the same number,
    /// so its countdown matches the wait in StartBattle.
    /// </summary>
    public const int WAITFORSTARTTIME = 5;
    /// <summary>
    /// On this map StartBot creates no AICore, although Init still gives the bot side its hand.
    /// </summary>
    public const int TestRangeMapSid = 784;

    private const float IntroTime = 2f;
    private const int StartCardCount = 4;

    /// <summary>
    /// May hold a core that is no longer alive: Current filters it out, while Instance falls back
    /// to it when no living core is found.
    /// </summary>
    private static BattleCore? instance;

    private readonly UpdateList updateComponents = new();
    /// <summary>
    /// Filled with TryAdd, so the first colour stored for a fraction stays for the life of this
    /// core.
    /// </summary>
    private readonly Dictionary<FractionType, ShaderValues> unitMaterialPropertys = [];
    private List<FractionType> battleFractions = [];

    public event Action? OnBattleStart;

    /// <summary>The battle core of the loaded scene, for objects that only ever live inside a battle.</summary>
    public static BattleCore Instance => Current ?? instance ?? throw new InvalidOperationException("No battle has been loaded.");

    /// <summary>The battle core, or null outside a battle.</summary>
    public static BattleCore? Current
    {
        get
        {
            if (instance.IsAlive())
            {
                return instance;
            }

            // The old core stays cached, so that objects destroyed along with it can still unsubscribe from it.
            var found = Scenes.Find<BattleCore>();
            instance = found ?? instance;
            return found;
        }
    }

    /// <summary>The launch record, set before the battle scene loads.</summary>
    public static LoadingInfo? battleInfo { get; set; }

    /// <summary>The text of the map file.</summary>
    public string? mapFile { get; init; }

    public Func<BattleManager> ManagerHolder { get; init; } = BattleManager.Build;

    /// <summary>The battle is a duel's host: both sides are played from afar, so it has no hands of its own and reports to nobody.</summary>
    public bool IsHosted { get; init; }

    /// <summary>The battle is a developer's: it is reported to nobody and counts for nothing.</summary>
    public bool IsRehearsal { get; init; }

    /// <summary>The one place to hear what is done in this battle.</summary>
    public BattleFeed Feed { get; } = new();

    /// <summary>
    /// Null until PreInitUnitsModel or outside code sets it. While it is null, InitPlayerHand does
    /// nothing.
    /// </summary>
    public PlayerHand? PlayerHand { get; set; }

    public FractionType PlayerFraction { get; set; } = FractionType.Undefined;

    public FractionType EnemyFraction { get; set; } = FractionType.Undefined;

    public float startBattleTime { get; private set; }

    public PathfinderManager PathfinderManager { get; private set; } = null!;

    /// <summary>
    /// Usable only once InitCommponents has obtained PathfinderManager; before that the manager is
    /// null and this throws.
    /// </summary>
    public IPathfinder Pathfinder => PathfinderManager.Pathfinder;

    public BattleCanvas CanvasBattle { get; private set; } = null!;

    public UnitsController Units { get; private set; } = null!;

    public DataLoad LoadData { get; private set; } = null!;

    public PlayerHolder Players { get; private set; } = null!;

    public SpotsHolder Spots { get; private set; } = null!;

    public EnergyTimer TimerEnergy { get; private set; } = null!;

    public NextCardTimer TimerCard { get; private set; } = null!;

    public BattleTimer TimerBattle { get; private set; } = null!;

    public CameraHolder HolderCamera { get; private set; } = null!;

    public TopPanel PanelTop { get; private set; } = null!;

    public LeftPanel PanelLeft { get; private set; } = null!;

    public RightPanel PanelRight { get; private set; } = null!;

    public CenterPanel PanelCenter { get; private set; } = null!;

    public AICore? Ai { get; private set; }

    /// <summary>
    /// Read once in FirstFrame and fixed from then on, so the handlers chosen by it in Init stay
    /// consistent for the whole battle.
    /// </summary>
    public bool IsOnline { get; private set; }

    public bool isBattleStart { get; private set; }

    /// <summary>The launch record; a scene opened without one plays with the defaults.</summary>
    internal static LoadingInfo Launch => battleInfo ?? new LoadingInfo();

    private static bool IsTutorialFinished => ManagerUtility.User.IsTutorialFinished;

    /// <summary>Somebody plays in earnest at this device, with their own deck rather than the tutorial's.</summary>
    private bool HasSeasonedPlayer => IsTutorialFinished && !IsHosted && !IsRehearsal;

    private bool IsAgainstBot => !IsOnline && !IsHosted;

    /// <summary>
    /// Both fractions must be set by now, because the hands made here take their side from
    /// PlayerFraction and EnemyFraction.
    /// </summary>
    public void Init()
    {
        isBattleStart = false;
        if (!IsHosted)
        {
            ToggleProcessInput(true);
        }

        if (!IsHosted && !IsRehearsal)
        {
            ManagerUtility.EventManager.OnBattleEndResult += SendBattleEndRequest;
        }

        // The gun is set up before the creation handlers below are attached, so its creation
        // neither selects a unit nor triggers their unit count.
        SetUpBigGun();

        Units.Init();
        Units.OnCreateUnit += SelectUnit;
        Units.OnCreateUnit += Players.CheckUnitsInMapCount;
        Units.OnDeadUnit += Players.CheckUnitsInMapCount;
        Units.OnDeadUnit += Touched.Forget;
        HolderCamera.Init();

        // The hand is made now so that its unit models are prepared during the intro and
        // countdown; its cards are set up only at the start, by InitPlayerHand.
        if (HasSeasonedPlayer || IsRehearsal)
        {
            PreInitUnitsModel();
        }

        // Handlers run in the order they were added: the battle timer subscribed in
        // InitCommponents comes before the player's hand, and the hand before the bot. The bot's
        // hand is set up right away, so it exists by the time StartBot runs.
        OnBattleStart += InitPlayerHand;
        if (IsAgainstBot)
        {
            InitAIHand();
            OnBattleStart += StartBot;
        }

        // Dead units are checked for a fallen tower here only when the battle is not online.
        if (!IsOnline)
        {
            Units.OnDeadUnit += CheckTowerDestroy;
        }

        // The routine spends its first seconds waiting, so the rest of this method is done well
        // before OnBattleStart is raised.
        StartRoutine(StartBattle());
        if (HasSeasonedPlayer)
        {
            BattleAnalytics.BattleStart(Launch);
        }

        if (IsAgainstBot)
        {
            Node.Add(new LocalInGameInternetCheck()).Init();
        }

        ManagerUtility.EventManager.Event(TypeOfEvent.BattleCoreInit);
    }

    public void SetBattleFractions(IEnumerable<FractionType> fractions) => battleFractions = [.. fractions];

    /// <summary>Seats the two sides and caches their colours.</summary>
    public void SetSides(FractionType player, FractionType enemy)
    {
        (PlayerFraction, EnemyFraction) = (player, enemy);
        // Default and Undefined are listed beside the two sides so that neutral units have a
        // colour too; the big gun, for one, is created as Default.
        SetBattleFractions([FractionType.Default, FractionType.Undefined, player, enemy]);
        ManagerUtility.Sprite.CacheFactionColors(battleFractions);
        SetUnitMaterialProperties();
    }

    public void SetUnitMaterialProperties()
    {
        // Values outside the enum are skipped, and a fraction that already has an entry keeps it,
        // so repeated calls only add what is missing.
        foreach (var fraction in battleFractions.Where(Enum.IsDefined))
        {
            var properties = new ShaderValues();
            properties.SetColor(ShaderValues.TintColor, ManagerUtility.Sprite.GetFractionColor(fraction));
            unitMaterialPropertys.TryAdd(fraction, properties);
        }
    }

    public ShaderValues? GetUnitMaterialProperty(FractionType fraction) => unitMaterialPropertys.GetValueOrDefault(fraction);

    public void PreInitUnitsModel()
    {
        PlayerHand = BattleManager.Obtain<PlayerHand>(CanvasBattle.GamePanelHolder);
        PlayerHand.Fraction = PlayerFraction;
        PlayerHand.PreInitUnitsModels();
    }

    public void InitPlayerHand()
    {
        if (PlayerHand != null)
        {
            // The card count has to be set before Init, which is the call that sets the hand up.
            PlayerHand.startCardCount = StartCardCount;
            PlayerHand.Init();
            GiveHand(PlayerFraction, PlayerHand);
        }
    }

    public void InitAIHand()
    {
        var hand = BattleManager.Obtain<BotHand>();
        hand.Fraction = EnemyFraction;
        hand.Init();
        hand.SetEnergyGain(Launch.botEnergyGain);
        GiveHand(EnemyFraction, hand);
    }

    /// <summary>Lets a side play its cards from the hand.</summary>
    public void GiveHand(FractionType fraction, IHand hand)
    {
        // Call this once for each hand: a second call would subscribe CardUse again, and one
        // played card would be handled twice. With no player for the fraction, the hand is
        // subscribed but assigned to nobody.
        hand.OnUseCard += CardUse;
        GetPlayer(fraction)?.Hand = hand;
    }

    public void InitializeAICore(int botDifficulty)
    {
        Ai = BattleManager.Obtain<AICore>();
        Ai.Initialize(EnemyFraction, botDifficulty);
    }

    public void AddUpdateListener(IUpdateComponent component) => updateComponents.Add(component);

    public void RemoveUpdateListener(IUpdateComponent component) => updateComponents.Remove(component);

    public Player? GetPlayer(FractionType fraction) => Players.GetPlayer(fraction);

    public Player? GetPlayer(int pos) => Players.GetPlayer(pos);

    public PathfinderTest InstantiatePathfinderTest() => PathfinderTest.Build().Spawn(Node);

    protected override void WhenCreated() => instance = this;

    protected override void FirstFrame()
    {
        // A missing listener counts as offline.
        IsOnline = ServerListener.Instance is { IsOnline: true };
        if (!IsOnline)
        {
            // Offline the player is red and the enemy blue, seated before any part is built.
            // Online no sides are seated here, so they must be set before Init is called.
            SetSides(FractionType.Red, FractionType.Blue);
        }

        InitCommponents();
        if (IsOnline)
        {
            SendStart();
        }
        else
        {
            Init();
        }
    }

    protected override void Update()
    {
        // Runs before the update list, so the listeners already see an abandoned drag as
        // cancelled.
        DropAbandonedDrag();
        updateComponents.Update();
    }

    /// <summary>
    /// Clears the record so that it does not carry over into the next battle; from here on Launch
    /// returns the defaults.
    /// </summary>
    protected override void WhenDisabled() => battleInfo = null;

    // The global hub outlives the scene, and a battle may be left without ending.
    protected override void WhenDestroyed() => UnsubscribeBattleEndRequest();

    private void InitCommponents()
    {
        // Has to come first: Obtain looks for the spawned BattleManager and throws when there is
        // none. Giving another ManagerHolder changes which manager supplies the parts below.
        ManagerHolder().Spawn(Node);

        LoadData = BattleManager.Obtain<DataLoad>(Node);
        LoadData.Init();
        HolderCamera = BattleManager.Obtain<CameraHolder>(Node);
        CanvasBattle = BattleManager.Obtain<BattleCanvas>(Node);
        PathfinderManager = BattleManager.Obtain<PathfinderManager>(Node);
        Pathfinder.Init();
        Units = BattleManager.Obtain<UnitsController>(Node);
        Players = BattleManager.Obtain<PlayerHolder>(Node);
        Players.Init();
        Spots = BattleManager.Obtain<SpotsHolder>(Node);
        Spots.Init();

        TimerBattle = BattleManager.Obtain<BattleTimer>(Node);
        // The battle timer waits for the start, while the energy and card timers are initialised
        // straight away.
        OnBattleStart += TimerBattle.Init;
        TimerEnergy = BattleManager.Obtain<EnergyTimer>(Node);
        TimerEnergy.Init();
        TimerCard = BattleManager.Obtain<NextCardTimer>(Node);
        TimerCard.Init();

        // The panels hang under holders of CanvasBattle, so the canvas must be obtained before
        // them. They are only created here; StartBattle initialises them after the intro.
        PanelTop = BattleManager.Obtain<TopPanel>(CanvasBattle.GamePanelHolder);
        PanelLeft = BattleManager.Obtain<LeftPanel>(CanvasBattle.SidePanelsHolder);
        PanelRight = BattleManager.Obtain<RightPanel>(CanvasBattle.SidePanelsHolder);
        PanelCenter = BattleManager.Obtain<CenterPanel>(CanvasBattle.GamePanelHolder);
    }

    /// <summary>Tells the room that the scene is ready; the room then sets the battle up and calls for <see cref="Init"/>.</summary>
    private void SendStart()
    {
        RoomMessages.Send(RoomMessages.SceneLoaded());
        Units.OnCreateUnit += CheckBaseCreate;
    }

    private void CheckBaseCreate(IUnit unit)
    {
        // Only a base brings up its owner's panel; other units, and bases whose fraction has no
        // player, are passed over.
        if (unit.Info.Sid == UnitsController.BASESID)
        {
            GetPlayer(unit.Info.Fraction)?.InitPlayerPanel(unit);
        }
    }

    private void SetUpBigGun()
    {
        var view = BigGunViewInstance.Instance;
        // A view already in the scene is kept where it stands; only one made from the template is
        // moved to its spot.
        if (!view.IsAlive())
        {
            view = BattleManager.Obtain<BigGunViewInstance>();
            view.Node.Position = Pathfinder.MapToGlobalPosition(Spots.BigGunViewPosition);
        }

        // Offline the gun is created here, on Default's side; online only its view is prepared.
        if (!IsOnline)
        {
            Spots.BigGun = Units.CreateUnit(UnitsController.BIGGUNSID, Spots.BigGunPosition, Spots.BigGunPosition, FractionType.Default, 1);
        }

        view.InitializeDefaultTarget();
    }

    private void StartBot()
    {
        if (Launch.battleMapSid != TestRangeMapSid)
        {
            InitializeAICore(Launch.botDifficulty);
        }
    }

    private IEnumerator<Wait> StartBattle()
    {
        // With 2 seconds of intro and 5 of countdown, OnBattleStart comes about 7 seconds after
        // Init. The battle can end during either wait, so isBattleEnd is checked after both.
        yield return Wait.Seconds(IntroTime);

        // The camera comes on even if the battle is already over: that is what lifts the loading screen.
        HolderCamera.EnableBattleCamera();
        if (isBattleEnd)
        {
            yield break;
        }

        PanelTop.Init();
        PanelLeft.Init();
        // The right panel can call Capitulate from this moment, before the battle has started,
        // which is one way the second check below can stop the routine.
        PanelRight.Init(Capitulate);
        PanelCenter.Init(WAITFORSTARTTIME);

        yield return Wait.Seconds(WAITFORSTARTTIME);
        if (isBattleEnd)
        {
            yield break;
        }

        // Set before the event is raised, because handlers may depend on it: SelectUnit, for
        // example, ignores units while it is false.
        isBattleStart = true;
        startBattleTime = Clock.Time;
        OnBattleStart?.Invoke();
        if (HasSeasonedPlayer)
        {
            BattleAnalytics.BattleBegan();
        }

        SoundUtils.FadePlayList(1f, 1f);
        SoundUtils.ChangePlayList(SoundNames.BattlePlaylist, true, 1f, 2f);
        // Sent last, so the global listeners hear of the start after this core's own subscribers
        // have run.
        ManagerUtility.EventManager.Battle.Event(TypeOfEvent.BattleStart);
    }
}
