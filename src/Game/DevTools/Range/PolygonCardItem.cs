/*
 * Shows one card of the test range and passes what is done with it to a PolygonWindow. Build lays
 * out the widget without contents, and Init fills it for a sid and may run again for another. A
 * tap runs Interaction, which uncovers the Place and Edit buttons and tells the window; those
 * buttons then call the window with this item. With a null window the item is only on display, and
 * taps change nothing.
 */
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.DevTools.Range;

/// <summary>A card of the test range with its cost and test level. A tap shows its buttons, unless it is only on display.</summary>
public sealed class PolygonCardItem : Component
{
    public const float Width = 300;
    public const float Height = 320;

    private PolygonWindow? window;
    private Node buttonsHolder = null!;
    private Image art = null!;
    private Image frame = null!;
    private Image classImage = null!;
    private Label unitNameText = null!;
    private Label energyCostText = null!;
    private Label sidText = null!;
    private Label currentLevelText = null!;
    private Label classText = null!;

    /// <summary>
    /// Null until Init has run, and again after an Init whose sid matches no card.
    /// </summary>
    public DataCard? cardData { get; private set; }

    /// <summary>
    /// Read from the range's data when Init runs, so a level changed later shows only after another
    /// Init.
    /// </summary>
    public int currentLevel { get; private set; }

    public int sid { get; private set; }

    /// <summary>
    /// The picture leaves 112 free on the right for the two figures, which are 92 wide and stand 12
    /// from the edge, and 96 below for the texts: the name is 40 high and starts 52 up, so it ends
    /// at 92. The plate with the buttons leaves the same 96, so the name stays readable while they
    /// show.
    /// </summary>
    public static PolygonCardItem Build() => Kit.Widget<PolygonCardItem>(item =>
    [
        Kit.Panel(PanelStyle.Raised).Fill(),
        Kit.Icon((Sprite?)null).Fill(new Insets(8, 8, 112, 96)).Set(image => image.Fit = ImageFit.Cover).Into(out item.art),
        Kit.Image("ui_frame").Fill().Into(out item.frame),
        Kit.Column(Figure("icon_energy", out item.energyCostText), Figure("icon_upgrade", out item.currentLevelText)).Gap(8).At(Anchor.TopRight, 12, 16),
        Kit.Heading("", Theme.BodySize).Height(40).Along(Anchor.Bottom, 52, Theme.Gap).Into(out item.unitNameText),
        Kit.Row(
            Kit.Icon((Sprite?)null, 32).Into(out item.classImage),
            Kit.Note().Aligned(Anchor.Left).GrowWidth().Into(out item.classText),
            Kit.Note().Into(out item.sidText)).Gap(8).Height(36).Along(Anchor.Bottom, 14, 20),
        Kit.Column(
            DevKit.Tool(DevTexts.Place, item.DeployUnit, ButtonStyle.Primary).Named("DeployButton"),
            DevKit.Tool(DevTexts.Edit, item.ChangeUnit).Named("ChangeButton"))
            .Pad(new Insets(24, 0)).On("ui_plate", Theme.Shade).Fill(new Insets(8, 8, 8, 96)).Hidden().Into(out item.buttonsHolder),
    ]).Size(Width, Height).Set(item => item.OnTap(item.Interaction));

    public void Init(int sid, PolygonWindow? window)
    {
        this.window = window;
        this.sid = sid;
        // Done before the lookup, so an item used again does not keep its buttons open, even if
        // the new sid is unknown.
        HideButtons();
        if ((cardData = BattleCards.Find(sid)) is not { } card)
        {
            Log.Warning($"Sid {sid} there is no such card in database");
            return;
        }

        currentLevel = PolygonControl.Instance.Data.GetCardLevel(sid);
        art.Sprite = ManagerUtility.Sprite.GetCardSprite(sid);
        frame.Color = Theme.Of(card.rarity);
        classImage.Sprite = ManagerUtility.Sprite.GetUnitClassSprite(card._class);
        // Only a squad shows the class picture; the class text is set for other cards too.
        classImage.SetActive(card is DataSquad);
        classText.Text = TextTranslate.GetClassForCard(card._class);
        unitNameText.Text = TextTranslate.GetTitleForSid(sid);
        energyCostText.Text = card.scores.Digits();
        currentLevelText.Text = currentLevel.Digits();
        sidText.Text = sid.Digits();
    }

    public void Interaction()
    {
        if (window is not null)
        {
            buttonsHolder.SetActive(true);
            // The window gets the item itself, and can close its buttons later through
            // HideButtons.
            window.InteractedCard(this);
        }
    }

    public void HideButtons() => buttonsHolder.SetActive(false);

    public void ChangeUnit() => window?.StartChangeUnit(this);

    public void DeployUnit() => window?.StartDeployUnit(this);

    /// <summary>
    /// Hands the label out besides the chip, so that Init can write the energy cost or the level
    /// into it later.
    /// </summary>
    private static Component Figure(string icon, out Label number) =>
        Kit.Chip(Kit.Icon(icon, 40), Kit.Heading("", Theme.BodySize).GrowWidth().Into(out number)).Gap(0).Pad(new Insets(6, 0)).Size(92, 52);
}
