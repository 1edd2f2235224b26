/*
 * Adds a padlock and a ticket check to the reward cell. Init shows the lock while the ticket is
 * missing, and a tap then goes to OnTicketNeed instead of the server. PlayUnlock rattles the
 * closed lock, then swaps in the open one, which fades amid sparks. Meanwhile unlockStarted keeps
 * another Init from hiding the lock before the rattle is over.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Effects;

namespace GaleFront.Game.UI.Progress.Pass.Cells;

/// <summary>A level's elite reward, under a padlock until the season's ticket is owned.</summary>
public sealed class PremiumReward : BPRewardBase
{
    private const float RattleTime = 0.9f;

    private Image eliteLockImage = null!;
    private Tween lockTween = null!;
    private Tween lockAlphaTween = null!;
    private UiParticles lockSparks = null!;
    private bool unlockStarted;

    public override BattlePassRewardType BattlePassRewardType => BattlePassRewardType.Elite;

    public override bool IsTaken => reward.eliteTaken;

    /// <summary>
    /// Goes by the alpha, so it stays true through the rattle and the fade, until the lock is
    /// wholly clear.
    /// </summary>
    public bool ShowsLock => eliteLockImage.Alpha > 0;

    protected override AnalyticsEventType AnalyticsEventType => AnalyticsEventType.PremiumBattlePassRewardTaken;

    protected override Dictionary<int, int>? rewards => reward.eliteRewards;

    protected override bool IsOpen => DataUtility.BattlePasses.IsTicketBought;

    public static PremiumReward Build()
    {
        var cell = Build(new PremiumReward(), "pass_cell_elite", iconsRise: -16);
        // The second number of each curve point is a share of the way from 1 to 1.6: 0.5 gives a
        // scale of 1.3, the dip to 0.2 gives 1.12, and the last point leaves the lock at 1.6.
        cell.lockTween = new TweenScale(1, 1.6f) { Duration = RattleTime, Curve = Curve.Smooth((0, 0), (0.25f, 0.5f), (0.4f, 0.2f), (0.6f, 0.7f), (0.75f, 0.4f), (1, 1)) };
        cell.lockAlphaTween = new TweenAlpha { To = 0, Duration = 0.5f, Curve = Curve.EaseIn };
        return cell.Holding(Kit.Box(
            Fireworks.Scatter(260, 14).Tinted(Theme.Gold).Into(out cell.lockSparks),
            Kit.Icon("icon_lock", 60).With(cell.lockTween).With(cell.lockAlphaTween).Into(out cell.eliteLockImage))
            .Size(60, 60).At(Anchor.Top, 0, 20));
    }

    public override void Init(LevelReward rewardInfo, int seasonID, bool levelReached, Action? ticketNeedAction, float iPadScaling)
    {
        base.Init(rewardInfo, seasonID, levelReached, ticketNeedAction, iPadScaling);
        if (!IsOpen)
        {
            ShowLock();
        }
        else if (!unlockStarted)
        {
            // The end of the fade is alpha 0, so an owned ticket hides the lock at once, without
            // the animation.
            lockAlphaTween.StopAtEnd();
        }
    }

    public override void GetReward()
    {
        if (IsOpen)
        {
            base.GetReward();
        }
        else
        {
            OnTicketNeed?.Invoke();
        }
    }

    public void PlayUnlock()
    {
        unlockStarted = true;
        ShowLock();
        lockTween.Restart();
        After(RattleTime, () =>
        {
            eliteLockImage.Sprite = ManagerUtility.Sprite.unlockedSprite;
            lockAlphaTween.Restart();
            lockSparks.Play();
            unlockStarted = false;
        });
    }

    /// <summary>
    /// A cell that is switched off in mid-rattle skips to the end of the fade, so it does not come
    /// back with a closed lock on an owned track.
    /// </summary>
    protected override void WhenDisabled()
    {
        if (unlockStarted)
        {
            unlockStarted = false;
            lockAlphaTween.StopAtEnd();
        }
    }

    private void ShowLock()
    {
        // Undoes what an earlier unlock leaves behind: the open sprite, the scale of 1.6 and the
        // alpha of 0.
        eliteLockImage.Sprite = ManagerUtility.Sprite.lockedSprite;
        lockTween.StopAtBeginning();
        lockAlphaTween.StopAtBeginning();
    }
}
