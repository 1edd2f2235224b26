using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.Net.Requests.Service;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tutorial.Battles;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.PassPreview;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Shell.Loading;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Tutorial;

/// <summary>The step machine of the tutorial. It moves on as soon as a step is finished, and follows the server where the two differ.</summary>
public sealed partial class TutorialManager : Component
{
    /// <summary>One more than there are training battles: the player has left their last point behind.</summary>
    public const int AllFightsPassed = 6;

    /// <summary>The step number of a player who has finished.</summary>
    public const int StepCount = (int)TutorialStep.GuideToRatingMode + 1;

    private static TutorialManager? instance;

    private readonly List<TutorialStepBase> tutorialSteps = [];
    private TutorialMessage? tutorialMessage;
    private bool initialized;
    private bool internetWasLost;

    /// <summary>A <see cref="TutorialStep"/> value, or <see cref="StepCount"/>.</summary>
    public int CurrentTutorialStep { get; private set; }

    public bool isTutorialFinished => CurrentTutorialStep >= StepCount;

    public int PassedTutorialFights => CurrentTutorialStep switch
    {
        <= 0 => 0,
        <= 3 => 1,
        <= 5 => 2,
        <= 7 => 3,
        <= 9 => 4,
        _ => AllFightsPassed,
    };

    /// <summary>No step begins until the menu is loaded: the game was launched into a developer's scene.</summary>
    public bool WaitsForMenu { get; set; }

    /// <summary>Null before the first player state, while it <see cref="WaitsForMenu"/> and after the last step.</summary>
    public TutorialStepBase? CurrentStep => initialized && !WaitsForMenu ? tutorialSteps.ElementAtOrDefault(CurrentTutorialStep) : null;

    /// <summary>The overlay. It belongs to the scene in which it was first asked for, so no scene inherits another's blocker.</summary>
    public TutorialMessage TutorialMessage => tutorialMessage = tutorialMessage.OrNull() ?? AddOverlay();

    /// <summary>Shared by the training battles.</summary>
    public TutorialData TutorialData { get; } = new();

    /// <summary>For a screen that shows the pass preview.</summary>
    public TutorialBattlePass? TutorialBattlePass { get; set; }

    /// <summary>What the pass preview showed last, within this step.</summary>
    public Dictionary<TutorialStep, ItemStateEnum> currentBattlePassItemState { get; } = [];

    internal StepReports Reports { get; private set; } = new();

    private static EventManager Events => ManagerUtility.EventManager;

    /// <summary>Whether a tutorial is running and has not got to this step yet.</summary>
    public static bool IsBefore(TutorialStep step) =>
        !ManagerUtility.User.IsTutorialFinished && ManagerUtility.TutorialManager?.CurrentTutorialStep < (int)step;

    public static void GamePause(bool pause) => Clock.TimeScale = pause ? 0 : 1;

    public void ParseTutorialData(JToken user)
    {
        var tutorial = user.Member("tutorial");
        if (tutorial is not null && !initialized)
        {
            BuildSteps();
        }

        var step = tutorial.Member("step").Int() ?? 0;
        if (step != CurrentTutorialStep && !Reports.IsOutdated(step))
        {
            SetTutorialStep(step, sendRequest: false, forceSet: false);
        }
    }

    /// <param name="forceSet">Also asks for the decks and the stock that the step expects.</param>
    public void SetTutorialStep(int step, bool sendRequest, bool forceSet)
    {
        if (sendRequest)
        {
            ServerBridge.SendRequest(new TutorialResetToStepResponce(step));
        }

        StopCurrentStep();
        currentBattlePassItemState.Clear();
        Enter(step);
        if (forceSet)
        {
            CurrentStep?.ForceSetTutorial();
        }
    }

    /// <summary>Begins a step anew without a word to the server.</summary>
    public void ResetToStep(int stepToResetTo)
    {
        if (stepToResetTo < tutorialSteps.Count)
        {
            StopCurrentStep();
            Enter(stepToResetTo);
        }
    }

    /// <summary>Skips the rest. The tutorial ends once the server agrees; if it does not, the step begins again.</summary>
    public void CancelTutorial()
    {
        if (!InternetReachability.IsInternetConnected)
        {
            SystemMessage.Instance.NoInternetConnectionWarning();
            return;
        }

        ServerBridge.SendRequest(new CardSetDeckResponse(TutorialStepBase.TrainedDeck, ManagerUtility.User.CurrentSelectedDeck));
        StopCurrentStep();
        TutorialMessage.BlockEnable = true;
        ServerBridge.SendRequest(new TutorialResetToStepResponce(StepCount) { OnReset = FinishTutorial, OnFailed = ReloadMenuAndStep });
    }

    /// <summary>The back key must not close what a step needs, so there it only asks whether to quit.</summary>
    /// <returns>False when the key is left to the window on top.</returns>
    public bool TakeBackKey()
    {
        if (CurrentStep is not { } step || ManagerUtility.loadedScene is not (LoadedSceneType.Menu or LoadedSceneType.Battle))
        {
            return false;
        }

        var overlay = TutorialMessage;
        var window = ManagerUtility.WindowManager.currentOpenedWindow;
        if (overlay.Question.IsOpen)
        {
            overlay.Question.Dismiss();
        }
        else if (window is null || window.IsBaseWindow || step.Needs(window) || overlay.AwaitsReading)
        {
            overlay.Question.Ask(ManagerUtility.QuitTitle, ManagerUtility.QuitQuestion, ManagerUtility.ConfirmQuit);
        }
        else
        {
            return false;
        }

        return true;
    }

