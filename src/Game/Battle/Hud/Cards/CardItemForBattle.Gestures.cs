using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

// A hold shows the tip, a tap selects or deselects, and a drag pulls the card out of the panel for the hand to play.
public sealed partial class CardItemForBattle : IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler, IDragHandler
{
    private const float FingerAimHeight = 110f;
    private const float activeCardHalfHeight = 67f;

    /// <summary>From the middle of a dragged card down to its aim marker.</summary>
    private const float AimDrop = activeCardHalfHeight + 33f;

    private const float showTipTimeout = 1f;
    private const float dragFollowSmoothness = 30f;

    // Squared distances in pixels.
    private const float startDragThreshold = 15f * 15f;
    private const float dragOutThreshold = 50f * 50f;

    private Routine? showTipDelayCoroutine;
    private Routine? draggingCoroutine;
    private Vector2 startTouchPoint;
    private bool pressedCard;
    private bool wasSelectedAtPress;
    private bool exitDragThreshold;
    private bool exitDragOutThreshold;
    private bool holdsFieldLock;
    private bool tipShowed;
    private bool tipWillBeShowed;

    public event Action<int>? OnShowTip;

    public event Action<int>? OnHideTip;

    /// <summary>How far above the pointer a dragged card aims, in canvas units: a finger would hide the cell, and a mouse does not.</summary>
    public static float AimHeight => Input.PointerIsFinger ? FingerAimHeight : 0f;

    private static Vector2 cardOffset => new(0f, AimHeight + AimDrop);

    private static BattleEventManager BattleEvents => ManagerUtility.EventManager.Battle;

    private PlayerHand playerHand => (PlayerHand)Hand;

    private float SquaredTravel => Vector2.DistanceSquared(Input.PointerPosition, startTouchPoint);

    public void OnPointerDown(PointerEvent pointer)
    {
        // The hero's slot stays empty in a deck without one.
        if (TypeCard == CardType.NotDefined)
        {
            return;
        }

        if (playerHand.CardsTipEnabled)
        {
            RequestTip();
        }

        if (mayBeUsable && !UnitsLimitAvialable)
        {
            BattleEvents.Event(TypeOfEvent.CardUseNotEnoughLimit);
        }
        else if (mayBeUsable)
        {
            (startTouchPoint, pressedCard, wasSelectedAtPress) = (pointer.Position, true, IsSelected);
        }
    }

    // Pointer events come before the frame's updates, so a drop that the guides refuse is cancelled before the camera reports it.
    public void OnPointerUp(PointerEvent pointer)
    {
        var tipWasOpen = tipShowed;
        TryCloseTipWindow();
        if (pressedCard && !mayBeUsable && Hand.Energy < NeedEnergy)
        {
            BattleEvents.Event(TypeOfEvent.CardUseNotEnoughEnergy);
        }
        else if (pressedCard && mayBeUsable && !exitDragThreshold)
        {
            Tap(tipWasOpen);
        }

        EndPress();
    }

    public void OnPointerEnter(PointerEvent pointer) => ReportPointer(SelectCardPointerType.Hand);

    public void OnPointerExit(PointerEvent pointer) => ReportPointer(SelectCardPointerType.None);

    public void OnDrag(PointerEvent pointer)
    {
        if (pressedCard && mayBeUsable)
        {
            GameCamera.Required.IsDisable = holdsFieldLock = true;
        }
    }

    /// <summary>Drops whatever gesture is under way, and the hand's selection with it.</summary>
    public void DeselectThisCard()
    {
        TryCloseTipWindow();
        if (exitDragOutThreshold)
        {
            playerHand.StopDraggingCard();
        }

        EndPress();
        Hand.DeselectCard();
    }

    public void TryCloseTipWindow()
    {
        if (!tipWillBeShowed)
        {
            return;
        }

        tipWillBeShowed = false;
        WindowTipCardInfo.SetWindowBusy(false);
        StopRoutine(showTipDelayCoroutine);
        if (tipShowed)
        {
            tipShowed = false;
            ManagerUtility.WindowManager.GetOpenWindow<WindowTipCardInfo>()?.CloseWindow();
            OnHideTip?.Invoke(Sid);
        }
    }

