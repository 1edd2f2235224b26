/*
 * Pops up a description of one league chest: its picture, the number of cards, and the cards and
 * materials that may drop. Open packs the chest and an optional screen position into the
 * parameters, and OpenWindow unpacks them, places the hint and calls InitContent. InitContent
 * fills the holders and then fits the backing to the height they have come to. A tap on the shade
 * closes the hint.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Clans;

namespace GaleFront.Game.UI.Social.Leagues.Promotion;

/// <summary>What a league's chest may hold, on a backing as large as that takes.</summary>
public sealed class WindowRatingChestHint : Window
{
    private const string DataKey = "data";
    private const string PositionKey = "position";

    private static readonly Vector2 DefaultPosition = new(960, 600);
    /// <summary>
    /// Totals for both sides: the backing stands out by 75 at the left and right, and by 150 above
    /// and below.
    /// </summary>
    private static readonly Vector2 BackingMargins = new(150, 300);

    private RectNode HintBodyHolder = null!;
    private RectNode BackingImage = null!;
    private RectNode ContentHolder = null!;
    private Node MaterialsHolder = null!;
    private Node RewardCardsHolder = null!;
    private Label CardsAmountText = null!;
    private Image chestImage = null!;
    private LeagueChestData? chestData;

    /// <summary>Screen pixels to a canvas unit.</summary>
    public Vector2 CanvasScale => Screen.Size / ManagerUtility.WindowManager.CurrentResolution;

    /// <summary>
    /// The body is anchored at the bottom left and pivots on its centre, so its position is that of
    /// its middle, counted from the lower left corner.
    /// </summary>
    public static WindowRatingChestHint Build() => Kit.Widget<WindowRatingChestHint>(hint =>
    [
        Kit.Shade().OnTap(hint.CloseWindow),
        Kit.Box(
                Kit.Image("ui_dialog").Into(out hint.BackingImage).Holding(
                    Kit.Icon("ui_clear", 200).At(Anchor.Top, 0, -60).Into(out hint.chestImage),
                    Kit.Note(PromotionTexts.TapToClose).At(Anchor.Bottom, 0, 60)),
                Kit.Column(
                        Kit.Row(Kit.Icon("icon_cards", 72), Kit.Heading("", Theme.SubtitleSize).Into(out hint.CardsAmountText)),
                        Kit.Row().Gap(24).Pad(12).GrowWidth().On(PanelStyle.Well).Into(out hint.RewardCardsHolder),
                        Kit.Column().Gap(8).Into(out hint.MaterialsHolder))
                    .Along(Anchor.Top).Into(out hint.ContentHolder))
            .Size(640, 300).At(Anchor.BottomLeft).Pivot(Anchor.Center).Appearing().Into(out hint.HintBodyHolder),
    ]);

    /// <param name="position">In screen pixels.</param>
    public static WindowRatingChestHint? Open(LeagueChestData chest, Vector3? position = null)
    {
        // The position is entered only if there is one, as OpenWindow takes its absence for the
        // default.
        var table = new Dictionary<string, object> { [DataKey] = chest };
        if (position is { } point)
        {
            table[PositionKey] = point;
        }

        return ManagerUtility.WindowManager.OpenWindow<WindowRatingChestHint>(table);
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        chestData = contentParams.Read<LeagueChestData>(DataKey);
        // Pixels are divided by the scale to give canvas units: at a scale of 1.5 the point (1500,
        // 900) becomes (1000, 600). A missing position stays null through the division, and
        // DefaultPosition is used, which is in canvas units already.
        HintBodyHolder.AnchoredPosition = contentParams.Read<Vector3?>(PositionKey)?.XY() / CanvasScale ?? DefaultPosition;
        if (!InitContent())
        {
            CloseWindow();
        }
    }

    /// <returns>False when there is no chest to describe.</returns>
    public bool InitContent()
    {
        MaterialsHolder.DestroyChildrenNow();
        RewardCardsHolder.DestroyChildrenNow();
        // Fails both for missing data and for a chest sid of 0. The holders have been emptied by
        // then, so no rows of an earlier chest remain.
        if (chestData is not { ChestSid: not 0 })
        {
            return false;
        }

        chestImage.Sprite = ManagerUtility.Sprite.GetChestSprite(chestData.ChestSid);
        CardsAmountText.Text = $"x{chestData.TotalCards}";
        chestData.MaterialsDrop.ForEach(row => RewardMaterialItem.Build().Spawn(MaterialsHolder).Init(row.sid, row.min, row.max, row.chance));
        chestData.CardsDrop.ForEach(row => RequestDonateItem.Build().Spawn(RewardCardsHolder).Init(row.rarity, row.min, row.max, isFirst: true));
        // The new rows have to be laid out first, or ContentHolder.Height below would still be the
        // old one.
        Layouts.Flush();
        // The content hangs from the top of the body, which is 300 high, and the backing is
        // centred on the content. Content 500 high reaches 200 below the body, so the backing
        // moves by (300 - 500) / 2 = -100 and becomes 500 + 300 = 800 high.
        BackingImage.AnchoredPosition = new Vector2(0, (HintBodyHolder.Height - ContentHolder.Height) / 2);
        BackingImage.Size = new Vector2(HintBodyHolder.Width, ContentHolder.Height) + BackingMargins;
        return true;
    }
}
