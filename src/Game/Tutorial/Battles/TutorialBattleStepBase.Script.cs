using System.Globalization;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

// The words in which a battle's script is written.
public abstract partial class TutorialBattleStepBase
{
    private const float messageShowWait = 0.2f;
    private const float DragInterval = 1;
    private const float transferDelay = 0.3f;

    /// <summary>Seconds after which something that the squads should have done by themselves is given up.</summary>
    private const float Patience = 40;

    private readonly List<ScriptedUnit> markedUnits = [];
    private CardUseEventData? lastCardUse;
    private Routine? cameraFocus;
    private bool isMessageOnItsWay;
    private bool isMessageShown;

    protected static WorldHintManager Hints => TutorialMessage.WorldHintManager;

    /// <summary>Called once, when <see cref="FocusCameraOnPoint"/> has brought the camera to rest.</summary>
    protected Action? OnCameraFocusFinished { get; set; }

    /// <summary>The squad of the card that <see cref="CardPlayed"/> waited for.</summary>
    protected ScriptedUnit PlayedSquad => new(lastCardUse!.createdUnit!);

    /// <summary>Writes its name on every card that is dealt from now on. No battle asks for it today.</summary>
    public void StartShowingCardsNames()
    {
        playerHand.OnCardAdded -= ShowNamePanelOnCard;
        playerHand.OnCardAdded += ShowNamePanelOnCard;
    }

    protected static Vector3 PositionOf(int cell) => Pathfinder.MapToGlobalPosition(cell);

    protected static Vector3 MiddleOf(Spot spot) => spot.SpotPosition.Aggregate(Vector3.Zero, (sum, cell) => sum + PositionOf(cell)) / spot.SpotPosition.Count;

    /// <summary>Waits for the battle to bring something about, but not for ever: the player is locked out meanwhile, and cannot help.</summary>
    protected static Wait Await(Func<bool> happened)
    {
        var deadline = Clock.Time + Patience;
        return Wait.Until(() => happened() || Clock.Time > deadline);
    }

    protected static void ShowDrag(CardItemForBattle card, int cell)
    {
        TutorialMessage.HexPointManager.ShowHexPoint(cell);
        TutorialMessage.HandPointer.ShowPointerDragCard(card.RectNode, PositionOf(cell), DragInterval);
    }

    protected static void PointAt(ScreenTarget place) => TutorialMessage.HandPointer.ShowPointerInMenu(place, playActivity: true);

    /// <summary>A hint that walks with the squad.</summary>
    protected static void HintOver(ScriptedUnit squad, string key, float height)
    {
        var anchor = new Node("HintAnchor").Spawn(squad.Unit.UnitTransform);
        anchor.Position = squad.Position + Vector3.UnitY * height;
        Hints.ShowHint(anchor, key);
    }

    protected static void HintUnder(Spot spot, string key) => Hints.ShowHint(MiddleOf(spot), key, overrideOffset: true, verticalOffset: -110);

    protected static void HideDrag()
    {
        TutorialMessage.HexPointManager.HideHexPoint();
        TutorialMessage.HandPointer.HidePointer();
    }

