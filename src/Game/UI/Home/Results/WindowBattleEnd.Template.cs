/*
 * Lays out the result screen and times its entrance. Build creates what both outcomes share and
 * leaves SkullHolder empty; ShowResult then puts the emblem from VictorySkull or DefeatSkull into
 * it. Those two are put together from Emblem, Blade, Mirrored and Unfold, with delays counted from
 * the emblem's landing. FitRewards runs later, once the reward cards exist.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Home.Results;

public sealed partial class WindowBattleEnd
{
    /// <summary>The emblem takes this long to land; the rest unfolds from that moment.</summary>
    private const float LandingTime = 0.3f;

    private const float EmblemHeight = 322;
    private const float RewardsWidth = 1800;
    private const float RewardGap = 24;

    /// <summary>
    /// The return button starts inactive, which is also what makes canClose false at first. The
    /// chest's window is built in as the last child, and WhenCreated hides it.
    /// </summary>
    public static WindowBattleEnd Build() => Kit.Widget<WindowBattleEnd>(window =>
    [
        Kit.Shade().Tinted(Theme.Ink.WithAlpha(0.8f)).Playing(new TweenAlpha { From = 0, To = 0.8f, Duration = LandingTime }),
        Kit.Box(Kit.Glow(Theme.Gold, 1300), Kit.Rays(Theme.Gold, 1500)).At(Anchor.Center, 0, EmblemHeight).Playing(Unfold(0, 0.7f, Curve.EaseOut)).Into(out window.VictoryShine),
        Kit.Box().At(Anchor.Center, 0, EmblemHeight).Into(out window.SkullHolder),
        Kit.Image("result_flag_victory").At(Anchor.Center, 0, 70).Into(out window.ResultFlagImage)
            .Playing(new TweenScale { From = new(0, 1, 1), Delay = LandingTime, Duration = 0.4f, Curve = Curve.EaseOutBack }).Holding(
                Caption(HomeTexts.Victory, Theme.Brass).Into(out window.ResultWinText),
                Caption(HomeTexts.Defeat, Theme.Steel).Into(out window.ResultLoseText)),
        Kit.Row().Gap(RewardGap).Aligned(Anchor.Left).At(Anchor.Center, 0, -206).Height(BattleRewardItem.Height).Into(out window.rewardsHolder),
        Kit.Heading("", Theme.BodySize).Tinted(Theme.QuietText).At(Anchor.TopLeft, 48, 40).Into(out window.resultText),
        Kit.Button(HomeTexts.ReturnToFront, ButtonStyle.Primary, window.FinishBattle).Size(440, 108).At(Anchor.Center, 0, -450)
            .Set(button => button.Interactable = false).Appearing(delay: LandingTime).Into(out window.returnButton),
        window.windowChestInfo = WindowChestInfo.Build(),
    ]).Fill();

    private static Box VictorySkull() => Emblem(
        Fireworks.Shockwave(),
        Fireworks.Confetti(),
        Mirrored(() => Kit.Image("result_wing").At(Anchor.Center, -110, -176).Pivot(Anchor.BottomRight).Playing(Unfold(0, 0.45f, Curve.EaseOutBack))
            .Playing(new TweenRotation { From = new(0, 0, 8), To = new(0, 0, 2), Duration = 1.3f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong })),
        Mirrored(() => Blade("result_sword", 46)),
        Kit.Image("result_skull_victory").Size(292, 310),
        Fireworks.Sparks());

    /// <summary>
    /// The skull starts to tilt at 0.65, just before the swords stop turning at 0.7.
    /// </summary>
    private static Box DefeatSkull() => Emblem(
        Kit.Glow(Theme.Bad.WithAlpha(0.55f), 1100),
        Fireworks.Embers(),
        Mirrored(() => Blade("result_sword_broken", 58)),
        Kit.Image("result_skull_defeat").Size(292, 310).Playing(new TweenRotation { To = new(0, 0, -9), Delay = LandingTime + 0.35f, Duration = 0.5f, Curve = Curve.EaseOutBack }));

    /// <summary>
    /// ShowResult requires the tween that the slam puts on this box, and acts on its end.
    /// </summary>
    private static Box Emblem(params ReadOnlySpan<Component> parts) => Kit.Box(parts).Named("Emblem").Slamming(LandingTime);

    private static Image Blade(string picture, float angle) => Kit.Image(picture).Size(168, 672).At(Anchor.Center, 0, -44).Playing(Unfold(0, 0.2f, Curve.EaseOut))
        .Playing(new TweenRotation { To = new(0, 0, angle), Delay = LandingTime, Duration = 0.4f, Curve = Curve.EaseOutBack });

    /// <summary>
    /// Takes a function because it needs two separate copies; the second is flipped by its X scale
    /// of -1, so a wing at -110 gets a twin at 110.
    /// </summary>
    private static Box Mirrored(Func<Component> half) => Kit.Box(half(), Kit.Box(half()).Set(twin => twin.Node.LocalScale = new(-1, 1, 1)));

    private static Label Caption(string text, TextGradient finish) =>
        Kit.Title(text).FontSize(Theme.BannerSize).Set(caption => caption.Gradient = finish).Fill(new Insets(200, 14, 200, 58)).Playing(Unfold(0.2f, 0.35f, Curve.EaseOutBack));

    /// <summary>
    /// With LandingTime at 0.3, an afterLanding of 0.2 and a duration of 0.35 start the tween at
    /// 0.5 and end it at 0.85.
    /// </summary>
    private static TweenScale Unfold(float afterLanding, float duration, Curve curve) => new(0, 1) { Delay = LandingTime + afterLanding, Duration = duration, Curve = curve };

    /// <summary>Makes room for all the rewards at once, so that none moves when the next comes up.</summary>
    private void FitRewards(List<BattleRewardItem> rows)
    {
        rewardsHolder.WidthSizing = Sizing.Fixed;
        // Each card brings a gap and the last gap is taken off: a chest and two materials give 424
        // + 272 + 272 - 24 = 944. With no cards the sum is -24, and the lower bound of 1 keeps the
        // division below valid.
        rewardsHolder.Width = Math.Max(1, rows.Sum(row => row.RectNode.Width + RewardGap) - RewardGap);
        // Seven materials need 1880, so they shrink to about 0.957; a narrower row is not
        // enlarged.
        rewardsHolder.LocalScale = new Vector3(Math.Min(1, RewardsWidth / rewardsHolder.Width));
    }
}
