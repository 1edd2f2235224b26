/*
 * Draws one chest slot and answers taps on it. Init stores the chest and lets ShowState pick the
 * view; ShowState subscribes TimerTick only while the chest is being unlocked. Each tick rewrites
 * the time and, while it is above zero, the price; once the state has changed, the tick
 * unsubscribes and redraws. A chest whose fall is not yet recorded as shown also starts Fall,
 * which hides the icon, waits for the menu and plays the drop. ShowState must be called with the
 * subscription cleared, or the slot would tick twice.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

/// <summary>One chest slot: the chest, its countdown and the price of skipping it. A tap takes the chest or shows its panel.</summary>
public sealed partial class OpenChestItem : Component
{
    private const float FallTime = 1.5f;

    /// <summary>
    /// True while the skip price is above zero and has to follow the countdown. ShowState sets it
    /// again for each redraw; a price of zero clears it, so later ticks change only the time.
    /// </summary>
    private bool needUpdatePrice;
    private Routine? fallingCoroutine;
    /// <summary>
    /// True from the start of Fall until the menu has loaded. Init reads it, so a refresh during
    /// that wait does not bring the icon back before the drop.
    /// </summary>
    private bool awaitsFall;

    /// <summary>Whether a tap on a chest that is being unlocked shows its panel.</summary>
    public bool speedUpAllowed { get; set; } = true;

    /// <summary>Null in an empty slot.</summary>
    public ChestBasic? chestInfo { get; private set; }

    public int chestIndex { get; private set; }

    private static LocalGameSettingsData Remembered => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    public void Init(ChestBasic? chest, int index)
    {
        ClearSubscriptions();
        (chestInfo, chestIndex) = (chest, index);
        fallingChestHolder.SetActive(false);
        ChestIcon.SetActive(chest != null && !awaitsFall);
        if (chest == null)
        {
            ShowOnly(NoChestView);
            TimerHolder.SetActive(false);
            skipHolder.SetActive(false);
            return;
        }

        ChestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(chest.Sid);
        ShowState(chest);
        // An inactive slot leaves the fall unrecorded, so it is still due at the next Init on an
        // active node. Recording it before the routine starts keeps a second Init from starting it
        // again.
        if (!Remembered.isChestFallShown(chest.UniqID) && Node.ActiveInHierarchy)
        {
            Remembered.ChestFallShown(chest.UniqID);
            StopRoutine(fallingCoroutine);
            fallingCoroutine = StartRoutine(Fall());
        }
    }

    public void Interact()
    {
        if (chestInfo is not { } chest)
        {
            return;
        }

        if (CanBeTaken(chest))
        {
            Remembered.ChestRemoved(chest.UniqID);
            ManagerUtility.User.Chests.TakeChest(chest.UniqID);
        }
        else if (chest.State == ChestStates.ReadyToStart || speedUpAllowed)
        {
            WindowChestInfo.ShowAt(ChestIcon.Node, chest, ChestInfoMode.OpenChest);
        }
    }

    public void TimerTick()
    {
        if (chestInfo is { State: ChestStates.OpenProgress })
        {
            ShowTime(chestInfo.GetOpenTimeSpan);
        }
        else if (chestInfo != null)
        {
            ClearSubscriptions();
            ShowState(chestInfo);
        }
    }

    public void ClearSubscriptions() => Timer.OnTick -= TimerTick;

    protected override void WhenDisabled()
    {
        ClearSubscriptions();
        // If the flag stayed set, the next Init would keep the icon of a waiting chest hidden.
        awaitsFall = false;
    }

    /// <summary>
    /// A chest ready to start with an OpenTime of 0 can be taken at once, while one with 3600 must
    /// be unlocked first. A chest in OpenProgress does not qualify, even at 0, until its state
    /// becomes Opened.
    /// </summary>
    private static bool CanBeTaken(ChestBasic chest) => chest is { State: ChestStates.Opened } or { State: ChestStates.ReadyToStart, OpenTime: < 1 };

    private void ShowState(ChestBasic chest)
    {
        var sprites = ManagerUtility.Sprite;
        (var view, timerText.Gradient, timerIcon.Sprite) = chest.State switch
        {
            ChestStates.Opened => (OpenedView, sprites.OrangeGradient, timerIcon_Ready),
            ChestStates.OpenProgress => (OpenProgressView, sprites.MediumGradient, timerIcon_Progress),
            _ => (chest.OpenTime < 1 ? FreeTakeView : ReadyToOpewView, sprites.MainGradient, timerIcon_Start),
        };
        ShowOnly(view);
        TimerHolder.SetActive(chest.OpenTime > 0);
        skipHolder.SetActive(!CanBeTaken(chest));
        timerAnimator.Stop();
        eagerness.Enabled = CanBeTaken(chest);
        eagerness.ResetToBeginning();
        // An opened chest has no price to show and nothing to count, so it gets a fixed text and
        // no subscription.
        if (chest.State == ChestStates.Opened)
        {
            timerText.Text = TextTranslate.GetTextByPath(ChestTexts.Opened);
            return;
        }

        needUpdatePrice = true;
        ShowTime(TimeSpan.FromSeconds(chest.OpenTime));
        if (chest.State == ChestStates.OpenProgress)
        {
            Timer.OnTick += TimerTick;
            timerAnimator.Play();
        }
    }

    private void ShowOnly(Node shown)
    {
        foreach (var view in (ReadOnlySpan<Node>)[NoChestView, ReadyToOpewView, FreeTakeView, OpenProgressView, OpenedView])
        {
            view.SetActive(view == shown);
        }
    }

    private void ShowTime(TimeSpan openTimespan)
    {
        timerText.Text = DateTimeUtils.GetTimeInMainFormat(openTimespan);
        if (!needUpdatePrice)
        {
            return;
        }

        // Part seconds round up: 59.2 seconds are priced as 60, and the last 0.3 as a full second.
        var speedUpPrice = DataUtility.Options.GetChestSpeedUpPrice((int)Math.Ceiling(openTimespan.TotalSeconds));
        needUpdatePrice = speedUpPrice > 0;
        speedUpPriceText.Text = $"x{speedUpPrice}";
        speedUpPriceHolder.SetActive(needUpdatePrice);
        freeSpeedUpPriceText.SetActive(!needUpdatePrice);
    }

    private IEnumerator<Wait> Fall()
    {
        awaitsFall = true;
        ChestIcon.SetActive(false);

        // Opening the home screen refreshes the slots twice, and a refresh would cut a running fall short.
        do
        {
            yield return Wait.Frame;
        }
        while (!ManagerUtility.MenuLoaded);

        awaitsFall = false;
        // The slot may have been emptied while the routine waited for the menu.
        if (chestInfo == null)
        {
            yield break;
        }

        Layouts.Flush();
        // The tween starts in the slot's own coordinates. Without an appear point the slot's
        // position stands in for it.
        var chestAppearPoint = Node.InverseTransformPoint((WindowBattle.ChestsAppearPoint ?? Node).Position);
        appearChestPositionTween.from = chestAppearPoint.XY();
        fallingChest.Sprite = ChestIcon.Sprite;
        fallingChestHolder.SetActive(true);
        fallingChestHolder.GetAllInChildren<Tween>().ForEach(tween => tween.Restart());
        yield return Wait.Seconds(FallTime);
        // Init may have emptied the slot during the fall, so the chest is checked again before its
        // icon returns.
        ChestIcon.SetActive(chestInfo != null);
        fallingChestHolder.SetActive(false);
    }

    private void Land()
    {
        landingSparks.Play();
        SoundUtils.PlaySfx(SoundNames.ChestLanding);
    }
}
