using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Tutorial;

/// <summary>
/// One step of the tutorial. It starts its script once the menu is up, speaks through the overlay, and ends itself with
/// <see cref="StepFinished"/>. A stopped step can be begun again, so it leaves no listener and no routine behind.
/// </summary>
public abstract class TutorialStepBase : Component
{
    public const int buggySid = 543;
    public const int rocketmanSid = 533;
    public const int imperialSid = 534;
    public const int infantrySid = 20;
    public const int supressorSid = 541;
    public const int uokerSid = 539;
    public const int fortificationSid = 569;
    public const int artillerySid = 50;
    public const int tankSid = 559;
    public const int guardSid = 34;
    public const int stormtrooperSid = 30;

    protected readonly List<MessageObject> messages = [];

    private readonly List<Node> tempTransforms = [];

    /// <summary>What follows each message that is up or waits its turn.</summary>
    private readonly Queue<(Action? NextStepAfterMessage, float Delay)> unread = [];
    private bool windowsSwitchEnableCache;
    private bool waitsForMenu;

    public event Action? OnStepFinished;

    /// <summary>The server's reply to the report of this step.</summary>
    public event Action<JObject>? OnStepFinishedResultData;

    /// <summary>The deck that the first chest leaves the player with.</summary>
    public static IReadOnlyList<int> TrainedDeck { get; } = [uokerSid, supressorSid, infantrySid, rocketmanSid, tankSid, buggySid, guardSid, artillerySid];

    /// <summary>Its script is running.</summary>
    public bool HasBegun { get; private set; }

    protected static TutorialManager Tutorial => ManagerUtility.TutorialManager!;

    protected static TutorialMessage TutorialMessage => Tutorial.TutorialMessage;

    protected static EventManager Events => ManagerUtility.EventManager;

    protected static Window? CurrentWindow => ManagerUtility.WindowManager.currentOpenedWindow;

    /// <summary>For <see cref="ForceStock"/>: what a recruit has after the first upgrade.</summary>
    protected static Dictionary<int, int> RecruitStock => new()
    {
        [infantrySid] = 0,
        [rocketmanSid] = 2,
        [tankSid] = 1,
        [buggySid] = 1,
        [stormtrooperSid] = 1,
        [supressorSid] = 1,
        [uokerSid] = 1,
        [artillerySid] = 1,
        [(int)MaterialType.Oren] = 0,
        [(int)MaterialType.Gold] = 100,
    };

    /// <summary>An override calls this first, and then fills <see cref="messages"/>.</summary>
    public virtual void Init(Action? OnFinished)
    {
        OnStepFinished -= OnFinished;
        OnStepFinished += OnFinished;
    }

    public virtual void Begin()
    {
        StopWaitingForMenu();
        if (ManagerUtility.MenuLoaded)
        {
            StepBegun();
            return;
        }

        waitsForMenu = true;
        Events.OnMenuLoaded += MenuLoaded;
    }

    /// <summary>An override calls this first, and then starts its script.</summary>
    public virtual void StepBegun()
    {
        HasBegun = true;
        Events.OnBlockedZoneClick -= BlockedZoneClick;
        Events.OnBlockedZoneClick += BlockedZoneClick;
    }

    /// <param name="delay">In game time, which stands still under a message.</param>
    public virtual void NextSubStepDelayed(float delay, Action? nextStepAtion) => After(delay, () => nextStepAtion?.Invoke());

    /// <summary>Leaves the overlay alone, as the next step may be using it by now.</summary>
    public virtual void StopStep()
    {
        HasBegun = false;
        unread.Clear();
        StopAllRoutines();
        StopWaitingForMenu();
        Events.OnBlockedZoneClick -= BlockedZoneClick;
    }

    /// <summary>Asks for the decks and the stock that the step expects, after a forced jump to it.</summary>
    public virtual void ForceSetTutorial()
    {
    }

    /// <summary>Whether the back key must leave this window open.</summary>
    public virtual bool Needs(Window window) => false;

    protected static void Report(AnalyticsTutorialStep milestone) => ManagerUtility.AnalyticsManager.SendTutorialStepEvent(milestone);

    /// <param name="speakerSid">The sergeant speaks unless a card is named.</param>
    protected static MessageObject Speech(string key, int speakerSid = 0) => new(key, heromessage: true, speakerSid);

