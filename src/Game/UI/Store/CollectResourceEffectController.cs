/*
 * Runs the reward flights from pools of reusable icons. The first PlayEffect finds the target on
 * screen by its tag and converts both points to canvas units; the second picks a pool and a number
 * of icons, then hands them to a CollectResourceProgress. That object moves them and gives them
 * back through ReturnItemsToPool. An icon is therefore either idle in its pool or owned by one
 * flight.
 */
using GaleFront.Game.Data.Chests;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store.Counters;

namespace GaleFront.Game.UI.Store;

/// <summary>Flies the icons of a reward to where it is kept. This is decoration: balances change with the server's replies alone.</summary>
public sealed class CollectResourceEffectController : Component
{
    private const int ContractStarSid = 704;
    private const int DailyStarSid = 851;
    private const int CoinsInFlight = 10;
    private const int StarsAtFirst = 3;
    private const int cardsMaxItemsCount = 6;
    private const float IconSize = 84;
    private const float CardWidth = 168;
    private const float ChestSize = 200;

    private readonly Pool orensPool = new(() => Kit.Icon("icon_orens", IconSize));
    private readonly Pool goldPool = new(() => Kit.Icon("icon_gold", IconSize));
    private readonly Pool dailyStarsPool = new(() => Kit.Icon("icon_star_daily", IconSize));
    private readonly Pool contractChallengeStarsPool = new(() => Kit.Icon("icon_star", IconSize));
    private readonly Pool passStarsPool = new(() => Kit.Icon("icon_star_pass", IconSize));
    private readonly Pool chestsPool = new(() => Kit.Icon("icon_chest", ChestSize));
    private readonly Pool cardsPool = new(() => CardItem.Build(CardWidth, roomForBar: false));
    /// <summary>
    /// Remembers which pool each icon was built for, so that a flight can return its icons without
    /// knowing their kind.
    /// </summary>
    private readonly Dictionary<RectNode, Pool> homes = [];

    /// <summary>The menu's; null in any other scene.</summary>
    public static CollectResourceEffectController? Instance { get => field.OrNull(); private set; }

    /// <summary>A layer over all windows, for the menu's canvas.</summary>
    public static CollectResourceEffectController Build() =>
        Kit.Widget(new CollectResourceEffectController()).With(new Canvas { SortingOrder = 1, TakesPointer = false }).Fill();

    /// <summary>Flies a reward from a point of the screen to its counter, or to the button of the tab that keeps it, and pulses that.</summary>
    public void PlayEffect(int resourceSid, int itemsAmount, Vector3 screenPoint)
    {
        var tag = resourceSid switch
        {
            Constants.GOLDSID => ResourcesMenuPanel.GoldTag,
            (int)MaterialType.Oren => ResourcesMenuPanel.OrensTag,
            (int)MaterialType.BattlePassStar => LeftMenuButton.TagOf(LeftMenuButtonType.Pass),
            _ => LeftMenuButton.TagOf(LeftMenuButtonType.Cards),
        };
        // With no such node in the tree there is nowhere to fly to, and the effect is skipped.
        if (Node.Root.SelfAndDescendants().FirstOrDefault(node => node.Tag == tag) is not RectNode target)
        {
            return;
        }

        var windows = ManagerUtility.WindowManager;
        // Both ends go through the same conversion, since the flight interpolates between them.
        var to = windows.GetCanvasRelatedPosition(new Vector3(target.WorldRect.Center, 0));
        PlayEffect(resourceSid, itemsAmount, windows.GetCanvasRelatedPosition(screenPoint), to, target.Get<TweenScale>());
    }

