/*
 * Shows one card of the spawn panel's list and turns a tap on it into a selection. Build lays out
 * an empty row, and Init then fills it from the card's data and ties it to the panel. The
 * selection itself lives in the panel; each Update compares it with the row's own Sid to light the
 * highlight.
 */
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.DevTools.Spawn;

/// <summary>One card in the list of the spawn panel.</summary>
public sealed class SquadInformer : Component
{
    private const float InformerHeight = 103;

    private ItemIconText Icon = null!;
    private Label SidLabel = null!;
    private Label EnergyLabel = null!;
    private Image TypeIcon = null!;
    private Node Hightlight = null!;
    private PolygonController Core = null!;

    public int Sid { get; private set; } = PolygonController.NoCard;

    public static SquadInformer Build() => Kit.Widget<SquadInformer>(row =>
    [
        Kit.Widget<ItemIconText>(icon =>
        [
            Kit.Icon((Sprite?)null, 80).At(Anchor.Left, 4).Into(out icon.rewardIcon),
            Kit.Heading("", Theme.CaptionSize).Aligned(Anchor.Left).Fill(new Insets(92, 6, 8, 46)).Into(out Label title).Set(_ => icon.rewardTitleText = title),
        ]).On("ui_well").Fill(new Insets(0, 4)).Into(out row.Icon),
        Kit.Row(
            Kit.Note().Aligned(Anchor.Left).GrowWidth().Into(out row.SidLabel),
            Kit.Icon((Sprite?)null, 32).Into(out row.TypeIcon),
            Kit.Icon("icon_energy", 32),
            Kit.Heading("", Theme.CaptionSize).Into(out row.EnergyLabel)).Gap(8).Fill(new Insets(92, 52, 16, 12)),
        DevKit.Highlight().Fill(new Insets(0, 4)).Into(out row.Hightlight),
    ]).Height(InformerHeight).GrowWidth().Set(row => Kit.Tappable(row, row.Select));

    public void Init(int sid, PolygonController core)
    {
        Core = core;
        // An unknown sid leaves the row blank and with NoCard, so a tap on it only clears the
        // panel's selection.
        if (BattleCards.Find(sid) is not { } card)
        {
            Sid = PolygonController.NoCard;
            return;
        }

        Sid = sid;
        Icon.Init(sid);
        SidLabel.Text = $"[{sid.Digits()}]";
        EnergyLabel.Text = card.scores.Digits();
        // Only a card of type Squad with a main soldier has a unit class to show.
        TypeIcon.Sprite = card is DataSquad { _cardType: CardType.Squad, MainSoldier: { } soldier }
            ? ManagerUtility.Sprite.GetUnitClassSprite(soldier.u_type)
            : ManagerUtility.Sprite.transparentSprite;
    }

    public void Select() => Core.SetSelectedCard(Sid);

    /// <summary>
    /// The first check keeps a blank row dark while nothing is selected, when both numbers are -1,
    /// and keeps Core from being read before Init sets it.
    /// </summary>
    protected override void Update() => Hightlight.SetActive(Sid != PolygonController.NoCard && Core.SelectedCard == Sid);
}
