/*
 * Fills the badge from a player and keeps it up to date during the battle. Init writes the fixed
 * details, sets the health bar to full and subscribes to two events. A change of health starts a
 * routine that moves the bar towards the player's current health frame by frame, and a change in
 * the spots held switches the indicators on or off. Build must have run first, since Init writes
 * to the widgets it creates.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>One player's badge: who they are, the health of their base and the spots that they hold.</summary>
public sealed partial class BattlePlayerView : Component
{
    private const string NoClanKey = "flash:1565877445778";
    private const float HealthDelay = 0.2f;
    private const float HealthSnap = 0.01f;

    /// <summary>The share of the way to the base's health that the bar covers in a frame.</summary>
    private const float progress = 0.3f;

    private readonly List<Node> spotsHeldIndicators = [];
    private Player player = null!;
    /// <summary>
    /// The share of health the bar shows now, which trails the player's real health while a routine
    /// is running.
    /// </summary>
    private float currentValue;

    public void Init(Player? shown)
    {
        // A seat without a player hides the badge, and nothing is subscribed.
        if (shown == null)
        {
            SetActive(false);
            return;
        }

        player = shown;
        var colour = ManagerUtility.Sprite.GetFractionColor(player.Fraction);
        baseHealthBar.Init(player.Fraction, player.playerLevel);
        baseHealthBar.Value = currentValue = 1f;
        player.Base?.Health.OnHealthChanged += HpUpdate;

        nameBackImage.Color = avatarFrame.Color = colour;
        playerName.Text = player.playerName;
        playerRating.Text = player.playerRating.Digits();

        // Whichever seat he has, the player at this device wears blue.
        var uniform = player.Fraction == BattleCore.Instance.PlayerFraction ? FractionType.Blue : FractionType.Red;
        heroAvatar.Sprite = ManagerUtility.Sprite.GetHeroAvatarSprite(player.playerHeroPreview, uniform);
        ShowClan(player.playerClanName);

        var spots = BattleCore.Instance.Spots;
        spotsHeldHolder.DestroyChildren();
        // The nodes have just been destroyed, so the list must let go of them before it takes the
        // new ones.
        spotsHeldIndicators.Clear();
        spotsHeldIndicators.AddRange(spots.spots.Select(_ => SpotHeldIndicator(colour).Spawn(spotsHeldHolder).Node));
        spots.OnChangeSpotsHold += SpotsHeldChange;
    }

    public void SpotsHeldChange(int playerHeldSpots, int enemyHeldSpots)
    {
        // The event counts from the view of the player at this device, so the badge picks the
        // number that belongs to its own side.
        var held = player.Fraction == BattleCore.Instance.PlayerFraction ? playerHeldSpots : enemyHeldSpots;
        foreach (var (index, indicator) in spotsHeldIndicators.Index())
        {
            // With 2 spots held out of 3, indexes 0 and 1 show and index 2 is hidden; which spots
            // they are is not shown.
            indicator.SetActive(index < held);
        }
    }

    /// <summary>
    /// The argument goes unused, as the routine reads the player's health itself.
    /// </summary>
    public void HpUpdate(int health) => StartRoutine(FollowHealth());

    private void ShowClan(string clan)
    {
        if (string.IsNullOrEmpty(clan))
        {
            playerClan.Saying(NoClanKey);
            clanImage.Sprite = ManagerUtility.Sprite.noClanSprite;
        }
        else
        {
            playerClan.Text = clan;
        }
    }

    private IEnumerator<Wait> FollowHealth()
    {
        yield return Wait.Seconds(HealthDelay);
        // The exact comparison can end the loop because the snap below assigns the very value of
        // the health.
        while (currentValue != player.Health)
        {
            // Health is read anew each frame, so a later hit moves the goal. From 1 towards 0.5
            // the bar goes to 0.85, then 0.745.
            var next = Maths.Lerp(currentValue, player.Health, progress);
            baseHealthBar.Value = currentValue = MathF.Abs(next - player.Health) < HealthSnap ? player.Health : next;
            yield return Wait.Frame;
        }
    }
}
