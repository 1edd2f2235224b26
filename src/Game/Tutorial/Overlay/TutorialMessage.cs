using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>The overlay through which every step speaks to the player and steers their input. All of it runs on real time.</summary>
public sealed partial class TutorialMessage : Component
{
    private const float InteractionLockTime = 0.5f;

    /// <summary>Where the box may stand, in shares of the room that it has: the first place that hides nothing wins.</summary>
    private static readonly Vector2[] BoxPlaces = [new(0.5f, 0), new(0.5f, 1), new(1, 0), new(0, 0), new(1, 1), new(0, 1), new(0.5f, 0.5f)];

    private readonly Queue<Message> waitingMessages = [];
    private Message? shownMessage;
    private Routine? interactionLock;
    private Routine? automaticClose;
    private AttentionMarkers? markers;
    private Action? OnHintHide;
    private bool blockEnabledCache;

    /// <summary>Raised after the message's own callback.</summary>
    public event Action? OnMessageRead;

    /// <summary>Real seconds until a message without a time of its own closes; below 0 it waits until it is read.</summary>
    public float timeForMessageToClose { get; set; } = -1;

    /// <summary>The box of the message that is up; null without one.</summary>
    public MessageBox? CurrentBox { get; private set; }

    /// <summary>What reading the message that is up will call.</summary>
    public Action? OnClick => shownMessage?.OnClick;

    /// <summary>Off for the first moment of a message, lest a tap that was meant for the game dismiss it.</summary>
    public bool interactionAvialable { get; private set; }

    /// <summary>A message is up, and no notice lies over it.</summary>
    public bool AwaitsReading => CurrentBox is not null && messageLayer.TakesPointer;

    /// <summary>The hand, the focus and the blocker are in force. They step aside for a window that the tutorial does not lead through.</summary>
    public bool IsGuiding => guideLayer.TakesPointer;

    public AttentionMarkers Markers => markers = markers.OrNull() ?? AttentionMarkers.Spawn();

    /// <summary>Whether anything is blocked. Setting it blocks the whole screen or nothing; under a message, once that is read.</summary>
    public bool BlockEnable
    {
        get => Blocker.BlockActive;
        set
        {
            blockEnabledCache = value;
            Blocker.BlockEnable(value || shownMessage is not null);
        }
    }

    /// <summary>Stops the game's time until the message is read. One that comes while another is up waits its turn.</summary>
    /// <param name="showTime">Real seconds until it closes by itself; 0 for <see cref="timeForMessageToClose"/>, and below 0 for never.</param>
    /// <param name="speakerSid">0 for the sergeant.</param>
    public void ShowMessage(string messageKey, bool heroMessage, float showTime, int speakerSid, Action? OnClick)
    {
        waitingMessages.Enqueue(new Message(
            messageKey, heroMessage, showTime == 0 ? timeForMessageToClose : showTime, speakerSid == 0 ? TutorialStepBase.uokerSid : speakerSid, OnClick));
        ShowNextMessage();
    }

    /// <summary>A tap on the message, or the end of its time.</summary>
    public void Interaction()
    {
        if (!interactionAvialable || shownMessage is not { } message || Question.IsOpen || CurrentBox!.TurnPage())
        {
            return;
        }

        TutorialManager.GamePause(false);
        CloseBox(instant: false);
        message.OnClick?.Invoke();
        OnMessageRead?.Invoke();
        if (!IsDestroyed)
        {
            ShowNextMessage();
        }
    }

    /// <summary>Takes the message down unread, with any that wait behind it. The game's time stays as it is.</summary>
    public void HideMessage(bool instant)
    {
        waitingMessages.Clear();
        CloseBox(instant);
    }

    /// <summary>Blocks all but a widget.</summary>
    public void SetInteractionZone(RectNode interactionRect)
    {
        Log.Info("Set interaction zone");
        Blocker.BlockEnable(interactionRect);
    }

    /// <param name="interactionPosition">The middle of the zone, in canvas units from the bottom left.</param>
    public void SetInteractionZone(Vector2 interactionPosition, Vector2 interactionSize) => Blocker.BlockEnable(interactionPosition, interactionSize);