    public void TutorialIsPassed()
    {
        StopWatchingAccountAndConnection();
        ManagerUtility.User.TutorialFinished();
    }

    public void HideAll()
    {
        if (tutorialMessage.OrNull() is { } overlay)
        {
            overlay.HideAll();
        }
    }

    protected override void WhenCreated()
    {
        if (instance.IsAlive())
        {
            Node.DestroyNow();
            return;
        }

        instance = this;
        Node.KeepAcrossScenes();
        ManagerUtility.OnSceneLoaded += SceneLoaded;
        SocialManager.OnOtherAccountLincked += OnOtherAccountLinked;
        InternetReachability.OnInternetConnected += InternetReturned;
        InternetReachability.OnInternetDisconnected += InternetLost;
    }

    protected override void WhenDestroyed()
    {
        ManagerUtility.OnSceneLoaded -= SceneLoaded;
        LoadingScreen.OnLoadingStarted -= BattleLoadingStarted;
        StopWatchingAccountAndConnection();
        if (initialized)
        {
            CancelGuideToTab();
            DestroyOverlay();
        }
    }

    private static TutorialMessage AddOverlay() =>
        (ManagerUtility.currentLoadedScene is { IsLoaded: true } scene ? scene : Scenes.Active).Add(TutorialMessage.Build());

    private void BuildSteps()
    {
        initialized = true;
        Reports = new StepReports();
        tutorialSteps.ForEach(step => step.DestroyComponentNow());
        tutorialSteps.Clear();
        foreach (var name in Enum.GetValues<TutorialStepsClass>().Reverse())
        {
            tutorialSteps.Insert(0, Node.Add(CreateStep(name)));
            tutorialSteps[0].Init(UpdateCurrentTutorialStep);
        }

        CurrentTutorialStep = (int)TutorialStep.NotDefined;
    }

    private void UpdateCurrentTutorialStep() => Enter(CurrentTutorialStep + 1);

    private void Enter(int step)
    {
        CurrentTutorialStep = step;
        Events.Event(TypeOfEvent.TutorialStepUpdate);
        if (isTutorialFinished)
        {
            TutorialIsPassed();
        }
        else
        {
            CurrentStep?.Begin();
        }
    }

    /// <summary>Takes back all that the step has laid over the game: its message, its blocker, its pause.</summary>
    private void StopCurrentStep()
    {
        if (CurrentStep is not { } step)
        {
            return;
        }

        step.StopStep();
        CancelGuideToTab();
        DestroyOverlay();
        GamePause(false);
        MainWindow.Instance?.WindowsSwitchEnabled = true;
    }

    private void DestroyOverlay()
    {
        tutorialMessage.OrNull()?.Node.DestroyNow();
        tutorialMessage = null;
    }

    private void FinishTutorial()
    {
        ManagerUtility.AnalyticsManager.SendTutorialCompleteEvent(AnalyticsManager.TutorialId);
        TutorialIsPassed();

        // The first steps run without the bundles. This sends for them, and the menu is built anew when they are there.
        Enter(StepCount);
        ManagerUtility.CoroutineTools.After(Wait.Until(() => ManagerUtility.Bundles.finishedLoading), () =>
        {
            ManagerUtility.LevelLoader.GoToMenu();
            Events.OnMenuLoaded += ShowStartSeason;
            Node.Destroy();
        });

        static void ShowStartSeason()
        {
            Events.OnMenuLoaded -= ShowStartSeason;
            MainWindow.Instance!.ShowStartSeasonWindow();
        }
    }

    private void StopWatchingAccountAndConnection()
    {
        SocialManager.OnOtherAccountLincked -= OnOtherAccountLinked;
        InternetReachability.OnInternetConnected -= InternetReturned;
        InternetReachability.OnInternetDisconnected -= InternetLost;
    }

    private void SceneLoaded()
    {
        if (ManagerUtility.loadedScene != LoadedSceneType.Menu)
        {
            BattleCore.Current?.OnBattleEnd -= HideAll;
            BattleCore.Current?.OnBattleEnd += HideAll;
        }
        else if (WaitsForMenu)
        {
            WaitsForMenu = false;
            CurrentStep?.Begin();
        }
        else if (CurrentStep is { HasBegun: true })
        {
            // The widgets that the step was leading to have gone with the last scene.
            ResetToStep(CurrentTutorialStep);
        }
    }

    private void InternetLost()
    {
        internetWasLost = true;
        StopCurrentStep();
    }

    private void InternetReturned()
    {
        if (!internetWasLost)
        {
            return;
        }

        internetWasLost = false;

        // The menu reloads by itself, but a battle without its script has no way out.
        if (CurrentStep is not null && ManagerUtility.loadedScene is LoadedSceneType.Prebattle or LoadedSceneType.Battle)
        {
            ManagerUtility.LevelLoader.GoToMenu();
        }

        RestartStepNextFrame();
    }

    private void ReloadMenuAndStep()
    {
        ManagerUtility.LevelLoader.GoToMenu();
        RestartStepNextFrame();
    }

    /// <summary>By then a menu that was asked for has replaced the present scene, and the step waits for it to settle.</summary>
    private void RestartStepNextFrame() => After(Wait.Frame, () => ResetToStep(CurrentTutorialStep));

    private void OnOtherAccountLinked(JObject data)
    {
        if (CurrentStep is not null)
        {
            StopCurrentStep();
            initialized = false;
        }
    }
}