    /// <summary>The two places are in canvas units, as <see cref="WindowManager.GetCanvasRelatedPosition"/> gives them.</summary>
    public void PlayEffect(int resourceSid, int itemsAmount, Vector2 from, Vector2 to, Tween? targetScaleTween)
    {
        // Gold and orens fly ten icons whatever the amount, so 250 gold still makes 10. Contract
        // and daily stars fly one icon each, pass stars at most ten, and chests and cards at most
        // six: 4 cards make 4 icons, 9 make 6.
        var (type, pool, count) = resourceSid switch
        {
            Constants.GOLDSID => (CollectResourceType.Gold, goldPool, CoinsInFlight),
            (int)MaterialType.Oren => (CollectResourceType.Orens, orensPool, CoinsInFlight),
            ContractStarSid => (CollectResourceType.DailyStar, contractChallengeStarsPool, itemsAmount),
            DailyStarSid => (CollectResourceType.DailyStar, dailyStarsPool, itemsAmount),
            (int)MaterialType.BattlePassStar => (CollectResourceType.DailyStar, passStarsPool, Math.Min(CoinsInFlight, itemsAmount)),
            _ when DataUtility.Storage.GetObjectBySid(resourceSid) is DataCardsboxRating or DataCardBox or DataCardboxEvent =>
                (CollectResourceType.Cards, chestsPool, Math.Min(cardsMaxItemsCount, itemsAmount)),
            _ => (CollectResourceType.Cards, cardsPool, Math.Min(cardsMaxItemsCount, itemsAmount)),
        };

        // Builds just the shortfall: with 10 wanted and 7 idle it adds 3. A negative difference
        // adds none, and afterwards the queue holds enough for the loop below.
        Fill(pool, count - pool.Idle.Count);
        List<RectNode> items = [];
        while (items.Count < count)
        {
            items.Add(pool.Idle.Dequeue());
        }

        // Only the card pool's icons carry a CardItem; the others are passed over.
        items.ForEach(item => item.Get<CardItem>()?.Initialize(resourceSid));
        if (pool == chestsPool)
        {
            // Chest icons are shared by all chest sids, so the picture is set anew for each
            // flight.
            items.ForEach(item => item.Require<Image>().Sprite = ManagerUtility.Sprite.GetChestSprite(resourceSid));
        }

        // The flight owns the icons from here until it returns them. An amount of zero gives an
        // empty flight, which finishes on its first update.
        new CollectResourceProgress(this, items, type, from, to, targetScaleTween).StartCollect();
    }

    /// <summary>
    /// The counts are added to what the pools already hold. Both the daily and the contract stars
    /// get dailyStarsCount, while pass stars and chests are built when first needed.
    /// </summary>
    public void FillPools(int addOrensCount, int addGoldCount, int dailyStarsCount, int addCardsCount)
    {
        Fill(orensPool, addOrensCount);
        Fill(goldPool, addGoldCount);
        Fill(dailyStarsPool, dailyStarsCount);
        Fill(contractChallengeStarsPool, dailyStarsCount);
        Fill(cardsPool, addCardsCount);
    }

    /// <summary>
    /// Takes only icons that Fill has built, as others have no entry in homes. Return each icon
    /// once per flight, or the queue would hold it twice and two flights could share it.
    /// </summary>
    public void ReturnItemsToPool(IEnumerable<RectNode> items)
    {
        foreach (var item in items)
        {
            // A flight leaves its last scale on the icon; cards end theirs shrunk.
            item.LocalScale = Vector3.One;
            homes[item].Idle.Enqueue(item);
        }
    }

    protected override void WhenCreated()
    {
        Instance = this;
        // Builds the common icons ahead, so that the first flights needn't.
        FillPools(CoinsInFlight, CoinsInFlight, StarsAtFirst, cardsMaxItemsCount);
    }

    private void Fill(Pool pool, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Icons start hidden as children of this layer, and StartCollect shows them.
            var item = pool.Build().Hidden().Spawn(Node).RectNode;
            homes[item] = pool;
            pool.Idle.Enqueue(item);
        }
    }

    /// <summary>
    /// Record equality also compares Idle, and each pool has its own queue, so the test against
    /// chestsPool matches that pool alone.
    /// </summary>
    private sealed record Pool(Func<Component> Build)
    {
        public Queue<RectNode> Idle { get; } = [];
    }
}