    /// <summary>Leaves only this widget open, with the hand tapping on it while a <typeparamref name="T"/> is the current window.</summary>
    public void LeadTo<T>(RectNode widget) where T : Window
    {
        SetInteractionZone(widget);
        HandPointer.ShowPointerInMenu<T>(widget, playActivity: true);
    }

    public void BlockedZoneClick() => ManagerUtility.EventManager.Event(TypeOfEvent.BlockedZoneClick);

    public void SetWorldAttentionMarkers(List<Node> targets) => Markers.Show(targets);

    /// <param name="targets">In canvas units from its middle.</param>
    public void SetCanvasAttentionMarkers(List<Vector2> targets) => Markers.Show(targets);

    public void HideWorldAttentionMarkers() => markers.OrNull()?.Hide();

    public void HideCanvasAttentionMarkers() => markers.OrNull()?.Hide();

    public void ShowHint(string hintKey, Action? OnHintHide)
    {
        HideHint(instant: false);
        HideMessage(instant: false);
        HideButtonShine();
        this.OnHintHide = OnHintHide;
        hintObject.SetActive(true);
        hintText.Saying(hintKey);
        hintTween.ClearOnFinished();
        hintTween.Restart();
    }

    public void HideHint(bool instant)
    {
        var hidden = OnHintHide;
        OnHintHide = null;
        hidden?.Invoke();
        if (instant)
        {
            hintObject.SetActive(false);
            return;
        }

        hintTween.SetOnFinished(() => hintObject.SetActive(false));
        hintTween.PlayReverse();
    }

    /// <summary>Puts a shine behind a button.</summary>
    public void ShowButtonShine(RectNode targetButton, Vector3 shineScale, Vector3 positionOffset)
    {
        HideButtonShine();
        buttonShine = BuildButtonShine().Spawn(targetButton.Parent).Node;
        buttonShine.SiblingIndex = targetButton.SiblingIndex;
        buttonShine.LocalScale = shineScale with { Z = 1 };
        buttonShine.LocalPosition = targetButton.LocalPosition + positionOffset;
    }

    public void HideButtonShine()
    {
        buttonShine?.Destroy();
        buttonShine = null;
    }

    /// <summary>Hides all but the focus.</summary>
    public void ResetTutorialMessage()
    {
        HandPointer.HidePointerInMenu();
        HideWords();
    }

    /// <summary>Hides all but the hand.</summary>
    public void HideAll()
    {
        FocusManager.Hide();
        HideWords();
    }

    protected override void WhenCreated() => HexPointManager.Init();

    protected override void LateUpdate()
    {
        var window = ManagerUtility.WindowManager.currentOpenedWindow;
        var guiding = window is null or { IsBaseWindow: true } or WindowSquadUpgrade;
        ShowLayer(guideLayer, guiding);

        // Under a message the hand may only point at its button, and does that without covering the words.
        var onContinueButton = HandPointer is { Target.Point: var point, DragTarget: null } && continueButton.WorldRect.Contains(point);
        ShowLayer(handLayer, guiding && (CurrentBox is null || onContinueButton));
        if (HandPointer.Target is not null)
        {
            HandPointer.ForcedPose = CurrentBox is null ? null : HandPoseType.Sideways;
        }

        // Nothing must keep the player from answering one of the game's own notices.
        ShowLayer(messageLayer, window is not { Priority: >= WindowTable.QuestionLayer });
        FocusManager.ShowsArrow = HandPointer.Target is null && WorldHintManager.ShownKey is null;

        // A focus darkens the screen already, and its circle must stay bright.
        var dimmed = CurrentBox is not null && FocusManager.Target is null;
        if (dimmerTween.Factor != (dimmed ? 1 : 0))
        {
            dimmerTween.Play(forward: dimmed);
        }

        if (CurrentBox is not null)
        {
            PlaceBox(Maths.Clamp01(Clock.RealDeltaTime / 0.08f));
        }
    }

    protected override void WhenDestroyed()
    {
        HideButtonShine();
        markers?.Node.Destroy();
        if (shownMessage is not null)
        {
            TutorialManager.GamePause(false);
        }
    }

    private static void ShowLayer(FadeGroup layer, bool shown)
    {
        layer.TakesPointer = shown;
        layer.Alpha = shown ? 1 : 0;
    }

