/*
 * Celebrates the player's current league with its emblem, its name and a row of reward tiles.
 * Build lays out the window once with empty holders, and OpenWindow fills them from the current
 * league and sets the effects going. It clears the old tiles and restarts the animations itself,
 * so the same window can be opened again for a later league.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Promotion;

/// <summary>Welcomes the player to a qualifying league, and shows the chests and cards that it opens up.</summary>
public sealed class WindowLeagueReached : Window
{
    /// <summary>
    /// Shared by the emblem's fall, the banners' delay, the shockwave and the sparks. They are
    /// timed to one another, so change them together through this value.
    /// </summary>
    private const float EmblemFallTime = 0.35f;
    private const float FirstItemDelay = 0.6f;
    private const float ItemInterval = 0.12f;

    private Image leagueImage = null!;
    private Label leagueTitleText = null!;
    private Node itemsHolder = null!;
    private Node fireworks = null!;

    public static WindowLeagueReached Build() => Kit.Page<WindowLeagueReached>(window =>
    [
        Kit.Box(
                Kit.Rays(Theme.Gold.WithAlpha(0.26f), 1500),
                Kit.Glow(Theme.Gold.WithAlpha(0.5f), 900),
                Kit.Icon("league_banners").Size(860, 340).Appearing(fromScale: 0.3f, delay: EmblemFallTime),
                Kit.Icon("ui_clear", 304).Slamming(EmblemFallTime).Into(out window.leagueImage),
                Kit.Box(Fireworks.Shockwave(EmblemFallTime), Fireworks.Sparks(EmblemFallTime), Fireworks.Confetti()).Into(out window.fireworks))
            .At(Anchor.Center, 0, 292),
        Kit.Heading(PromotionTexts.NewLeague, Theme.SubtitleSize).Set(title => (title.AllCaps, title.Gradient) = (true, Theme.Brass)).At(Anchor.Center, 0, 484),

        // The middle of the screen is left to the toast that says that the league's maps have arrived.
        Kit.Ribbon(Kit.Title().Into(out window.leagueTitleText), 960).At(Anchor.Center, 0, 96),
        Kit.Scroll(Axis.Horizontal, Kit.Row().Gap(24).Into(out window.itemsHolder)).Size(1760, 360).At(Anchor.Center, 0, -196)
            .Set(list => list.Content.Pivot = new Vector2(0.5f)),
        Kit.Button(PromotionTexts.Onwards, ButtonStyle.Primary, window.CloseWindow).Width(440).At(Anchor.Center, 0, -452).Named("CloseButton"),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without a current league there is nothing to show, so the window closes again. The base
        // call comes first, so it is an opened window that gets closed.
        if (DataUtility.Rating.GetCurrentLeague() is not { } league)
        {
            CloseWindow();
            return;
        }

        leagueTitleText.Text = league.GetLeagueName();
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(league.IconName);
        // Has to precede AddItem, which works out each tile's delay from the number of children
        // already in the holder.
        itemsHolder.DestroyChildrenNow();
        AddItem().InitChestReward();
        league.CardsPoolSid.ForEach(sid => AddItem().InitCardUnlock(sid));
        // Goes back to the first tile, as an earlier opening may have left the list scrolled. The
        // lookup relies on the holder lying inside the scroll that Build wraps around it.
        itemsHolder.GetInParents<ScrollView>()!.HorizontalPosition = 0;
        leagueImage.Node.GetAll<Tween>().ForEach(tween => tween.Restart());
        fireworks.GetAllInChildren<UiParticles>().ForEach(particles => particles.Play());
        SoundUtils.PlaySfx(SoundNames.LeagueReached);
    }

    /// <summary>
    /// The delay is worked out before Spawn adds the tile, so the count covers only the earlier
    /// ones: the chests appear after 0.6 seconds, the first card after 0.72 and the second after
    /// 0.84.
    /// </summary>
    private LeagueRewardItem AddItem() =>
        LeagueRewardItem.Build().Appearing(fromScale: 0.5f, FirstItemDelay + (ItemInterval * itemsHolder.Children.Count)).Spawn(itemsHolder);
}