    protected static void StopPointing()
    {
        TutorialMessage.HandPointer.HidePointerInMenu();
        TutorialMessage.FocusManager.Hide();
    }

    protected static void Toast(string key) => SystemMessage.Instance.LogMessage(TextTranslate.GetTextByPath(key), forceShow: true);

    /// <summary>For <see cref="ForceSetTutorial"/>: the starting cards in all three decks, and this stock.</summary>
    protected static void ForceStock(Dictionary<int, int> stock)
    {
        int[] deck = [uokerSid, supressorSid, infantrySid, rocketmanSid, tankSid, buggySid, stormtrooperSid, artillerySid];
        ServerBridge.SendRequest(new SetUserStockResponse(new Dictionary<int, int[]> { [0] = deck, [1] = deck, [2] = deck }, stock));
    }

    protected static Dictionary<int, Dictionary<int, float>> CloneStatsDictionary(Dictionary<int, Dictionary<int, float>> stats) =>
        stats.ToDictionary(stat => stat.Key, stat => new Dictionary<int, float>(stat.Value));

    protected virtual void BlockedZoneClick() => Toast(TutorialTexts.BlockedZone);

    protected virtual void ShowTutorialMessage(int messageIndex, Action? NextStepAfterClick = null, float nextSubStepDelay = 0)
    {
        if (messageIndex >= messages.Count)
        {
            Log.Info($"<color=red>No message {messageIndex} in messageslist</color>");
            return;
        }

        if (unread.Count == 0 && MainWindow.Instance is { } shell)
        {
            windowsSwitchEnableCache = shell.WindowsSwitchEnabled;
            shell.WindowsSwitchEnabled = false;
        }

        unread.Enqueue((NextStepAfterClick, nextSubStepDelay));
        var message = messages[messageIndex];
        TutorialMessage.ShowMessage(message.messageKey, message.heromessage, message.showTime, message.speakerSid, WaitForReadMessage);
    }

    /// <summary>The player has read the message.</summary>
    protected virtual void WaitForReadMessage()
    {
        if (!unread.TryDequeue(out var next))
        {
            return;
        }

        Scenes.Find<GameCamera>()?.IsDisable = false;
        if (unread.Count == 0)
        {
            MainWindow.Instance?.WindowsSwitchEnabled = windowsSwitchEnableCache;
        }

        if (next.Delay > 0)
        {
            NextSubStepDelayed(next.Delay, next.NextStepAfterMessage);
        }
        else
        {
            next.NextStepAfterMessage?.Invoke();
        }
    }

    /// <summary>Reports the step, and lets the next one begin without waiting for the reply.</summary>
    protected virtual void StepFinished()
    {
        HasBegun = false;
        Events.OnBlockedZoneClick -= BlockedZoneClick;
        FinishAllCoroutines();
        Tutorial.Reports.Send(Tutorial.CurrentTutorialStep, Confirmed, StepFinishedFailure);
        OnStepFinished?.Invoke();

        void Confirmed(JObject reply)
        {
            OnStepFinishedResultData?.Invoke(reply);
            StepFinishedSuccess(reply);
        }
    }

    protected virtual void StepFinishedSuccess(JObject reply) => StopStep();

    /// <summary>The report was refused or lost. The next player state brings the machine back to this step.</summary>
    protected virtual void StepFinishedFailure()
    {
    }

    protected virtual void FinishAllCoroutines()
    {
    }

    /// <summary>A node on a cell of the battle, for a marker to stand over. It goes with the battle's scene.</summary>
    protected Node GetTempTransform(int cell)
    {
        tempTransforms.RemoveAll(node => node.IsDestroyed);
        tempTransforms.Insert(0, Scenes.Active.Add("TempGameObjectTutorial"));
        tempTransforms[0].Position = BattleCore.Instance.Pathfinder.MapToGlobalPosition(cell);
        return tempTransforms[0];
    }

    protected void ClearTempTransforms()
    {
        tempTransforms.ForEach(node => node.Destroy());
        tempTransforms.Clear();
    }

    protected override void WhenDestroyed() => StopStep();

    private void StopWaitingForMenu()
    {
        waitsForMenu = false;
        Events.OnMenuLoaded -= MenuLoaded;
    }

    private void MenuLoaded()
    {
        // The hub still calls a handler that left while it was raising the event.
        if (waitsForMenu)
        {
            StopWaitingForMenu();
            StepBegun();
        }
    }
}