    protected override void Update()
    {
        if (pressedCard && !exitDragThreshold && mayBeUsable && playerHand.CardsDragOutEnable && SquaredTravel > startDragThreshold)
        {
            exitDragThreshold = true;
            draggingCoroutine = StartRoutine(FollowPointer());
        }
    }

    // The flag is shared by all battles, so a card that goes while it is held must not leave it set.
    protected override void WhenDestroyed()
    {
        if (tipWillBeShowed)
        {
            WindowTipCardInfo.SetWindowBusy(false);
        }
    }

    private void ReportPointer(SelectCardPointerType place)
    {
        if (mayBeUsable)
        {
            playerHand.SetPointerOnPanelType(place);
        }
    }

    private void RequestTip()
    {
        if (WindowTipCardInfo.WindowTipIsBusy)
        {
            return;
        }

        WindowTipCardInfo.SetWindowBusy(true);
        tipWillBeShowed = true;
        showTipDelayCoroutine = After(showTipTimeout, () =>
        {
            tipShowed = true;
            WindowTipCardInfo.Create(Sid);
            OnShowTip?.Invoke(Sid);
        });
    }

    private void Tap(bool tipWasOpen)
    {
        if (IsSelected && playerHand.CardsClickDeselectEnable)
        {
            Hand.DeselectCard();
        }
        else if (!IsSelected && !wasSelectedAtPress && !tipWasOpen && playerHand.CardsClickSelectEnable)
        {
            Hand.SelectCard(this);
        }
    }

    private void EndPress()
    {
        if (exitDragThreshold)
        {
            StopRoutine(draggingCoroutine);
            visualHolder.AnchoredPosition = Vector2.Zero;
            ShowDraggedOut(false);
            if (GameCamera.Required.IsPointerOverUI() || !BattleCore.Instance.Units.UnitCanBeDeployed)
            {
                Hand.DeselectCard();
            }
        }

        // Not before the camera has seen this release, or it would take it for a tap on the field.
        if (holdsFieldLock)
        {
            After(Wait.EndOfFrame, () => GameCamera.Required.IsDisable = false);
        }

        exitDragThreshold = pressedCard = wasSelectedAtPress = holdsFieldLock = false;
    }

    private void ShowDraggedOut(bool isOut)
    {
        exitDragOutThreshold = isOut;
        aimPointTween.Play(isOut);
        dragOutTweens.ForEach(tween => tween.Play(isOut));
    }

    private void LeavePanel()
    {
        TryCloseTipWindow();
        ShowDraggedOut(true);
        if (playerHand.SelectCardPrototype != this)
        {
            Hand.SelectCard(this);
        }

        PlayGlow(false);
        playerHand.DraggingCard();
    }

    private void ReturnToPanel()
    {
        ShowDraggedOut(false);
        playerHand.StopDraggingCard();
        Hand.DeselectCard();
    }

    private IEnumerator<Wait> FollowPointer()
    {
        while (!isBattleEnd)
        {
            if (playerHand.CardsDragOutEnable && Input.TouchCount <= 1)
            {
                if (!exitDragOutThreshold && SquaredTravel > dragOutThreshold)
                {
                    LeavePanel();
                }
                else if (exitDragOutThreshold && SquaredTravel < dragOutThreshold)
                {
                    ReturnToPanel();
                }

                var target = exitDragOutThreshold ? this.RectNode.ToLocal(Input.PointerPosition) + cardOffset : Vector2.Zero;
                visualHolder.AnchoredPosition = Maths.Lerp(visualHolder.AnchoredPosition, target, dragFollowSmoothness * Clock.RealDeltaTime);

                // A base would hide the mark on the ground that tells a drop that is refused.
                aimPoint.Color = (BattleCore.Instance.Units.UnitCanBeDeployed ? Color.White : Color.Red).WithAlpha(aimPoint.Alpha);
            }

            yield return Wait.Frame;
        }

        DeselectThisCard();
    }
}