    /// <summary>Runs phases one after another. None goes on under a message or a question, which put the time back as they found it.</summary>
    protected Routine Run(params IEnumerator<Wait>[] phases)
    {
        return StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            var noMessage = Wait.Until(() => !isMessageShown && !TutorialMessage.Question.IsOpen);
            foreach (var phase in phases)
            {
                yield return noMessage;
                while (phase.MoveNext())
                {
                    yield return phase.Current;
                    yield return noMessage;
                }
            }
        }
    }

    /// <summary>Shows a message, and waits until it is read.</summary>
    protected Wait Say(Enum message) => Wait.For(Speak(Convert.ToInt32(message, CultureInfo.InvariantCulture)));

    /// <summary>Shows a message with a ring of light round what it speaks of.</summary>
    protected Wait Say(Enum message, Vector3 about, float diameter)
    {
        TutorialMessage.FocusManager.ActivateFocusArea(about, diameter);
        return Say(message);
    }

    /// <summary>Frees this one card, shows its way to the cell, and lets it be played nowhere else.</summary>
    protected void AskForCard(int sid, int cell)
    {
        var card = sid == playerHand.HeroCard ? playerHand.HeroCardItem : GetCardFromDeck(sid)!;
        card.UnblockCard();
        playerHand.RestrictDeployPositions([cell]);
        TutorialMessage.BlockEnable = false;
        SelectionEnable = true;
        ShowDrag(card, cell);
    }

    /// <summary>Waits for the next card to be played. A hero's card counts as his skill.</summary>
    protected Wait CardPlayed(int? sid = null)
    {
        lastCardUse = null;
        return Wait.Until(() => lastCardUse is { } use && use.cardSid == (sid ?? use.cardSid));
    }

    /// <summary>Shows a move to a player who plays no card for a while, until he plays any.</summary>
    protected Wait SuggestCard(Func<CardItemForBattle?> choose, int cell, float afterIdleSeconds)
    {
        return Wait.For(Steps());

        IEnumerator<Wait> Steps()
        {
            var showing = After(afterIdleSeconds, () =>
            {
                if (choose() is { } card)
                {
                    ShowDrag(card, cell);
                }
            });
            yield return CardPlayed();
            showing.Stop();
            HideDrag();
        }
    }

    /// <summary>The player only watches until the next card is asked for, which enters the hand greyed.</summary>
    protected void TakeControlAndDeal()
    {
        TutorialMessage.BlockEnable = true;
        SelectionEnable = false;
        playerHand.GiveNextCard();
    }

    protected CardItemForBattle? GetCardFromDeck(int sid) => playerHand.Cards.FirstOrDefault(card => card.Sid == sid);

    protected void MarkCell(int cell) => TutorialMessage.SetWorldAttentionMarkers([GetTempTransform(cell)]);

    /// <summary>Each marker goes when its unit dies.</summary>
    protected void MarkUnits(params ScriptedUnit[] units)
    {
        markedUnits.Clear();
        markedUnits.AddRange(units.Where(unit => unit.IsAlive));
        TutorialMessage.SetWorldAttentionMarkers([.. markedUnits.Select(marked => marked.Unit.Viewer.PointForHealthBar)]);
    }

    protected void ClearGuidance()
    {
        HideDrag();
        markedUnits.Clear();
        TutorialMessage.HideWorldAttentionMarkers();
    }

    /// <summary>Closes in on a point. The player can neither pan nor zoom, before or after.</summary>
    protected void FocusCameraOnPoint(Vector3 targetPoint, bool force)
    {
        if (force || gameCamera.isZoomed)
        {
            SelectionEnable = false;
            StopRoutine(cameraFocus);
            cameraFocus = StartRoutine(TransferCamera(targetPoint));
        }
        else
        {
            CameraTransferFinished();
        }
    }

    protected void ZoomOutCamera() => gameCamera.ForceSmoothSetZoom(-1);

    private static void ShowNamePanelOnCard(CardItemForBattle card)
    {
        if (card.Sid != uokerSid)
        {
            TutorialMessage.cardNamePrefab().Spawn(card.Node).Init(card.Sid);
        }
    }

    private void NoteCardUse(CardUseEventData eventData) => lastCardUse = eventData;

    private IEnumerator<Wait> TransferCamera(Vector3 targetPoint)
    {
        var (cameraZoomed, cameraTransfered) = (false, false);
        gameCamera.ForceSmoothSetZoom(1, () => cameraZoomed = true);
        yield return Wait.Seconds(transferDelay);
        gameCamera.TransferCameraToPoint(targetPoint, () => cameraTransfered = true);
        yield return Wait.Until(() => cameraZoomed && cameraTransfered);
        CameraTransferFinished();
    }

    private void CameraTransferFinished()
    {
        var finished = OnCameraFocusFinished;
        OnCameraFocusFinished = null;
        finished?.Invoke();
    }

    private void DropWhatIsHeld()
    {
        Core.DeselectUnit();
        (playerHand.SelectCardPrototype as CardItemForBattle)?.DeselectThisCard();
        playerHand.HideCardsTips();
    }

    private IEnumerator<Wait> Speak(int messageIndex)
    {
        // The news of a repair can fall in with a line of the script.
        yield return Wait.Until(() => !isMessageOnItsWay);
        isMessageOnItsWay = true;
        yield return Wait.Seconds(messageShowWait);

        DropWhatIsHeld();
        isMessageShown = true;
        CardsDeployEnabled = false;
        ShowTutorialMessage(messageIndex, () => isMessageOnItsWay = isMessageShown = false);
        yield return Wait.Until(() => !isMessageShown);
        CardsDeployEnabled = true;
    }
}
