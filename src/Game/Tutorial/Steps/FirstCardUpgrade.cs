/*
 * Guides the player to the first upgrade of the card infantrySid, in three stages that follow the
 * way to the cards tab: a glide along the cards, the tap on the card, and the upgrade button in
 * the window that this opens. Each stage starts from the window in which the one before it ended.
 * The window events only set flags, which the routine polls, and StopStep undoes the subscriptions
 * and the swiping lock.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Leads to the cards tab, to the riflemen and to their upgrade button.</summary>
public sealed class FirstCardUpgrade : MenuStep
{
    private const float Pause = 0.2f;
    private const float GlideDelay = 0.5f;

    private WindowCardArmy? cardsWindow;
    private WindowSquadUpgrade? upgradeWindow;
    private bool cardsShown;
    private bool upgradeRequested;

    /// <summary>
    /// True only at level 1, with a price known for level 2 and enough in stock to pay it.
    /// </summary>
    private static bool CanUpgrade =>
        User.GetCardLevel(infantrySid) == 1 && BattleCards.Find(infantrySid)?.GetPrice(2) is { } price && ManagerUtility.Instance.Stock.CanTake(price);

    public override bool Needs(Window window) => window is WindowSquadUpgrade or WindowChestOpen;

    /// <summary>
    /// Works at any point of the script: a window not yet reached is null and skipped, and removing
    /// a handler that is not attached does nothing.
    /// </summary>
    public override void StopStep()
    {
        base.StopStep();
        cardsWindow?.OnCardsShowOutFinished -= CardsShowAnimationPlayed;
        cardsWindow?.scrollControl.horizontalSwipingAllowed = true;
        upgradeWindow?.OnCardUpgrade -= InfantryCardUpgraded;
        cardsWindow = null;
        upgradeWindow = null;
    }

    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        yield return Wait.Seconds(Pause);
        yield return UntilOnTab();
        // The card must be in the deck as well, since ShowPointerOnCard looks it up among the
        // slots with First, which throws when there is no match.
        if (CanUpgrade && User.CardForDeck[User.CurrentSelectedDeck].Contains(infantrySid))
        {
            yield return Wait.For(GuideToCardsWindow());
            yield return Wait.For(PlayCardsShowAnimation());
            yield return Wait.For(ShowPointerOnCard());
            yield return Wait.For(ShowPointerToUpgrade());
        }

        TutorialMessage.BlockEnable = false;
    }

    private IEnumerator<Wait> PlayCardsShowAnimation()
    {
        Report(AnalyticsTutorialStep.ArmyOpened);
        cardsShown = false;
        cardsWindow = (WindowCardArmy)CurrentWindow!;
        cardsWindow.scrollRect.HorizontalPosition = 1;
        yield return Wait.Seconds(GlideDelay);
        yield return UntilCurrent<WindowCardArmy>();
        // Subscribed before the glide starts, so that its end cannot be missed.
        cardsWindow.OnCardsShowOutFinished += CardsShowAnimationPlayed;
        cardsWindow.StartCardsShowOut();

        // A notice that comes up over the tab ends the glide where it is.
        yield return Wait.Until(() => cardsShown || CurrentWindow != cardsWindow);
        // If a notice ended the wait, this holds the routine until the tab is current again; the
        // position is then set to 0, wherever the glide had stopped.
        yield return UntilCurrent<WindowCardArmy>();
        cardsWindow.scrollRect.HorizontalPosition = 0;
        cardsWindow.scrollControl.horizontalSwipingAllowed = false;
    }

    private IEnumerator<Wait> ShowPointerOnCard()
    {
        var infantryCard = cardsWindow!.Slots.First(slot => slot.sid == infantrySid).RectNode;
        FocusOn(infantryCard, CardFocusWidths);
        TutorialMessage.LeadTo<WindowCardArmy>(infantryCard);
        yield return UntilCurrent<WindowSquadUpgrade>();

        Report(AnalyticsTutorialStep.InfantryCardViewed);
        // Swiping was locked to keep the card under the pointer, and is no longer in the way once
        // the upgrade window is up.
        cardsWindow.scrollControl.horizontalSwipingAllowed = true;
        StopPointing();
        LockMenu();
    }

    private IEnumerator<Wait> ShowPointerToUpgrade()
    {
        upgradeRequested = false;
        upgradeWindow = (WindowSquadUpgrade)CurrentWindow!;
        upgradeWindow.OnCardUpgrade += InfantryCardUpgraded;
        yield return Wait.Seconds(Pause);

        TutorialMessage.LeadTo<WindowSquadUpgrade>((RectNode)upgradeWindow.UpgradeButton);
        // The flag was cleared before the handler was attached, so only an upgrade made from here
        // on ends the wait.
        yield return Wait.Until(() => upgradeRequested);

        Report(AnalyticsTutorialStep.InfantryCardUpgraded);
        StopPointing();
    }

    private void CardsShowAnimationPlayed() => cardsShown = true;

    /// <summary>
    /// Reacts to the window's OnCardUpgrade event and does not check the card's level itself.
    /// </summary>
    private void InfantryCardUpgraded() => upgradeRequested = true;
}
