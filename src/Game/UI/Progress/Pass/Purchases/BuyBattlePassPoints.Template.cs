/*
 * Lays out the dialog that sells points and fills the fields that the purchase logic works with.
 * Build leaves the dialog hidden and its numbers empty; OpenBuyWindow shows it, and
 * SliderValueChanged writes the numbers. The fields are null until Build has run, so nothing else
 * may be called before it.
 */
namespace GaleFront.Game.UI.Progress.Pass.Purchases;

public sealed partial class BuyBattlePassPoints
{
    private Button MinusUnitButton = null!;
    private Button PlusUnitButton = null!;
    private Button MinusLevelButton = null!;
    private Button PlusLevelButton = null!;
    private PriceButton BuyProgressButton = null!;
    private Label currentLevelText = null!;
    private Label currentStarsText = null!;
    private Label starsAfterBuyText = null!;
    private Label progressToBuyText = null!;
    private Label newLevelAfterBuyText = null!;
    private Slider slider = null!;
    /// <summary>
    /// Marks the points already owned inside the slider's fill; OpenBuyWindow sets its share.
    /// </summary>
    private Image obtainedStartProgress = null!;

    /// <summary>
    /// The price button gets no handler here, because UpdateBuyTextFields assigns one to suit the
    /// amount and the player's money.
    /// </summary>
    public static BuyBattlePassPoints Build() => Kit.Dialog<BuyBattlePassPoints>(DialogSize.Medium, panel =>
    [
        Kit.Header(PassTexts.BuyPoints, panel.CloseBuyWindow),
        Kit.Row(
            Standing(PassTexts.Now, Kit.Heading("", Theme.SubtitleSize).Into(out panel.currentLevelText), out panel.currentStarsText),
            Kit.Icon("icon_arrow_right", 72),
            Standing(
                PassTexts.AfterPurchase,
                Kit.Row(
                    Kit.Heading(PassTexts.Level, Theme.SubtitleSize).Tinted(Theme.Gold),
                    Kit.Heading("", Theme.SubtitleSize).Tinted(Theme.Gold).Into(out panel.newLevelAfterBuyText)).Gap(12),
                out panel.starsAfterBuyText))
            .GrowWidth(),
        panel.PointsSlider(),
        Kit.Row(
            Kit.Button(PassTexts.Level, ButtonStyle.Secondary, panel.MinusLevelProgress, "icon_minus").Width(240).Into(out panel.MinusLevelButton),
            Kit.IconButton("icon_minus", ButtonStyle.Secondary, panel.MinusProgress).Into(out panel.MinusUnitButton),
            Kit.Row(Kit.Icon("icon_star_pass", 64), Kit.Heading("", Theme.TitleSize).Into(out panel.progressToBuyText))
                .Gap(8).Height(Theme.ButtonHeight).GrowWidth().On(PanelStyle.Well),
            Kit.IconButton("icon_plus", ButtonStyle.Secondary, panel.PlusProgress).Into(out panel.PlusUnitButton),
            Kit.Button(PassTexts.Level, ButtonStyle.Secondary, panel.PlusLevelProgress, "icon_plus").Width(240).Into(out panel.PlusLevelButton))
            .GrowWidth(),
        Kit.PriceButton(ButtonStyle.Primary, caption: PassTexts.Buy).Width(440).Into(out panel.BuyProgressButton),
    ]).Hidden();

    /// <summary>
    /// Makes one of the two panels, before and after the purchase. The stars label is assigned
    /// inside the argument list, which sets the out parameter before the method returns.
    /// </summary>
    private static LinearLayout Standing(string caption, Component level, out Label stars) => Kit.Column(
        Kit.Note(caption),
        level,
        Kit.Row(Kit.Icon("icon_star_pass", 44), stars = Kit.Heading("", Theme.LeadSize)).Gap(8))
        .Gap(4).Pad(Theme.Gap).GrowWidth().On(PanelStyle.Well);

    private Slider PointsSlider()
    {
        // The callback reads progressInfo and battlePass, so the slider must not report a change
        // before OpenBuyWindow has set them.
        slider = Kit.Slider(SliderValueChanged).GrowWidth();
        // Points are sold whole, and the unit buttons step by one.
        slider.WholeNumbers = true;
        slider.Fill!.Holding(Kit.Image("ui_fill").Tinted(Theme.Energy).Fill().Into(out obtainedStartProgress));
        return slider;
    }
}
