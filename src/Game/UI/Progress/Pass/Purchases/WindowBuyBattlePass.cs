/*
 * Shows what the season's ticket holds and costs, sends the purchase and plays the animation that
 * follows. Open packs the pass and the target icon into a table; OpenWindow reads them, rebuilds
 * the contents only for another season and chooses what the price button does. Both the reply to
 * the purchase and an update of the user lead to Celebrate, and the first to arrive starts the
 * animation. The animation closes the window at its end, and the next OpenWindow puts the pieces
 * back with ResetAnimation.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Progress.Pass.Purchases;

/// <summary>Sells the season's ticket. Once it is paid for, its stub tears off and the pass flies to the player's badge.</summary>
public sealed partial class WindowBuyBattlePass : Window
{
    private const string battlePassKey = "battlePass";
    private const string IconKey = "battlePassIcon";
    /// <summary>
    /// Sets the pace of the sparks and the vignette as well as the wait for them, so the three stay
    /// in step.
    /// </summary>
    private const float TearTime = 0.6f;
    private const float ticketAnimationSpeed = 1.6f;
    /// <summary>
    /// The progress at which the flight loop stops. Progress only creeps towards 1, so waiting for
    /// 1 itself would draw out the end.
    /// </summary>
    private const float FlightEnd = 0.6f;
    private const float LandedScale = 0.035f;

    /// <summary>
    /// The pass whose contents and price are on display, null before the first opening. BuyTicket
    /// takes the ticket from it.
    /// </summary>
    private DataBattlePass? lastData;
    private DataPrice pricePair = null!;
    private Node targetFlyTransform = null!;
    /// <summary>
    /// Also serves as the mark that the celebration has begun. It is not cleared when the animation
    /// ends, so further user updates do not start it again before the next OpenWindow.
    /// </summary>
    private Routine? animation;

    private int Price => (int)pricePair.value;

    /// <param name="icon">Where the ticket flies to.</param>
    public static void Open(DataBattlePass pass, Node? icon, Action onClose)
    {
        Dictionary<string, object> table = new() { [battlePassKey] = pass };
        if (icon is not null)
        {
            // A missing icon is left out of the table, and OpenWindow then uses its fallback.
            table[IconKey] = icon;
        }

        ManagerUtility.WindowManager.OpenWindow<WindowBuyBattlePass>(table, onClose);
    }

    /// <summary>The materials and the battle chests of the elite track, each with its total: gold, orens, and then from the dearest down.</summary>
    public static List<(StorageObjectWithPrice Item, int Count)> Summarise(DataBattlePass pass) =>
    [
        .. from reward in pass.passLevels.SelectMany(level => level.eliteRewards ?? [])
           group reward.Value by reward.Key into counts
           let item = DataUtility.Storage.GetObjectBySid(counts.Key) as StorageObjectWithPrice
           where item is { type: "Material" or "CardsboxRating" }
           orderby item.sid != Constants.GOLDSID, item.sid != (int)MaterialType.Oren, GoldPriceOf(item) descending
           select (item, counts.Sum()),
    ];

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        // Comes before the base call, so that the window does not open with the ticket still torn
        // and shrunk from the last time.
        ResetAnimation();
        base.OpenWindow(id, contentParams, OnClose);
        // Without lastData the right side is null, which differs from any season number, so the
        // first opening builds the contents. The same season again keeps contents and price.
        if (contentParams.Read<DataBattlePass>(battlePassKey) is { } pass && pass.seasonID != lastData?.seasonID)
        {
            lastData = pass;
            // Must be set before Initialization, which reads Price for the profit.
            pricePair = DataUtility.Storage.GetObjectBySid<DataMaterial>(pass.ticket)?.GetGoldPricePair() ?? new DataPrice(Constants.GOLDSID, 0);
            Initialization(pass);
        }

        if (contentParams.Read<Node>(IconKey) is not { } icon)
        {
            TWDebug.LogFormat("<color=red>ERROR</color> BattlePass icon wasn`t found");
            // The window's own node serves as the target, so the flight still has somewhere to
            // end.
            icon = Node;
        }

        targetFlyTransform = icon;
        // Asked at each opening, even for the same season, as the player's stock may have changed
        // in between.
        var enougthMoney = ManagerUtility.Instance.Stock.CanTake(pricePair.sid, Price);
        BuyTicketButton.Price.Show(pricePair.sid, Price);
        BuyTicketButton.OnClick = enougthMoney ? BuyTicket : GoToStore;
        BuyTicketButton.Interactable = true;
    }

    public void BuyTicket()
    {
        // Prevents a second request while this one is under way; a failure enables the button
        // again.
        BuyTicketButton.Interactable = false;
        var request = new BuyItemResponce(new BuyItemData(MarketType.Hiden, lastData!.ticket, 1)) { OnFailed = () => BuyTicketButton.Interactable = true };
        request.OnBuySuccessful += TicketBoughtSuccesfully;
        ServerBridge.SendRequest(request);
    }

    public void GoToStore() => WindowBuySimple.Create(pricePair.sid, Price);

    protected override void Update()
    {
        if (Input.KeyPressed(Key.Space))
        {
            Celebrate();
        }
    }

    /// <summary>
    /// Subscribed only while enabled. WhenDisabled must remove the same handler, or each opening
    /// would add another.
    /// </summary>
    protected override void WhenEnabled() => ManagerUtility.User.OnUserUpdate += FollowState;

    protected override void WhenDisabled() => ManagerUtility.User.OnUserUpdate -= FollowState;

    /// <summary>
    /// An item without a gold price counts as 0, so it adds nothing to the total and sorts behind
    /// priced ones.
    /// </summary>
    private static float GoldPriceOf(StorageObjectWithPrice item) => item.GetGoldPricePair()?.value ?? 0;

    private void Initialization(DataBattlePass pass)
    {
        // Removes the entries of the season shown before, as the loop below only adds.
        content.DestroyChildren();
        var commonPrice = 0;
        foreach (var (index, (item, count)) in Summarise(pass).Index())
        {
            // A divider goes before each entry but the first, so three entries get two.
            if (index > 0)
            {
                Divider().Spawn(content);
            }

            Entry().Spawn(content).InitIconText(item.sid, $"{count}");
            commonPrice += (int)(GoldPriceOf(item) * count);
        }

        // The extra worth of the contents as a share of the ticket's price: contents of 1500 and a
        // price of 1000 give 500 * 100 / 1000 = 50%. Multiplying first matters, as 500 / 1000 is 0
        // in whole numbers. A price of 0 shows 0% instead of dividing by zero.
        profitValueText.Text = $"{(Price > 0 ? (commonPrice - Price) * 100 / Price : 0)}%";
        seasonText.Saying(DataUtility.Rating.GetSeasonById(pass.seasonID)?.nameKey ?? "");
    }

    private void TicketBoughtSuccesfully()
    {
        ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent("BattlePassBuy", MarketType.BattlePass, 1, Price, AnalyticsManager.ItemKey(pricePair.sid));
        ManagerUtility.EventManager.Event(TypeOfEvent.BuyBattlePass);
        Celebrate();
    }

    /// <summary>The reply to the purchase can get lost.</summary>
    private void FollowState()
    {
        // Runs at each user update while the window is enabled; Celebrate ignores the repeats.
        if (DataUtility.BattlePasses.IsTicketBought)
        {
            Celebrate();
        }
    }

    private void Celebrate()
    {
        // A reply may come after the window was closed, and then nothing is played.
        if (animation is null && IsActiveAndEnabled)
        {
            animation = StartRoutine(BuyTicketAnimation());
        }
    }

    private void ResetAnimation()
    {
        animation = null;
        ShowBought(false);
        swappedBPTween.SetActive(false);
        Tween[] tweens = [swappedBPTween, vignetteTween, tearParticlesTween, leftPartTween, rightPartTween, stubTurnTween, backAlphaTween, leftPartAlphaTween, rightPartAlphaTween];
        Array.ForEach(tweens, tween => tween.StopAtBeginning());
        // The flight leaves the holder on the icon at a scale of 0.035, so place and size must be
        // restored for the next opening.
        ticketHolder.AnchoredPosition = Vector2.Zero;
        ticketHolder.LocalScale = Vector3.One;
    }

    private void ShowBought(bool bought)
    {
        // From the purchase on, the blocker is up and the close button hidden; the animation
        // closes the window itself.
        interactionBlock.SetActive(bought);
        BougthHolder.SetActive(bought);
        BuyTicketButton.SetActive(!bought);
        dismissButton.SetActive(!bought);
    }

    private IEnumerator<Wait> BuyTicketAnimation()
    {
        ShowBought(true);
        SoundUtils.PlaySfx(SoundNames.TicketTear);
        tearParticlesTween.PlayForward();
        tearParticles.Play();
        vignetteTween.PlayForward();
        yield return Wait.Seconds(TearTime);

        tearParticles.Stop();
        fireworkParticles.Play();
        swappedBPTween.SetActive(true);
        swappedBPTween.PlayForward();
        leftPartTween.PlayForward();
        rightPartTween.PlayForward();
        stubTurnTween.PlayForward();
        scorchedParticles.Play();
        yield return Wait.Seconds(1);

        scorchedParticles.Stop();
        yield return Wait.Seconds(1);

        // Worked out once, just before the flight, so an icon that moves later is not followed.
        var target = ManagerUtility.WindowManager.GetCanvasRelatedPosition(targetFlyTransform.Position);
        backAlphaTween.PlayForward();
        leftPartAlphaTween.PlayForward();
        rightPartAlphaTween.PlayForward();
        vignetteTween.PlayReverse();
        for (var (progress, scale) = (0f, 1f); progress < FlightEnd;)
        {
            // Each frame covers a share of what is left: with frames of 0.1 s the share is 0.16,
            // so progress goes 0.16, 0.29, 0.41. The clamp keeps a very long frame from
            // overshooting.
            progress = Maths.Lerp(progress, 1, Maths.Clamp01(ticketAnimationSpeed * Clock.DeltaTime));
            scale = Maths.Lerp(scale, LandedScale, progress);
            // Starts from the present position and not from the first one, so the steps add up and
            // the ticket lands early in the loop's range.
            ticketHolder.AnchoredPosition = Vector2.Lerp(ticketHolder.AnchoredPosition, target, progress);
            ticketHolder.LocalScale = new Vector3(scale, scale, 1);
            yield return Wait.Frame;
        }

        // The loop ends short of the target, so the exact end values are set here.
        ticketHolder.AnchoredPosition = target;
        ticketHolder.LocalScale = new Vector3(LandedScale, LandedScale, 1);
        CloseWindow();
    }
}
