/*
 * Shows one division on the map and handles its reward. Init fills in the badge, the rating and
 * the reward and starts tracking; SetDisplayMode then picks which of the three badges is seen. A
 * tap on the pin opens the league's window, while a tap on the reward sends a request or, if the
 * rating is too low, runs a timed hint. The reward is hidden only when the server's answer calls
 * OnRewardTaken.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.UI.Framework.Helpers;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The pin of one division: its badge, the rating at which it begins, and its reward until that is taken.</summary>
public partial class DivisionItem : TrackItem
{
    /// <summary>A division that begins higher keeps its rating secret until the player gets there.</summary>
    private const int HighestRatingShown = 999;
    private const float HintTime = 3;

    protected Label ratingText = null!;
    protected DataLeague? leagueData;

    private readonly NoDragButton noDragButton = new();
    private readonly TweenAlphaUI alphaTween = Fade();
    private readonly TweenAlphaUI rewardHintTween = Fade();

    private Image divisionIconPassed = null!, divisionIconCurrent = null!, divisionIconLocked = null!;
    private List<Node> takeableRewardObjects = [], untakeableRewardObjects = [];
    private Node rewardHolder = null!;
    private Image rewardCardRarity = null!;
    private Label rewardCardCount = null!;
    private Button takeRewardBtn = null!;
    /// <summary>
    /// Not null exactly while a hint is running, which also keeps a second one from starting.
    /// </summary>
    private Routine? hint;
    private bool initialized;
    /// <summary>
    /// Set by CheckReward and read on a tap, so it reflects the rating at the last Init.
    /// </summary>
    private bool ratingReached;

    /// <summary>Counted from 1.</summary>
    public int divisionID { get; protected set; }

    public virtual void Init(DataLeague? leagueData, int ratingValue, Node trackTarget, int divisionId)
    {
        ArgumentNullException.ThrowIfNull(leagueData);
        (this.leagueData, divisionID) = (leagueData, divisionId);
        divisionIconPassed.Sprite = divisionIconCurrent.Sprite = divisionIconLocked.Sprite =
            ManagerUtility.Sprite.GetLeagueDivisionSprite(leagueData.IconName, divisionId);
        // The limit is the larger of 999 and the player's rating. At a rating of 400, a division
        // from 900 shows its number and one from 1200 shows question marks; at 1200 that one shows
        // too.
        ratingText.Text = ratingValue > Math.Max(HighestRatingShown, DataRating.PlayerRating) ? "???" : $"{ratingValue}";
        CheckReward(leagueData);
        StartTracking(trackTarget);
    }

    public virtual void SetDisplayMode(DivisionItemMode newMode)
    {
        // A mode without a look, such as NotDefined, leaves both the badges and the text colour as
        // they were.
        if (!ColourText(newMode))
        {
            return;
        }

        divisionIconPassed.SetActive(newMode == DivisionItemMode.PassedDivision);
        divisionIconCurrent.SetActive(newMode == DivisionItemMode.CurrentDivision);
        divisionIconLocked.SetActive(newMode == DivisionItemMode.LockedDivision);
    }

    public void TakeDivisionReward()
    {
        if (ratingReached)
        {
            ServerBridge.SendRequest(new GetDivisionRewardResponse(leagueData!.ID, divisionID, OnRewardTaken));
        }
        else
        {
            // Further taps while the hint is up do nothing; they neither restart nor prolong it.
            hint ??= StartRoutine(ShowHint());
        }
    }

    /// <summary>A training point has no league to show.</summary>
    public void OpenLeaguesWindow()
    {
        if (leagueData is not null)
        {
            MainWindow.Instance?.OpenLeaguesWindow(leagueData.ID);
        }
    }

    protected override void WhenCreated()
    {
        alphaTween.ResetToEnd();
        noDragButton.OnClick += OpenLeaguesWindow;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        StopHint();
        if (!initialized)
        {
            // Done on the first disabling only; later ones leave the tween alone.
            alphaTween.StopAtEnd();
        }

        initialized = true;
    }

    /// <summary>False for a mode that has no look.</summary>
    protected bool ColourText(DivisionItemMode mode)
    {
        var material = mode switch
        {
            DivisionItemMode.PassedDivision => ManagerUtility.Sprite.textMaterialCommon,
            DivisionItemMode.CurrentDivision => ManagerUtility.Sprite.textMaterialGreen,
            DivisionItemMode.LockedDivision => ManagerUtility.Sprite.textMaterialRed,
            _ => null,
        };
        ratingText.Material = material ?? ratingText.Material;
        return material is not null;
    }

    /// <summary>
    /// Relies on divisionID being set already. The reward is hidden if the division has no data,
    /// begins at 0 or has had its reward taken.
    /// </summary>
    private void CheckReward(DataLeague league)
    {
        StopHint();
        if (league.GetDivisionData(divisionID) is not { min: not 0 } divisionData || ManagerUtility.User.CheckDivisionRewardTaken(league.ID, divisionID))
        {
            rewardHolder.SetActive(false);
            return;
        }

        ratingReached = DataRating.PlayerRating >= divisionData.min;
        // Starting from full size makes the zoom tween change nothing, so a reward that can be
        // taken stays visible from afar; any other shrinks to nothing.
        rewardZoomTween.From = ratingReached ? Vector3.One : Vector3.Zero;
        takeableRewardObjects.ForEach(part => part.SetActive(ratingReached));
        untakeableRewardObjects.ForEach(part => part.SetActive(!ratingReached));
        rewardCardCount.Text = $"x{divisionData.cardReward.count}";
        rewardCardRarity.Sprite = ManagerUtility.Sprite.GetRandomCardByRarity(divisionData.cardReward.rarity);
    }

    private void OnRewardTaken()
    {
        ManagerUtility.User.SetDivisionRewardTaken(leagueData!.ID, divisionID);
        // The answer may come after the pin has gone, so the taking is recorded first and the
        // holder is touched only if it still exists.
        rewardHolder.OrNull()?.SetActive(false);
    }

    private IEnumerator<Wait> ShowHint()
    {
        // Over the neighbouring pins.
        Node.MoveToLastSibling();
        rewardHintTween.SetActive(true);
        rewardHintTween.Restart();
        yield return Wait.Seconds(HintTime);
        // Playing in reverse must begin from the fully shown state, so the tween is put at its end
        // first.
        rewardHintTween.ResetToEnd();
        rewardHintTween.PlayReverse();
        yield return Wait.Seconds(rewardHintTween.Duration);
        rewardHintTween.SetActive(false);
        hint = null;
    }

    /// <summary>
    /// Stopping the routine skips its last steps, so the hint plate has to be hidden here. Init and
    /// disabling both come through here.
    /// </summary>
    private void StopHint()
    {
        if (hint is null)
        {
            return;
        }

        CoroutineTools.StopAndNullCoroutine(ref hint, this);
        rewardHintTween.SetActive(false);
    }
}
