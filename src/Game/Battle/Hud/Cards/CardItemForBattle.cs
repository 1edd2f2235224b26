/*
 * Holds the state of a card in the hand and shows whether it can be played. Init fills it from the
 * card's data, brings it to its slot and unblocks it, which starts UpdateMask; that loop then
 * compares the card with the hand's energy and the unit limit at every energy tick. BlockCard
 * stops the loop and UnblockCard starts it again. Hand must be set before the first tick, and the
 * gestures ask mayBeUsable before they act.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>One card of the player's panel. It flies in when dealt, and shades itself while it cannot be played.</summary>
public sealed partial class CardItemForBattle : ImageItemUI, ICard
{
    /// <summary>The share of its way that a dealt card flies in a second.</summary>
    private const float moveSpeed = 3f;

    private Routine? maskUpdateCoroutine;
    private bool _isInited;
    private bool isShaded;

    public event Action? OnCardInited;

    public IHand Hand { get; set; } = null!;

    public CardType TypeCard { get; set; }

    public int NeedEnergy { get; private set; } = 1;

    public int CardLevel { get; private set; } = 1;

    /// <summary>The card counts against the side's unit limit.</summary>
    public bool CardUseLimit { get; private set; }

    public bool IsEnergyEnough { get; set; }

    public bool UnitsLimitAvialable { get; set; } = true;

    /// <summary>False while the card is blocked.</summary>
    public bool Interactable { get; private set; }

    public bool grayscaleWhenNotAvialable { get; set; } = true;

    /// <summary>1 covers the card and 0 uncovers it.</summary>
    public IProgressBar Mask => mask;

    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            tweenHolder.Play(value);
            PlayGlow(value);
        }
    }

    public bool isBattleEnd => BattleCore.Instance.isBattleEnd;

    /// <summary>
    /// A second finger makes this false for every card. While the hand has a selected card and is
    /// dragging, only the selected one passes.
    /// </summary>
    public bool mayBeUsable => _isInited && Interactable && IsEnergyEnough && Input.TouchCount <= 1 && !isBattleEnd
        && (!Hand.IsCardSelected || !Hand.IsDrag || IsSelected);

    public void Init(int cardSid, bool moveFromDeck, Vector3 appearPosition)
    {
        // An unknown sid throws before anything on the card has changed.
        var card = BattleCards.Find(cardSid) ?? throw new ArgumentException($"There is no card {cardSid}.", nameof(cardSid));
        (Sid, TypeCard, CardUseLimit) = (cardSid, card._cardType, card is DataSquad { UseUnitsLimit: true });
        (NeedEnergy, CardLevel) = (card.scores, ManagerUtility.User.GetCardLevel(cardSid));
        face.Show(card, CardLevel);
        // The art is that of the card it is played as, if there is one, while Sid, cost and level
        // stay its own.
        LoadIcon(BattleCards.PlayedAs(card)?.sid ?? cardSid);
        visualHolder.SetActive(true);

        if (moveFromDeck)
        {
            // The start is turned into the card's own space, because only visualHolder flies and
            // the widget is already in its slot.
            StartRoutine(FlyIn(Node.InverseTransformPoint(appearPosition).XY()));
        }
        else
        {
            Arrive();
        }

        mask.Value = 0f;
        UnblockCard();
    }

    public void Remove()
    {
        // Frees the busy mark that this card may have set for the tip, before the widget goes.
        TryCloseTipWindow();
        SetActive(false);
        Node.Destroy();
    }

    public void BlockCard()
    {
        StopRoutine(maskUpdateCoroutine);
        // UnblockCard starts a loop only if this is null; a stopped routine left here would keep
        // the mask from updating again.
        maskUpdateCoroutine = null;
        Interactable = false;
        limitSign.SetActive(false);
        mask.Value = 0f;
        SetGrey(true);
    }

    public void UnblockCard()
    {
        Interactable = true;
        SetGrey(false);
        maskUpdateCoroutine ??= StartRoutine(UpdateMask());
    }

    private void SetGrey(bool grey)
    {
        // Kept even when the art is not to turn grey, because UpdateMask uses it to notice that a
        // card has become playable.
        isShaded = grey;
        if (grayscaleWhenNotAvialable)
        {
            face.Art.Grey = grey ? 1f : 0f;
        }
    }

    private void PlayGlow(bool forward)
    {
        if (forward)
        {
            pressGlowScaleTween.ResetToBeginning();
        }

        // The halo breathes only once it has faded in, and on the way back it stops only after it
        // has faded out.
        pressGlowAlphaTween.OnFinished = forward ? pressGlowScaleTween.PlayForward : pressGlowScaleTween.StopAtBeginning;
        pressGlowAlphaTween.Play(forward);
    }

    private void Arrive()
    {
        // Until this is set mayBeUsable is false, so a card cannot be played in flight.
        _isInited = true;
        OnCardInited?.Invoke();
    }

    private IEnumerator<Wait> FlyIn(Vector2 start)
    {
        // At 3 shares a second the flight takes about a third of a second.
        for (var flown = 0f; flown < 1f; flown += Clock.DeltaTime * moveSpeed)
        {
            visualHolder.AnchoredPosition = Vector2.Lerp(start, Vector2.Zero, flown);
            yield return Wait.Frame;
        }

        // The last step of the loop falls short of 1, so the exact place is set here.
        visualHolder.AnchoredPosition = Vector2.Zero;
        SoundUtils.PlaySfx(nameof(SfxEventType.TaskWindowClose));
        tweenMayUsable.Restart();
        Arrive();
    }

    private IEnumerator<Wait> UpdateMask()
    {
        var battle = BattleCore.Instance;
        while (true)
        {
            yield return Wait.Seconds(EnergyTimer.TICKTIME);
            var isOverLimit = CardUseLimit && battle.GetPlayer(Hand.Fraction) is { IsUnitsInMapFull: true };
            // The limit goes before energy: the card turns grey with the sign and no cover,
            // whatever the energy.
            limitSign.SetActive(isOverLimit);
            if (isOverLimit)
            {
                SetGrey(true);
                mask.Value = 0f;
            }
            else if (Hand.Energy < NeedEnergy)
            {
                SetGrey(true);
                // The part still missing stays covered. With a cost of 4, 2 energy and half of the
                // next one, it is 1 - 2.5 / 4 = 0.375. The cast keeps the parts from being lost in
                // integer division.
                mask.Value = 1f - (Hand.Energy + (float)Hand.SmallEnergy / battle.TimerEnergy.EnergyParts) / NeedEnergy;
            }
            else if (isShaded)
            {
                // Runs only on the first tick after shading, so the pop plays once and not at
                // every tick.
                SetGrey(false);
                mask.Value = 0f;
                tweenMayUsable.Restart();
            }
        }
    }
}
