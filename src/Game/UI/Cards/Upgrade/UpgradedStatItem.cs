/*
 * Shows one improved stat as a row of old value, arrow and new value, which grow in one after
 * another. Init fills the row and hides its holder, Show starts the entrance tweens, and the end
 * of the new value's tween starts Count, which runs the number up. ShowInstantly and StopTicking
 * jump to the final number instead. Init must come before Show, because it supplies the values and
 * rewinds the tweens, and it can fill the same row again for another stat.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Info;

namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>A stat that an upgrade improved: the old value, an arrow, and the new value counting its way there.</summary>
public sealed class UpgradedStatItem : Component
{
    public const float Height = 120;

    private const int CountFrames = 60;
    private const float CountDelay = 0.05f;
    private const float Stagger = 0.1f;

    /// <summary>
    /// Holds the growth and fade tweens of the three parts, so that Init can rewind them and Show
    /// can restart them together.
    /// </summary>
    private readonly List<Tween> tweens = [];
    private readonly List<Label> names = [];
    private readonly List<Image> icons = [];
    private Node holder = null!;
    private Tween newHolderScaleTween = null!;
    private Label oldValueText = null!;
    private Label newValueText = null!;
    private Label upgradeValueText = null!;
    private float oldValue;
    private float newValue;
    private bool showed;

    public StatType currentStat { get; private set; }

    public static UpgradedStatItem Build() => Kit.Widget<UpgradedStatItem>(row =>
    [
        Kit.Row(
                row.Entering(row.Side(PanelStyle.Plain, Kit.Heading("", Theme.SubtitleSize).Into(out row.oldValueText)).Width(384), 0, out _),
                row.Entering(Kit.Icon("icon_arrow_right", 56), Stagger, out _),
                row.Entering(
                    row.Side(PanelStyle.Accent, Kit.Heading("", Theme.SubtitleSize).Into(out row.newValueText), Kit.Heading().Tinted(Theme.Good).Into(out row.upgradeValueText)).GrowWidth(),
                    2 * Stagger,
                    out row.newHolderScaleTween))
            .Fill().Into(out row.holder),
    ]).Height(Height).GrowWidth();

    public void Init(int stat, float oldValue, float newValue)
    {
        (currentStat, this.oldValue, this.newValue, showed) = ((StatType)stat, oldValue, newValue, false);
        holder.SetActive(false);
        tweens.ForEach(tween => tween.StopAtBeginning());
        names.ForEach(name => name.Text = TextTranslate.GetTitleForSid(stat));
        icons.ForEach(icon => icon.Sprite = ManagerUtility.Sprite.GetStatSprite(currentStat));
        oldValueText.Text = newValueText.Text = CardStats.Format(currentStat, oldValue);
        upgradeValueText.Text = "";
        // Counting waits for the last part to finish growing. The handler is set on each Init
        // because ShowInstantly removes it.
        newHolderScaleTween.SetOnFinished(() => StartRoutine(Count()));
    }

    public void Show()
    {
        showed = true;
        holder.SetActive(true);
        tweens.ForEach(tween => tween.Restart());
    }

    public void ShowInstantly()
    {
        // The handler goes first: otherwise a growth tween still running would finish later and
        // start the count again from the old value.
        newHolderScaleTween.ClearOnFinished();
        if (!showed)
        {
            Show();
        }

        StopTicking();
    }

    public void StopTicking()
    {
        StopAllRoutines();
        ShowValue(newValue);
    }

    private IEnumerator<Wait> Count()
    {
        yield return Wait.Seconds(CountDelay);
        // The loop stops one frame short, and the exact value is written after it. From 10 to 16,
        // frame 30 of 60 shows 13 with a gain of 3.
        for (var frame = 1; frame < CountFrames; frame++)
        {
            ShowValue(float.Lerp(oldValue, newValue, (float)frame / CountFrames));
            yield return Wait.Frame;
        }

        ShowValue(newValue);
    }

    /// <summary>
    /// The gain is measured from the old value, so it grows along with the number that is counting.
    /// </summary>
    private void ShowValue(float value) =>
        (newValueText.Text, upgradeValueText.Text) = (CardStats.Format(currentStat, value), CardStats.FormatGain(currentStat, value - oldValue));

    private Image Side(PanelStyle style, params ReadOnlySpan<Component> values) => Kit.Panel(
            style,
            Kit.Icon((Sprite?)null, 76).At(Anchor.Left, 20).Set(icons.Add),
            Kit.Label("", Theme.CaptionSize).Tinted(Theme.QuietText).Aligned(Anchor.TopLeft).Fill(new Insets(112, 14, 16, 0)).Set(names.Add),
            Kit.Row(values).Aligned(Anchor.Left).Fill(new Insets(112, 44, 16, 12)))
        .Height(Height).Set(panel => panel.RaycastTarget = false);

    private Image Entering(Image widget, float delay, out Tween growth)
    {
        growth = new TweenScale(0.6f, 1) { Delay = delay, Curve = Curve.EaseOutBack };
        tweens.AddRange(growth, new TweenAlpha { From = 0, Delay = delay, Duration = 0.15f });
        // The last tween in the list is the fade added just above, so this attaches both new
        // tweens to the widget.
        return widget.With(new FadeGroup()).With(growth).With(tweens[^1]);
    }
}
