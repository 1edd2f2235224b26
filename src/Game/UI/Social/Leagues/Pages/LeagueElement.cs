/*
 * Fills a built page with one league's data and runs its two tabs. Init drops the old arrow
 * handlers, fills the top, which also picks the tab to open, and then fills the bottom;
 * SetScrollCallbacks has to come after it. A tap on a tab swaps the lists and glides to the top in
 * a routine, and softScroll holds that routine so that a press or another tap can stop it.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>One league's page: its emblem and borders, what a win pays, and the cards and chests that it brings.</summary>
public sealed partial class LeagueElement : Component
{
    /// <summary>
    /// Part of the whole scroll range for each frame, so a glide from the very bottom takes about
    /// ten frames.
    /// </summary>
    private const float ScrollStep = 0.1f;

    private Label leagueName = null!, leagueDescription = null!, leagueRangeRatingText = null!, leagueDropToRatingText = null!, leagueWinLimitText = null!;
    private Image leagueIcon = null!, watermark = null!;
    private Node activatedCardsBack = null!, activatedChestsBack = null!;
    private Button cardsBtn = null!, leftScrollBtn = null!, rightScrollBtn = null!;
    private RectNode cardItemsHolder = null!, chestItemsHolder = null!;
    private ScrollView? scrollRect;
    private Routine? softScroll;

    public DataLeague leagueInfo { get; private set; } = null!;

    public string leagueType => leagueInfo.Type;

    public void Init(DataLeague league)
    {
        (scrollRect, leagueInfo) = (GetInChildren<ScrollView>(), league);
        // SetScrollCallbacks adds its handlers, so on a page that is filled again the old ones
        // would stay and one tap would step twice.
        leftScrollBtn.OnClick = rightScrollBtn.OnClick = null;
        SetTopInfo();
        SetBottomInfo();
    }

    /// <summary>The right arrow gives 1, and the left one -1.</summary>
    public void SetScrollCallbacks(Action<int> callback)
    {
        rightScrollBtn.OnClick += () => callback(1);
        leftScrollBtn.OnClick += () => callback(-1);
    }

    public void SetBottomInfo()
    {
        SetWinMaterials();
        SetChestsPool();
    }

    public void OpenCardsTab() => OpenSection(cards: true);

    public void OpenChestsTab() => OpenSection(cards: false);

    public void TryScrollToTop()
    {
        StopScrolling();
        // Position 1 is the top. Nothing starts when the list is already there, when there is
        // nothing to scroll, or before Init has found the scroll view.
        if (scrollRect is { VerticalPosition: < 1, Range.Y: > 0 })
        {
            softScroll = StartRoutine(ScrollToTop(scrollRect));
        }
    }

    public void StopScrolling() => CoroutineTools.StopAndNullCoroutine(ref softScroll, this);

    private static IEnumerator<Wait> ScrollToTop(ScrollView view)
    {
        // From 0.75 the view goes to 0.85, then 0.95, and the line after the loop sets it to
        // exactly 1, whatever the steps add up to.
        for (var position = view.VerticalPosition + ScrollStep; position < 1; position += ScrollStep)
        {
            view.VerticalPosition = position;
            yield return Wait.Frame;
        }

        view.VerticalPosition = 1;
    }

    /// <summary>
    /// The list and the highlight of its tab change together, and one section's are always the
    /// opposite of the other's.
    /// </summary>
    private void OpenSection(bool cards)
    {
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        cardItemsHolder.SetActive(cards);
        activatedCardsBack.SetActive(cards);
        chestItemsHolder.SetActive(!cards);
        activatedChestsBack.SetActive(!cards);
    }

    private void SetTopInfo()
    {
        // Init may run again on the same page, and the item spawned below would otherwise join the
        // old one.
        cardItemsHolder.DestroyChildren();
        leagueName.Text = leagueInfo.Name;
        leagueDescription.Saying(leagueInfo.data.description);
        leagueRangeRatingText.Text = $"{leagueInfo.RatingBorders.from}-{leagueInfo.RatingBorders.to}";
        leagueIcon.Sprite = watermark.Sprite = ManagerUtility.Sprite.GetLeagueSprite(leagueInfo.IconName);

        var isRating = leagueInfo.leagueType == LeagueType.Rating_League;
        // The item is spawned under the holder before its Init runs at the end, because the card
        // list looks up through its parents for the scroll view to set its height.
        IInitiable item = isRating ? LeagueInfoItemRating.Build().Spawn(cardItemsHolder) : LeagueInfoItemQualification.Build().Spawn(cardItemsHolder);
        leagueDropToRatingText.SetActive(isRating);
        leagueDropToRatingText.Text = TextTranslate.GetTextByPath(LeagueTexts.SeasonRatingDrop) + leagueInfo.FinishRatingDrop;
        cardsBtn.SetActive(!isRating);
        // A rating league has no cards button, so it opens on its chests; the others open on their
        // cards.
        OpenSection(cards: !isRating);
        item.Init(leagueInfo);
    }

    private void SetWinMaterials()
    {
        // First would throw on an empty set. The label then keeps the text it had.
        if (leagueInfo.WinMaterialsSid.Count == 0)
        {
            return;
        }

        var (limit, count) = (DataUtility.Options.WinLimitInfo, leagueInfo.WinMaterialsSid.First().Value);
        // League 1 pays the plain count, and each id above it adds the multiplier's share. With a
        // count of 100 and a multiplier of 0.5, league 3 pays 100 + 0.5 * 100 * 2 = 200. Halves
        // round up here, so 12.5 gives 13, where the default rounding would give 12.
        var perWin = (int)MathF.Round(count + limit.Multiplier * count * (leagueInfo.ID - 1), MidpointRounding.AwayFromZero);
        leagueWinLimitText.Text = $"(х{limit.DailyLimit}):{perWin}";
    }

    private void SetChestsPool()
    {
        // SetBottomInfo can be called on its own to refresh the page, so the old chests are
        // removed first.
        chestItemsHolder.DestroyChildren();
        foreach (var chest in leagueInfo.ChestsPoolData.Values)
        {
            LeagueChestInfo.Build().Spawn(chestItemsHolder).Init(chest);
        }
    }
}
