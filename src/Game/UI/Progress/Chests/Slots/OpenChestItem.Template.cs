/*
 * Builds a chest slot as a stack of looks that share one place: empty, ready to unlock, in
 * progress, free to take and opened, with a chest picture, a skip price and a countdown on top.
 * Build leaves the empty look on and hides the others, so a new slot reads as empty until its
 * state is set. FallingCopy adds a second chest picture that flies into the slot, with a scatter
 * of sparks for the landing.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

public sealed partial class OpenChestItem
{
    private const float IconSize = 150;
    /// <summary>
    /// Counted from the start of the fall: the dive waits 0.8 seconds and takes the remaining 0.4.
    /// It has to stay above 0.8, or the dive would have no time left.
    /// </summary>
    private const float LandingTime = 1.2f;
    private const int TimerFrames = 8;

    /// <summary>
    /// Shared by the resting picture and the end of the dive. As both pictures also have the size
    /// IconSize, the falling copy ends up exactly over the real one.
    /// </summary>
    private static readonly Vector2 IconPlace = new(0, 8);

    private readonly Sprite timerIcon_Start = Pictures.Get("icon_clock");
    /// <summary>
    /// The same picture as the first of the animator's frames, so the still icon and the animation
    /// begin alike.
    /// </summary>
    private readonly Sprite timerIcon_Progress = Pictures.Get("chest_timer_0");
    private readonly Sprite timerIcon_Ready = Pictures.Get("icon_check");

    private Image ChestIcon = null!;
    private Tween eagerness = null!;
    private Image fallingChest = null!;
    private Node fallingChestHolder = null!;
    private TweenPositionUI appearChestPositionTween = null!;
    private UiParticles landingSparks = null!;
    private Node NoChestView = null!;
    private Node ReadyToOpewView = null!;
    private Node FreeTakeView = null!;
    private Node OpenProgressView = null!;
    private Node OpenedView = null!;
    private Node skipHolder = null!;
    private Node speedUpPriceHolder = null!;
    private Label speedUpPriceText = null!;
    private Node freeSpeedUpPriceText = null!;
    private Node TimerHolder = null!;
    private Label timerText = null!;
    private Image timerIcon = null!;
    private ImageAnimator timerAnimator = null!;

    public static OpenChestItem Build()
    {
        // The free and the opened look are drawn alike but kept as separate nodes, so each state
        // can be switched on its own.
        var slot = Kit.Widget<OpenChestItem>(slot =>
        [
            EmptyLook().Into(out slot.NoChestView),
            SlotLook.Waiting(ButtonStyle.Secondary, ChestTexts.Unlock, Theme.Edge).Into(out slot.ReadyToOpewView).Hidden(),
            SlotLook.Waiting(ButtonStyle.Blue, ChestTexts.SpeedUp, Theme.Rare).Into(out slot.OpenProgressView).Hidden(),
            SlotLook.Ready().Into(out slot.FreeTakeView).Hidden(),
            SlotLook.Ready().Into(out slot.OpenedView).Hidden(),
            Kit.Icon((Sprite?)null, IconSize).At(Anchor.Center, IconPlace.X, IconPlace.Y).Into(out slot.ChestIcon).With(slot.eagerness = SlotLook.Wiggle()),
            slot.SkipPrice().At(Anchor.BottomRight, 8, SlotLook.FooterTop + 2).Into(out slot.skipHolder).Hidden(),
            slot.Countdown().At(Anchor.Top, 0, -12).Into(out slot.TimerHolder).Hidden(),
            slot.FallingCopy().Into(out slot.fallingChestHolder).Hidden(),
            Fireworks.Scatter(420, 20).Tinted(Theme.Gold).Into(out slot.landingSparks),
        ]);
        Kit.Tappable(slot.Size(204, SlotLook.Height), slot.Interact);
        return slot;
    }

    private static Image EmptyLook() => Kit.Panel(
        PanelStyle.Well,
        Kit.Icon("chest_slot_empty", 128).At(Anchor.Center, 0, 20),
        Kit.Note(ChestTexts.Slot).Height(40).Along(Anchor.Bottom, 22, 12)).Fill();

    /// <summary>
    /// The gold price and the word for free are kept in separate fields, so that one can be shown
    /// without the other in the same row.
    /// </summary>
    private LinearLayout SkipPrice() => Kit.Row(
            Kit.Icon("chest_skip", 26),
            Kit.Row(Kit.Icon("icon_gold", 30), Kit.Heading("", Theme.SmallSize).Into(out speedUpPriceText)).Gap(2).Into(out speedUpPriceHolder),
            Kit.Heading(ChestTexts.Free, Theme.SmallestSize).Tinted(Theme.Good).Into(out freeSpeedUpPriceText))
        .Gap(4).Pad(new Insets(10, 0)).Height(36).On("ui_pill", Theme.Ink.WithAlpha(0.85f));

    private LinearLayout Countdown()
    {
        // Made before the row, which attaches it to the icon. Eight frames at 6 a second take
        // about 1.3 seconds a round, and PlayOnEnable is off, so the icon keeps still until the
        // animation is started.
        timerAnimator = new ImageAnimator { PlayOnEnable = false, Fps = 6, spritesList = [.. Enumerable.Range(0, TimerFrames).Select(frame => Pictures.Get($"chest_timer_{frame}"))] };
        return SlotLook.Tab(Kit.Icon(timerIcon_Start, 40).Into(out timerIcon).With(timerAnimator), Kit.Heading("", Theme.CaptionSize).Into(out timerText));
    }

    /// <summary>Pops up over the map, shows itself for a moment, and dives into the slot.</summary>
    private Box FallingCopy()
    {
        // Land is called when the dive ends, at 0.8 + 0.4 = 1.2 seconds. The rays and the glow are
        // gone by 1.0, so the chest arrives without them.
        appearChestPositionTween = new TweenPositionUI { to = IconPlace, Delay = 0.8f, Duration = LandingTime - 0.8f, Curve = Curve.EaseIn, OnFinished = Land };
        // Each pair is a share of FallTime and a scale: the chest swells to 2.7, hovers near 2.4,
        // is squeezed to 0.86 at the moment of landing and settles at 1. The landing key is
        // LandingTime / FallTime and must stay between its neighbours at 0.53 and 0.9, which holds
        // for a FallTime from about 1.34 to 2.26 seconds.
        var appearChestScaleTween = new TweenScale(0, 1)
        {
            Duration = FallTime,
            Curve = Curve.Smooth((0, 0), (0.16f, 2.7f), (0.26f, 2.3f), (0.53f, 2.4f), (LandingTime / FallTime, 0.86f), (0.9f, 1.1f), (1, 1)),
        };
        return Kit.Box(
                Kit.Box(Kit.Rays(Theme.Gold, 300), Kit.Glow(Theme.Gold, 240)).With(new TweenAlpha { To = 0, Delay = 0.7f, Duration = 0.3f }),
                Kit.Icon((Sprite?)null, IconSize).Into(out fallingChest))
            .With(appearChestPositionTween).With(appearChestScaleTween);
    }
}
