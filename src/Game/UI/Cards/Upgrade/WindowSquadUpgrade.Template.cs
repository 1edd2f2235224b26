/*
 * Builds the page's layout and stores the widgets that the window's logic later fills, shows or
 * hides. Stage makes the left panel with the card's looks and its description, and Parameters
 * makes the right panel with the stats and the row of buttons. Build calls both while the page is
 * being made, so the widget fields are set before a card is shown. The buttons and links are wired
 * here to the window's own methods.
 */
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Previews;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Cards.Upgrade;

public sealed partial class WindowSquadUpgrade
{
    private const float PageWidth = 1856;
    private const float PageHeight = 904;
    private const float StageWidth = 560;

    /// <summary>
    /// This holder and the two below are the tabs that SetTab picks by number.
    /// </summary>
    private Node parametersHolder = null!;
    private Node historyHolder = null!;
    private Node skinsHolder = null!;
    private Label historyText = null!;
    private CardInfo cardInfo = null!;
    private UnitsPreview unitsPreview = null!;
    private Image figure = null!;
    private Image halo = null!;
    private Image rays = null!;
    private Node expRewardHolder = null!;
    private Label expRewardForUpgrade = null!;
    private KitButton equipCardButton = null!;
    private PriceButton upgradeButton = null!;
    private UpgradeButton price = null!;
    private Node updateBlinkEffect = null!;

    public static WindowSquadUpgrade Build() => Kit.Page<WindowSquadUpgrade>(window =>
    [
        Kit.Box(Kit.Row(window.Stage(), window.Parameters()).Size(PageWidth, PageHeight)).Fill(MainWindow.PageArea),
    ]);

    /// <summary>
    /// The model preview and the still picture share one well, and ShowLooks activates one of them
    /// at a time. The bottom inset of 216 leaves room for the description, which is 184 high and
    /// sits 20 above the edge.
    /// </summary>
    private Image Stage() => Kit.Panel(
        PanelStyle.Plain,
        Kit.Box(
                Kit.Box(Kit.Rays(Color.White, 1100).Into(out rays), Kit.Glow(Color.White, 760).Into(out halo)).Fill(2).With(new ClipMask()),
                UnitsPreview.Build(640).Into(out unitsPreview),
                Kit.Icon((Sprite?)null).Fill(new Insets(20, 36)).Into(out figure)
                    .With(new TweenScale(0.98f, 1.01f) { Duration = 1.8f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong, Enabled = true }))
            .Fill(new Insets(16, 16, 16, 216)).On("ui_well").Into(out skinsHolder),
        Kit.Box(Kit.Paragraph("", Theme.CaptionSize).Fill().Into(out historyText)).Height(184).Along(Anchor.Bottom, 20, Theme.Margin).Into(out historyHolder))
        .Size(StageWidth, PageHeight);

    private Image Parameters()
    {
        cardInfo = CardInfo.Build().Fill(new Insets(Theme.Margin, Theme.Margin, Theme.Margin, 144)).Into(out parametersHolder);
        cardInfo.heroLink.LeadTo(ToLinkedHeroWindow);
        cardInfo.squadLink.LeadTo(ToLinkedSquadWindow);
        // The type is written with its namespace because the window has a property called
        // UpgradeButton, which the bare name would find first.
        price = Upgrade.UpgradeButton.Build(UpgradeCard, out upgradeButton);
        upgradeButton.Holding(BloomSpriteSlider.Build(new Insets(8, 4, 8, 12)).Set(shine => shine.startDelay = 0.4f).Into(out updateBlinkEffect));
        return Kit.Panel(
            PanelStyle.Plain,
            cardInfo,
            Kit.Row(
                    Kit.Button(CardTexts.EquipLong, ButtonStyle.Primary, EquipCard, "icon_cards").Named("EquipButton").Into(out equipCardButton),
                    Kit.Spacer(),
                    Kit.Row(Kit.Note(CardTexts.Reward), Kit.Chip(Kit.Icon("icon_experience", 52), Kit.Heading("", Theme.BodySize).Into(out expRewardForUpgrade))).Into(out expRewardHolder),
                    price)
                .Gap(24).Height(Theme.ButtonHeight).Along(Anchor.Bottom, 28, Theme.Margin)).Grow();
    }
}
