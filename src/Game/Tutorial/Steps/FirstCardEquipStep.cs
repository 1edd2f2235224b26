/*
 * Guides the player through putting the card imperialSid into the current deck. After the message
 * and the way to the cards tab, Equip loops over what that tab shows, pointing at the card, its
 * Equip button or the slot, until the deck contains the card. Swiping is off during the loop, and
 * StopStep turns it on again through the window kept in cardsWindow.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Leads to the new epic card, to its Equip button and to the slot that it is to take.</summary>
public sealed class FirstCardEquipStep : MenuStep
{
    /// <summary>
    /// An index into the Slots of the cards window.
    /// </summary>
    private const int ReplacedSlot = 3;
    private const float Pause = 0.5f;
    private const float LandingTime = 0.8f;

    private WindowCardArmy? cardsWindow;

    private static bool IsEquipped => User.CardForDeck[User.CurrentSelectedDeck].Contains(imperialSid);

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.Add(Speech(TutorialTexts.EquipCard));
    }

    public override bool Needs(Window window) => window is WindowChestOpen;

    public override void StopStep()
    {
        base.StopStep();
        // The field is null if the step stops before Equip has begun, and then there is no swiping
        // to restore.
        cardsWindow?.scrollControl.horizontalSwipingAllowed = true;
        cardsWindow = null;
    }

    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        yield return UntilOnTab();
        // With the card already in the deck or not yet acquired, the script goes straight to the
        // battle tab and ends.
        if (!IsEquipped && BattleCards.Find(imperialSid) is { CardAquired: true })
        {
            Log.Info("Block enable true");
            yield return Wait.Seconds(Pause);
            Report(AnalyticsTutorialStep.CardEquipDialogue);
            yield return Say(0);
            yield return Wait.For(GuideToCardsWindow());
            yield return Wait.For(Equip());
        }

        yield return Wait.For(ReturnToBattleTab());
        TutorialMessage.BlockEnable = false;
    }

    private IEnumerator<Wait> Equip()
    {
        Report(AnalyticsTutorialStep.CardArmyOpened);
        // The cast holds because GuideToCardsWindow ends only with this window as the current one.
        var window = cardsWindow = (WindowCardArmy)CurrentWindow!;
        // The loop can pass through the same stage several times, and this set lets each milestone
        // be reported once.
        HashSet<AnalyticsTutorialStep> reported = [];
        yield return Wait.Seconds(Pause);

        // A click on the blocker folds the card's buttons away again, so the hand goes by what the tab shows.
        while (!IsEquipped)
        {
            window.scrollControl.horizontalSwipingAllowed = false;
            var epicCard = window.cardsItemsInCollection.First(card => card.sid == imperialSid);
            if (window.equipingCard)
            {
                ReportOnce(AnalyticsTutorialStep.CardEquipStart);
                FocusOn(window.Slots[ReplacedSlot].RectNode, CardFocusWidths);
                TutorialMessage.LeadTo<WindowCardArmy>(window.Slots[ReplacedSlot].RectNode);
                yield return Wait.Until(() => !window.equipingCard);
            }
            else if (epicCard.EquipButton.ActiveInHierarchy)
            {
                ReportOnce(AnalyticsTutorialStep.SelectedCard);
                TutorialMessage.LeadTo<WindowCardArmy>((RectNode)epicCard.EquipButton);
                // The button disappears both when it is pressed and when it is folded away. The
                // next pass tells which: equipingCard leads on to the slot, otherwise the hand
                // goes back to the card.
                yield return Wait.Until(() => !epicCard.EquipButton.ActiveInHierarchy);
            }
            else
            {
                TutorialMessage.LeadTo<WindowCardArmy>(epicCard.RectNode);
                yield return Wait.Until(() =>
                {
                    // Runs at each check of the condition, so the card is brought back into view
                    // for as long as the player has not opened its buttons.
                    window.KeepInView(epicCard);
                    return epicCard.EquipButton.ActiveInHierarchy;
                });
            }
        }

        Report(AnalyticsTutorialStep.CardEquipFinished);
        StopPointing();
        LockMenu();
        yield return Wait.Seconds(LandingTime);

        void ReportOnce(AnalyticsTutorialStep milestone)
        {
            if (reported.Add(milestone))
            {
                Report(milestone);
            }
        }
    }
}