    private static Sprite PortraitOf(int sid) => BattleCards.Find(sid) switch
    {
        { _cardType: CardType.Hero } hero => ManagerUtility.Sprite.GetHeroSprite(hero.preview),
        var unit => ManagerUtility.Sprite.GetUnitUpgradePreview(unit?.preview),
    };

    private void HideWords()
    {
        HideHint(instant: false);
        HideMessage(instant: false);
        HideButtonShine();
        HideWorldAttentionMarkers();
        WorldHintManager.HideHint();
        HexPointManager.HideHexPoint();
    }

    private void ShowNextMessage()
    {
        if (shownMessage is not null || !waitingMessages.TryDequeue(out var message))
        {
            return;
        }

        Question.Dismiss();
        blockEnabledCache = BlockEnable;
        shownMessage = message;
        Blocker.BlockEnable(true);
        TutorialManager.GamePause(true);
        HideHint(instant: false);
        HideButtonShine();
        SoundUtils.PlaySfx(SoundNames.TaskWindowOpen);

        CurrentBox = message.IsHero ? heroBox : plainBox;
        (message.IsHero ? plainBox : heroBox).Hide(instant: true);
        CurrentBox.SetSpeaker(PortraitOf(message.SpeakerSid), TextTranslate.GetTitleForSid(message.SpeakerSid));
        CurrentBox.Show(message.Key);
        messageInteraction.SetActive(true);
        boxButtons.SetActive(true);
        PlaceBox(1);

        interactionAvialable = false;
        interactionLock = After(Wait.RealSeconds(InteractionLockTime), () => interactionAvialable = true);
        progressToCloseImg.SetActive(message.ShowTime > 0);
        automaticClose = message.ShowTime > 0 ? StartRoutine(CloseAfter(message.ShowTime)) : null;
    }

    private void CloseBox(bool instant)
    {
        if (shownMessage is null)
        {
            return;
        }

        StopRoutine(interactionLock);
        StopRoutine(automaticClose);
        CurrentBox!.Hide(instant);
        CurrentBox = null;
        shownMessage = null;
        messageInteraction.SetActive(false);
        boxButtons.SetActive(false);
        Blocker.BlockEnable(blockEnabledCache);
    }

    private IEnumerator<Wait> CloseAfter(float seconds)
    {
        for (var elapsed = 0f; elapsed <= seconds; elapsed += Clock.RealDeltaTime)
        {
            progressToCloseImg.FillAmount = 1 - elapsed / seconds;
            yield return Wait.Frame;
        }

        Interaction();
    }

    /// <param name="share">Of the way to its best place.</param>
    private void PlaceBox(float share)
    {
        var room = this.RectNode.Size - boxHolder.Size - new Vector2(2 * Theme.Margin, 2 * Theme.Margin + SpeakerOverhang);
        var (best, leastHidden) = (Vector2.Zero, float.MaxValue);
        foreach (var place in BoxPlaces)
        {
            var corner = new Vector2(Theme.Margin) + room * place;
            var hidden = FocusUnder(new Rect(corner, boxHolder.Size)) + FocusUnder(new Rect(corner, new Vector2(MessageBox.TextLeft, boxHolder.Height + SpeakerOverhang)));
            if (hidden < leastHidden)
            {
                (best, leastHidden) = (corner, hidden);
            }
        }

        boxHolder.AnchoredPosition = Vector2.Lerp(boxHolder.AnchoredPosition, best, share);
    }

    /// <summary>How far a rectangle of the canvas reaches into the focus circle.</summary>
    private float FocusUnder(Rect area)
    {
        if (FocusManager.Target is not { } target)
        {
            return 0;
        }

        var middle = target.Point / Node.WorldScale.X;
        return MathF.Max(FocusManager.Diameter / 2 - Vector2.Distance(middle, Vector2.Clamp(middle, area.Min, area.Max)), 0);
    }

    private void AskToSkip() => Question.Ask(TutorialTexts.SkipTitle, TutorialTexts.SkipQuestion, () => ManagerUtility.TutorialManager?.CancelTutorial());

    private sealed record Message(string Key, bool IsHero, float ShowTime, int SpeakerSid, Action? OnClick);
}
