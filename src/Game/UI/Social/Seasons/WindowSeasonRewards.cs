/*
 * Shows a player's place in a season and its reward, and requests that reward once the season is
 * over. Callers build the table with Parameters, and OpenWindow reads it back; an end rating in it
 * switches the window to taking mode, where the ways to close it are shut. The button then sends
 * the request, and OpenReward closes the window and goes on to the chest window or the new season.
 * A failed or lost request arms the button again, so the player is not left stuck.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Rating;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Social.Seasons;

/// <summary>The player's place in a season and what it earns. For a finished season, taking that is the only way on.</summary>
public sealed partial class WindowSeasonRewards : Window
{
    /// <summary>
    /// Parameters writes under these keys and OpenWindow reads them back, so both must use the same
    /// key and type.
    /// </summary>
    private const string SeasonKey = "season";
    private const string UpperEndKey = "upperEnd";
    private const string LowerEndKey = "lowerEnd";
    private const string PositionKey = "playerPosition";
    private const string EndRatingKey = "seasonEnd";
    /// <summary>
    /// The granted items are wrapped in a chest with this sid, so that the ordinary chest window
    /// can present them.
    /// </summary>
    private const int SeasonChestSid = 605;
    /// <summary>
    /// Shorter rewards skip the row of cards and appear only in the breakdown.
    /// </summary>
    private const int FewestItemsToList = 3;
    private const float TileSize = 152;

    /// <param name="position">0 for a player without a place.</param>
    /// <param name="endRating">Given only when the reward is to be taken.</param>
    public static Dictionary<string, object> Parameters(int season, (int UpperEnd, int LowerEnd) range, int position, int? endRating)
    {
        var table = new Dictionary<string, object> { [SeasonKey] = season, [UpperEndKey] = range.UpperEnd, [PositionKey] = position, [LowerEndKey] = range.LowerEnd };
        // The key is left out when there is no rating to pass, and OpenWindow takes its absence to
        // mean that nothing is to be taken.
        if (endRating is { } rating)
        {
            table[EndRatingKey] = rating;
        }

        return table;
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // An unknown season closes the window again before any field is filled.
        if (DataUtility.Rating.GetSeasonById(contentParams.Read<int>(SeasonKey)) is not { } seasonData)
        {
            CloseWindow();
            return;
        }

        var upperEnd = contentParams.Read<int>(UpperEndKey);
        var endRating = contentParams.Read<int?>(EndRatingKey);
        // Without an end rating there is no league, so neither its name nor its extra reward is
        // used.
        var league = endRating is { } rating ? DataUtility.Rating.GetLeagueByRating(rating) : null;
        seasonFinishedText.Text = TextTranslate.GetTextByPath(seasonData.IsActive ? SeasonTexts.Running : SeasonTexts.Finished);
        seasonNameText.Text = TextTranslate.GetTextByPath(seasonData.nameKey);
        positionsRangeText.Text = RangeText(upperEnd, contentParams.Read<int>(LowerEndKey));
        ShowPlace(contentParams.Read<int>(PositionKey), taking: endRating is not null, league);
        SetMode(taking: endRating is not null);

        // A rating league adds a reward of its own, which is paid with that of the place.
        var rewards = new Dictionary<int, int>(seasonData.GetRewardByRangeIndex(seasonData.placesStartRange.IndexOf(upperEnd)));
        // The rewards were copied into a new dictionary, so adding to them leaves the season's own
        // table unchanged.
        foreach (var (sid, count) in league?.FinishRewardList ?? [])
        {
            // A sid found in both is summed: 100 for the place and 50 from the league make 150.
            // One found only in the league starts from 0.
            rewards[sid] = rewards.GetValueOrDefault(sid) + count;
        }

        InitMaterials(rewards);
        InitCards(rewards);
        emptyHolder.SetActive(rewards.Count == 0);
        GetRewardButton.Caption.Text = TextTranslate.GetTextByPath(rewards.Count > 0 ? SeasonTexts.Take : SeasonTexts.EndButton);
        SoundUtils.PlaySfx(SoundNames.SeasonReward);
    }

    public override void CloseWindow()
    {
        // The Init methods only append tiles, so leftovers would show up beside the next season's
        // reward.
        ClearItems();
        base.CloseWindow();
    }

    public void ClearItems()
    {
        cardsHolder.DestroyChildrenNow();
        materialsHolder.DestroyChildrenNow();
    }

    public void InitMaterials(Dictionary<int, int> rewards)
    {
        // RewardBreakdown calls the function once for each entry, so the holder gets exactly as
        // many tiles as there are materials and rarities.
        new RewardBreakdown(rewards, DataUtility.Rating.GetCurrentLeague()).Show(() => AddTile(materialsHolder, divided: false));
        // A reward that breaks down into nothing hides the heading along with the empty row.
        breakdownHolder.SetActive(materialsHolder.Children.Count > 0);
    }

    public void InitCards(Dictionary<int, int> rewards)
    {
        cardsHolder.SetActive(rewards.Count >= FewestItemsToList);
        if (cardsHolder.ActiveSelf)
        {
            foreach (var (index, (sid, count)) in rewards.Index())
            {
                // The divider joins a tile to the next one, so the last goes without: of three
                // tiles, those at 0 and 1 have it.
                AddTile(cardsHolder, divided: index < rewards.Count - 1).InitIconText(sid, $"{count}");
            }
        }
    }

    public void GetRewardRequest()
    {
        // Disarmed before sending, so a second tap cannot send a second request. ArmButton undoes
        // this on failure.
        GetRewardButton.OnClick = null;
        GetRewardButton.Face.Sprite = ManagerUtility.Sprite.inactiveSquareButton;
        ServerBridge.SendRequest(new GetSeasonRewardResponse(OpenReward) { OnFailed = ArmButton });
    }

    public void OpenReward(JObject jsondata)
    {
        // The stored result is replaced by an empty one as soon as the server has answered,
        // whether or not it granted anything.
        ManagerUtility.User.UserInfoData.statistic.seasonResult = new();
        var granted = jsondata.Data("sbonus").IntTable();
        CloseWindow();
        if (granted.Count > 0)
        {
            var chest = WindowChestOpen.Parameters([new ChestReward(SeasonChestSid, granted)], ChestReceiveSource.EventChest);
            // ShowNewSeason is handed on with the chest window here, but called directly when
            // nothing was granted.
            ManagerUtility.WindowManager.OpenWindowOnMenuLoad(WindowType.WindowChestOpen, chest, ShowNewSeason);
        }
        else
        {
            // An earlier request whose reply was lost may have been paid.
            ManagerUtility.User.GetUserState();
            ShowNewSeason();
        }
    }

    protected override void WhenEnabled() => ServerBridge.OnRequestLost += RequestLost;

    protected override void WhenDisabled() => ServerBridge.OnRequestLost -= RequestLost;

    /// <summary>
    /// Does nothing when there is no main window.
    /// </summary>
    private static void ShowNewSeason() => MainWindow.Instance?.ShowStartSeasonWindow();

    private static string RangeText(int upperEnd, int lowerEnd)
    {
        var lead = TextTranslate.GetTextByPath(SeasonTexts.RewardFor);
        // The podium is tried first and shown by name. Another positive start is shown with both
        // ends of its range, and 0 or less means a place without a prize.
        return Podium.Of(upperEnd) is { } podium ? $"{lead} <color=white>{TextTranslate.GetTextByPath(podium.NameKey)}</color=white>"
            : upperEnd > 0 ? $"{lead} {TextTranslate.Format(RatingTexts.Places, upperEnd, lowerEnd)}"
            : TextTranslate.GetTextByPath(SeasonTexts.NoPrizePlace);
    }

    private static ItemIconText AddTile(Node holder, bool divided)
    {
        // The delay is worked out before the tile joins the holder, so tiles appear in turn: the
        // first after 0.2, the third after 0.34.
        var tile = RewardTile(TileSize).Appearing(fromScale: 0.5f, delay: 0.2f + (0.07f * holder.Children.Count)).Spawn(holder);
        tile.ActivateDivider(divided);
        return tile;
    }

    private void ShowPlace(int position, bool taking, DataLeague? league)
    {
        playerPlaceText.Text = position != 0 ? $"{position}" : TextTranslate.GetTextByPath(SeasonTexts.NoPlace);
        // A player without a place sees the emblem in grey.
        placeEmblem.Grey = position != 0 ? 0 : 1;
        // The league's name is used only in taking mode, the one case in which OpenWindow looks a
        // league up.
        rewardDescription.Text = !taking ? TextTranslate.GetTextByPath(SeasonTexts.StillToBeWon)
            : position != 0 ? TextTranslate.Format(SeasonTexts.Result, position, league?.Name)
            : TextTranslate.Format(SeasonTexts.ResultWithoutPlace, league?.Name);
    }

    private void SetMode(bool taking)
    {
        // The window may be reopened after a request that left the button disarmed.
        ArmButton();
        GetRewardButton.SetActive(taking);
        closeButton!.SetActive(!taking);
        BackCloseButton.Interactable = !taking;
        // Together with the hidden close button and the disabled background, this shuts the last
        // way round the reward. The other flags keep their values.
        Flags = Flags with { ignoreHardwareBack = taking };
    }

    /// <summary>Without a connection the request never leaves, and hears of no failure.</summary>
    private void RequestLost(IRequest request)
    {
        // The event reports other lost requests too, and those must not arm this button.
        if (request is GetSeasonRewardResponse)
        {
            ArmButton();
        }
    }

    /// <summary>
    /// Used for a fresh opening, a failed request and a lost one, so the click and the look are
    /// always restored together.
    /// </summary>
    private void ArmButton()
    {
        GetRewardButton.OnClick = GetRewardRequest;
        GetRewardButton.Style = ButtonStyle.Primary;
    }
}
