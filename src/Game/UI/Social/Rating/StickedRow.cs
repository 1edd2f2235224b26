namespace GaleFront.Game.UI.Social.Rating;

/// <summary>Pins a copy of one row to the foot of its list for as long as that row is scrolled out of sight.</summary>
public sealed class StickedRow : Component
{
    private const float playerStickedItemTransferSpeed = 4;
    private const float scrollingSpeed = 8;
    private const float ScrollTolerance = 0.1f;

    private ScrollView scrollRect = null!;
    private float margin;
    private RectNode? playerItemTransform;
    private TopRatingItem? stickedPlayerItem;
    private float? scrollTarget;
    private float scrolledTo;
    private float transferStart;

    /// <summary>Falls from 1 to 0 while the copy is on its way.</summary>
    private float transferLeft;

    public bool playerItemSticked { get; private set; }

    /// <summary>The height of the row's lower edge over the foot of the list.</summary>
    private float RowFoot => this.RectNode.ToLocal(playerItemTransform!.WorldRect.Min).Y - this.RectNode.Rect.Y;

    /// <param name="margin">What the list's rows keep free at its sides.</param>
    public static StickedRow Build(ScrollView list, float margin) => Kit.Widget(new StickedRow { scrollRect = list, margin = margin }).Fill();

    /// <returns>The copy.</returns>
    public TopRatingItem Follow(TopRatingItem row, TopPlayerData player)
    {
        Clear();
        playerItemTransform = row.RectNode;
        stickedPlayerItem = TopRatingItem.Build().Along(Anchor.Bottom, margin: margin).Named("StickedItem").Hidden().Spawn(Node);
        stickedPlayerItem.Init(player.position, player);
        return stickedPlayerItem;
    }

    public void Clear()
    {
        Node.DestroyChildrenNow();
        stickedPlayerItem = null;
        playerItemTransform = null;
        playerItemSticked = false;
        scrollTarget = null;
        transferLeft = 0;
    }

    /// <summary>Brings the row to the middle, or as near to it as the list goes. A press or the wheel stops it.</summary>
    public void ScrollToRow()
    {
        var fromMiddle = (this.RectNode.Height / 2) - RowFoot - (playerItemTransform!.Height / 2);
        scrolledTo = scrollRect.Content.AnchoredPosition.Y;
        scrollTarget = Math.Clamp(scrolledTo + fromMiddle, 0, scrollRect.Range.Y);
        scrollRect.StopMovement();
    }

    protected override void Update()
    {
        if (stickedPlayerItem is null)
        {
            return;
        }

        Scroll();
        Layouts.Flush();
        var foot = RowFoot;
        var outOfSight = foot < 0 || foot > this.RectNode.Height;
        if (outOfSight != playerItemSticked)
        {
            StartTransfer(stickedPlayerItem, outOfSight, foot);
        }

        transferLeft = MathF.Max(transferLeft - (playerStickedItemTransferSpeed * Clock.DeltaTime), 0);
        stickedPlayerItem.RectNode.AnchoredPosition = new Vector2(0, Maths.Lerp(playerItemSticked ? 0 : foot, transferStart, transferLeft));
        stickedPlayerItem.SetActive(playerItemSticked || transferLeft > 0);
    }

    /// <summary>At the foot of the list the row and its copy just change places; to and from its head, the copy travels.</summary>
    private void StartTransfer(TopRatingItem copy, bool pinned, float foot)
    {
        playerItemSticked = pinned;
        transferStart = copy.Node.ActiveSelf ? copy.RectNode.AnchoredPosition.Y : foot;
        transferLeft = foot > copy.RectNode.Height ? 1 : 0;
        copy.SetActive(true);
        copy.MarkStickedItem(mark: pinned, shade: pinned);
    }

    private void Scroll()
    {
        var content = scrollRect.Content;
        if (scrollTarget is not { } target || Input.PointerPressed || MathF.Abs(content.AnchoredPosition.Y - scrolledTo) > 1)
        {
            scrollTarget = null;
            return;
        }

        scrolledTo = Maths.Lerp(scrolledTo, target, MathF.Min(Clock.DeltaTime * scrollingSpeed, 1));
        var arrived = MathF.Abs(scrolledTo - target) <= ScrollTolerance;
        content.AnchoredPosition = new Vector2(0, arrived ? target : scrolledTo);
        scrollTarget = arrived ? null : target;
    }
}
