/*
 * Plays the result of an upgrade as a chain of coroutines and tweens. OpenWindow starts
 * CardsSpendEffect, whose end calls EndSpending; that starts the level tween, which leads to
 * ChangeCardLevel, then to the card's slide and BeginStats, and the rows end in EndStats. The
 * flags cardsSpendShown, levelChangeShown and allStatsShown are set in that order and tell a tap
 * which act to hurry. A shortcut stops the running routines before it starts the next act, so that
 * two acts do not run at once.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social;

namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>
/// Celebrates an upgrade in three acts: the copies drain from the bar, the level turns, and the better stats count up. A tap hurries the
/// present act, and at the end closes the window.
/// </summary>
public sealed partial class WindowUpgradeCardResult : Window
{
    private const string CardSidKey = "cardSid";
    private const string SidForStatsKey = "cardSidForStats";
    private const string PreviousLevelKey = "previousLevel";
    private const string NewLevelKey = "newlevel";
    private const float SpendDelay = 0.5f;
    private const float cardsSpendProgressTime = 0.7f;
    private const int FramesPerSecond = 60;
    private const float timeBetweenItems = 0.55f;

    /// <summary>
    /// Rows are kept and reused between openings. The list grows when needed and is not cut back,
    /// so just the first statsAmountToShow rows belong to the present card.
    /// </summary>
    private readonly List<UpgradedStatItem> upgradeStatItems = [];
    private DataCard cardData = null!;
    private int cardSidForStats;
    private int previousLevel;
    /// <summary>
    /// Says that the player's own level rose too, so closing this window must open the level-up
    /// window.
    /// </summary>
    private bool newLevelRecieved;
    /// <summary>
    /// The index of the next row to show, so the row shown last is one below it.
    /// </summary>
    private int currentShowItem;
    private int statsAmountToShow;

    public bool cardsSpendShown { get; private set; }

    public bool levelChangeShown { get; private set; }

    public bool allStatsShown { get; private set; }

    public CardItem CardItem => cardItem;

    public ProgressBarForCardInDeck CardProgress => cardItem.Progress;

    public static void Open(int cardSid, int sidForStats, int previousLevel, bool playerLevelledUp, Action? onClose)
    {
        var table = new Dictionary<string, object> { [CardSidKey] = cardSid, [SidForStatsKey] = sidForStats, [PreviousLevelKey] = previousLevel };
        // The window is queued, so it may open later than this call. All it needs travels in the
        // table, and the flag for the player's level is read back by its presence.
        ManagerUtility.WindowManager.AddWindowToQueue<WindowUpgradeCardResult>(table.Flag(NewLevelKey, playerLevelledUp), WindowPriority.OverOtherWindows, onClose);
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Reset before the parameters are checked: the failure path calls CloseWindow, which would
        // open the level-up window if the flag were left over from an earlier opening.
        cardsSpendShown = levelChangeShown = allStatsShown = newLevelRecieved = false;
        if (contentParams.Read<int?>(CardSidKey) is not { } sid || BattleCards.Find(sid) is not { } card
            || contentParams.Read<int?>(SidForStatsKey) is not { } sidForStats || contentParams.Read<int?>(PreviousLevelKey) is not { } level)
        {
            CloseWindow();
            return;
        }

        (cardData, cardSidForStats, previousLevel, newLevelRecieved) = (card, sidForStats, level, contentParams.Has(NewLevelKey));
        ResetStage();
        // The copies spent are the price of the level just reached: from level 4 to 5, that of
        // level 5.
        StartRoutine(CardsSpendEffect(CopiesFor(previousLevel + 1)));
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        if (!newLevelRecieved)
        {
            return;
        }

        // Cleared before the next window opens, so that a second call to CloseWindow does not open
        // it again.
        newLevelRecieved = false;
        WindowPlayerLevelUp.Open();
    }

    public void Interaction()
    {
        // The end is tested first, then the acts in the order they play, so one tap finishes one
        // act. During the stats a tap finishes one row.
        if (allStatsShown)
        {
            CloseWindow();
        }
        else if (!cardsSpendShown)
        {
            EndSpending();
        }
        else if (!levelChangeShown)
        {
            SkipLevelChange();
        }
        else
        {
            HurryStats();
        }
    }

    public void SkipAllAnimations()
    {
        // Runs the remaining steps in their normal order instead of jumping to the end.
        // SkipLevelChange is what fills the rows and sets statsAmountToShow, so it must come
        // before the rows are shown. EndStats then stops the row routine that BeginStats has just
        // started.
        if (!cardsSpendShown)
        {
            EndSpending();
        }

        if (!levelChangeShown)
        {
            SkipLevelChange();
        }

        upgradeStatItems.Take(statsAmountToShow).ToList().ForEach(row => row.ShowInstantly());
        EndStats();
    }

    protected override void WhenCreated()
    {
        // These two handlers join the acts: the end of the badge's swelling turns the level, and
        // the end of the card's slide brings in the stats.
        changeLevelTween.SetOnFinished(() => StartRoutine(ChangeCardLevel()));
        cardHolderTween.SetOnFinished(BeginStats);
    }

    /// <summary>
    /// Stopping ends the emission, and clearing removes the particles already in the air.
    /// </summary>
    private static void Quench(UiParticles effect)
    {
        effect.Stop();
        effect.Clear();
    }

    /// <summary>0 above the last level.</summary>
    private int CopiesFor(int level) => cardData.GetPrice(level)?.GetValueOrDefault(cardData.sid) ?? 0;

    private void ResetStage()
    {
        foreach (var tween in (Tween[])[pressTextTween, cardScaleTween, cardHolderTween, changeLevelTween, previousLevelTween, nextLevelTween, flashTween])
        {
            tween.StopAtBeginning();
        }

        // Hides all rows from an earlier opening. Reload activates just those it needs, so a row
        // left visible here could show an old stat.
        upgradeStatItems.ForEach(row => row.SetActive(false));
        skipButton.SetActive(true);
        cardItem.Initialize(cardData.sid, showViewedNotification: true, showProgress: true, checkLock: true);
        (cardItem.LevelText.Text, cardItem.LevelText.Color) = ($"{previousLevel}", Color.White);
        CardProgress.ToggleFullArrow(false);
        (halo.Color, rays.Color) = (Theme.Of(cardData.rarity).WithAlpha(0.7f), Theme.Of(cardData.rarity).WithAlpha(0.3f));
    }

    private IEnumerator<Wait> CardsSpendEffect(int spent)
    {
        CardProgress.Init(spent, spent);
        yield return Wait.Seconds(SpendDelay);
        cardsSpendEffect.Play();
        const int frames = (int)(cardsSpendProgressTime * FramesPerSecond);
        // Counts the bar down by whole copies, rounded down: with 20 copies over 42 frames, 41
        // left reads 19/20 and 21 left reads 10/20. Zero is left to the Init call after the loop.
        for (var left = frames - 1; left > 0; left--)
        {
            (CardProgress.Value, CardProgress.Text) = ((float)left / frames, $"{spent * left / frames}/{spent}");
            // Both anchors follow the bar's value, which keeps the fountain at the edge of the
            // shrinking fill.
            cardsSpendEffect.RectNode.AnchorMin = cardsSpendEffect.RectNode.AnchorMax = new Vector2(CardProgress.Value, 0.5f);
            yield return Wait.Frame;
        }

        CardProgress.Init(0, spent);
        cardsSpendEffect.Stop();
        yield return CoroutineTools.WaitSecond_0_2;
        EndSpending();
    }

    /// <summary>
    /// Reached from the end of the countdown, from a tap and from the skip button. Stopping the
    /// routines keeps the countdown from writing to the bar after a shortcut.
    /// </summary>
    private void EndSpending()
    {
        cardsSpendShown = true;
        StopAllRoutines();
        cardsSpendEffect.Stop();
        // The bar now looks ahead to the following upgrade: after 4 to 5 it shows the copies in
        // stock against the price of level 6, or against 0 when there is no such level.
        CardProgress.Init(ManagerUtility.Instance.Stock.GetItemCount(cardData.sid), CopiesFor(previousLevel + 2));
        changeLevelTween.Restart();
        cardScaleTween.Restart();
        levelChargeEffect.Play();
    }

    private IEnumerator<Wait> ChangeCardLevel()
    {
        SoundUtils.PlaySfx(SoundNames.CardReveal);
        levelChangeEffect.Play();
        flashTween.Restart();
        ShowNewLevel();
        // The short pause lets the flash and the new number be seen before the card slides away.
        yield return CoroutineTools.WaitSecond_0_05;
        cardHolderTween.PlayForward();
    }

    private void SkipLevelChange()
    {
        // Puts the stage where the act would have left it. The routine goes first, or a waiting
        // ChangeCardLevel could still start the slide. The card's scale can stop at its beginning
        // because its curve also ends there.
        StopAllRoutines();
        changeLevelTween.StopAtEnd();
        cardHolderTween.StopAtEnd();
        cardScaleTween.StopAtBeginning();
        Quench(levelChargeEffect);
        Quench(levelChangeEffect);
        ShowNewLevel();
        BeginStats();
    }

    private void ShowNewLevel() => (cardItem.LevelText.Text, cardItem.LevelText.Color) = ($"{previousLevel + 1}", Theme.Good);

    /// <summary>
    /// Reload must run before the routine starts, because it sets the row count and the index that
    /// the routine reads.
    /// </summary>
    private void BeginStats()
    {
        levelChangeShown = true;
        Reload();
        StartRoutine(ShowStatsOneByOne());
    }

    private void Reload()
    {
        var card = BattleCards.Find(cardSidForStats);
        // The stats may come from another card than the one upgraded. Both levels are compared,
        // and stats that do not improve are left out. A card that is not found gives an empty
        // list, and the routine then goes straight to EndStats.
        var gains = (card?.GetStatsToShow() ?? [])
            .Select(stat => new UpgradeValue(stat, CardStats.Shown(card, (StatType)stat, previousLevel), CardStats.Shown(card, (StatType)stat, previousLevel + 1)))
            .Where(value => CardStats.Improves((StatType)value.statSid, value.currentValue, value.upgradedValue))
            .ToList();
        while (upgradeStatItems.Count < gains.Count)
        {
            upgradeStatItems.Add(UpgradedStatItem.Build().Hidden().Spawn(upgradeStatItemsHolder));
        }

        // Zip ends with the shorter list, so spare rows from an earlier card stay hidden.
        foreach (var (row, gain) in upgradeStatItems.Zip(gains))
        {
            row.SetActive(true);
            row.Init(gain.statSid, gain.currentValue, gain.upgradedValue);
        }

        (statsAmountToShow, currentShowItem) = (gains.Count, 0);
        FitStats();
        previousLevelText.Text = TextTranslate.Format(CardTexts.LevelNumber, previousLevel);
        nextLevelText.Text = TextTranslate.Format(CardTexts.LevelNumber, previousLevel + 1);
        previousLevelTween.Restart();
        nextLevelTween.Restart();
    }

    private IEnumerator<Wait> ShowStatsOneByOne()
    {
        // The index is shared with HurryStats. A row brought in by a tap moves it on, so this loop
        // continues with the row after that one.
        while (currentShowItem < statsAmountToShow)
        {
            ShowNextRow();
            yield return Wait.Seconds(timeBetweenItems);
        }

        EndStats();
    }

    private void ShowNextRow()
    {
        SoundUtils.PlaySfx(SoundNames.PlayerLevelUpStat);
        upgradeStatItems[currentShowItem++].Show();
    }

    private void HurryStats()
    {
        // Finishes the row shown last, which needs at least one row to be out already. With three
        // rows and the index at 1, a tap completes row 0 and brings in row 1; with the index at 3,
        // it completes row 2 and ends the act.
        upgradeStatItems[currentShowItem - 1].ShowInstantly();
        if (currentShowItem < statsAmountToShow)
        {
            ShowNextRow();
        }
        else
        {
            EndStats();
        }
    }

    private void EndStats()
    {
        // From here on a tap closes the window. The routine is stopped so that it cannot ask for
        // another row, and the skip button gives way to the hint to tap.
        allStatsShown = true;
        StopAllRoutines();
        skipButton.SetActive(false);
        pressTextTween.PlayForward();
    }

    private sealed record UpgradeValue(int statSid, float currentValue, float upgradedValue);
}
