/*
 * Builds the widget tree of the player's panel and fills the fields through which the rest of the
 * class drives it. The plain Build passes the normal effectiveness types to the generic one, which
 * makes the card row and then the tray around it. Each Into(out ...) stores a widget in a field
 * while the tree is put together, and Popping and SlidingIn do the same for the two tweens. The
 * fields marked null! therefore rely on the hand being made through Build. EnergyGauge is an
 * instance method for the same reason: it sets fields of the hand under construction.
 */
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Hud.Panels;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Hand;

public partial class PlayerHand
{
    private const float TrayWidth = 1100f;
    private const float TrayHeight = 224f;
    /// <summary>
    /// The 24 is the gap between neighbouring cards. With four slots, CardRow puts their middles at
    /// -1.5, -0.5, 0.5 and 1.5 pitches from its own.
    /// </summary>
    private const float SlotPitch = CardFace.Width + 24f;
    private const float CardsHeight = 158f;
    private const float WingOffset = 444f;
    private const float BarWidth = 520f;
    private const float BarHeight = 44f;
    private const float BarRim = 4f;

    /// <summary>
    /// Called for each card that AddCardToHand deals; the hero's widget is built once, along with
    /// the tray.
    /// </summary>
    private readonly Func<CardItemForBattle> cardPrefab = CardItemForBattle.Build;
    private CardRow cardHolder = null!;
    private CardEffectivenessPanel cardEffectivenessPanel = null!;
    private NextCardItem nextCardItem = null!;
    private CardItemForBattle heroCardItem = null!;
    private ProgressBarHeroCardReload HeroSkillReloadProgressBar = null!;
    private ProgressBarEnergy energyBar = null!;
    /// <summary>
    /// Counts the ticks of the unfinished point too, so it reaches as far as energyBar or further,
    /// and its paler fill shows the progress towards the next point.
    /// </summary>
    private IProgressBar energyPointProgressBar = null!;
    private Label energyLabel = null!;
    private Label maxEnergyText = null!;
    private UnitsLimitPanel unitsLimitPanel = null!;
    private Tween IncreaseEnergyTween = null!;
    private Tween positionTween = null!;

    public static PlayerHand Build() => Build<PlayerHand, CardEffectivenessPanel, CardEffectivenessHolder>();

    /// <summary>The panel with the parts that the tutorial swaps for its own.</summary>
    public static THand Build<THand, TPanel, THolder>()
        where THand : PlayerHand, new()
        where TPanel : CardEffectivenessPanel, new()
        where THolder : CardEffectivenessHolder, new()
    {
        // Made ahead of the tray because its SlotAt also places the empty wells and the
        // effectiveness holders, which keeps all three lined up with the cards.
        var row = Kit.Widget(new CardRow(SlotPitch));
        Vector2[] slots = [.. Enumerable.Range(0, MAXCARDINHAND).Select(row.SlotAt)];
        return Kit.Widget<THand>(hand =>
        [
            Kit.Image("hud_tray").Fill(new Insets(0, 0, 0, -Theme.Margin)).CoveringField(),
            .. slots.Select(slot => EmptySlot(slot.X)),
            EmptySlot(WingOffset),
            OnTray(Kit.Label(HudTexts.NextCard, Theme.SmallSize).Tinted(Theme.QuietText), -WingOffset, 192),
            OnTray(NextCardItem.Build().Scaled(0.8f).Into(out hand.nextCardItem), -WingOffset, 92),
            OnTray(hand.EnergyGauge(), -22, 30),
            OnTray(UnitsLimitPanel.Build().Into(out hand.unitsLimitPanel), WingOffset, 27),
            OnTray(CardItemForBattle.BuildHero(out hand.HeroSkillReloadProgressBar).Into(out hand.heroCardItem), WingOffset, CardsHeight),
            OnTray(row.Into(out hand.cardHolder), 0, CardsHeight),
            OnTray(Kit.Widget<TPanel>(_ => [.. slots.Select(slot => CardEffectivenessHolder.Build<THolder>().At(Anchor.Center, slot.X).Hidden())])
                .Into(out hand.cardEffectivenessPanel), 0, 76),
        ]).Size(TrayWidth, TrayHeight).At(Anchor.Bottom).Set(hand => hand.SlidingIn(0, -1.5f * TrayHeight, out hand.positionTween));
    }

    private static Component EmptySlot(float x) =>
        OnTray(Kit.Image("ui_well").Size(CardFace.Width, 136).Holding(Kit.Icon("icon_cards", 64).Tinted(Theme.Edge.WithAlpha(0.5f))), x, 140);

    /// <summary>Puts the widget's middle at a distance from the middle of the tray's bottom edge.</summary>
    private static Component OnTray(Component widget, float x, float y) => widget.At(Anchor.Bottom, x, y).Pivot(Anchor.Center);

    private Image EnergyGauge()
    {
        // 520 less a rim of 4 at both ends leaves 512. The cost strip and the notches use the same
        // length, so they match the fills.
        const float length = BarWidth - 2f * BarRim;
        var fine = Kit.Image("ui_fill").Tinted(Theme.Energy.WithAlpha(0.35f)).Fill(BarRim);
        var whole = Kit.Image("ui_fill").Tinted(Theme.Energy).Fill(BarRim);
        var cost = Kit.Image(Theme.Text.WithAlpha(0.8f)).Size(length, BarHeight - 2f * BarRim).At(Anchor.Left);
        // Marks only the borders between points, hence one fewer than the maximum. Half the width
        // of 3 is taken off to centre each mark on its border.
        var notches = Enumerable.Range(1, EnergyTimer.MAXENERGY - 1)
            .Select(point => Kit.Image(Theme.Raised).Size(3, BarHeight - 2f * BarRim).At(Anchor.Left, length * point / EnergyTimer.MAXENERGY - 1.5f));

        // The cost strip sits in the box with the notches, but it is energyBar that drives it.
        return Kit.Image("ui_track").Size(BarWidth, BarHeight).Named("Energy").Holding(
            fine.As(new ProgressBarDefault { progressBarImage = fine }).Into(out energyPointProgressBar),
            whole.As(new ProgressBarEnergy { progressBarImage = whole, spendEnergyEffectImage = cost, maxXEffectPosition = length }).Into(out energyBar),
            Kit.Box([cost, .. notches]).Fill(BarRim),
            Kit.Icon("hud_cost", 68).At(Anchor.Left, -28, 4).Pivot(Anchor.Center).Popping(1.25f, out IncreaseEnergyTween)
                .Holding(Kit.Heading("").Fill().Into(out energyLabel)),
            Kit.Note().FontSize(Theme.SmallestSize).Size(104, 28).At(Anchor.Right, -108).Into(out maxEnergyText));
    }
}
