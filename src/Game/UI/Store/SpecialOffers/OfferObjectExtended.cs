/*
 * Adds a rarity icon, rays and a movable count to the reward cell. A caller uses Build, then Init
 * with the line that may take the count, then one of the view methods. InitView puts the count on
 * the cell's lower edge and, if it belongs below, sets a flag; LateUpdate acts on the flag once
 * and moves the count to the line.
 */
using GaleFront.Game.Data.Store;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>A reward cell that shows a card's rarity, can shine, and can hand its count to a line below it.</summary>
public sealed class OfferObjectExtended : OfferObject
{
    private Image unitRarity = null!;
    private Node shineImg = null!;
    private RectNode? countHolderParent;
    /// <summary>
    /// Stays set while there is no line to move to, and is cleared by the one move that it asks
    /// for.
    /// </summary>
    private bool needReplace;

    public static new OfferObjectExtended Build(float width, bool titled = false)
    {
        var cell = Build<OfferObjectExtended>(width, titled);
        Kit.Rays(Theme.Gold.WithAlpha(0.8f), width * 2.8f).Hidden().Into(out cell.shineImg).Spawn(cell.Node).Node.SiblingIndex = 0;
        // Index 0 puts the icon ahead of the count text in the pill's row.
        Kit.Icon((Sprite?)null, cell.countHolder.Height - 8).Hidden().Into(out cell.unitRarity).Spawn(cell.countHolder).Node.SiblingIndex = 0;
        return cell;
    }

    public void Init(RewardData entry, RectNode? countParent)
    {
        // Hidden before the base Init, because InitUnitCard shows it again during that call; the
        // other way round, cards would lose their icon.
        unitRarity.SetActive(false);
        countHolderParent = countParent;
        Init(entry);
    }

    public void InitSingleView() => InitView(shine: true, countBelow: true);

    public void InitDoubleView() => InitView(shine: false, countBelow: true);

    public void InitTrippleView() => InitView(shine: false, countBelow: false);

    public void InitMultipleView() => InitView(shine: false, countBelow: false);

    public void EnableShine(bool on) => shineImg.SetActive(on);

    /// <summary>Takes its count along, wherever that lies.</summary>
    public void Remove()
    {
        // The pill may hang under the shared line by now, where destroying the cell's node would
        // not reach it.
        countHolder.Destroy();
        this.Hidden().Node.Destroy();
    }

    protected override void InitChest()
    {
        base.InitChest();
        // Overrides the base rule for single chests: here a count of 1 shows as "x1", and the pill
        // stays visible.
        countText.Text = $"x{rewardData.count}";
    }

    protected override void InitUnitCard()
    {
        base.InitUnitCard();
        unitRarity.Sprite = Sprites.GetCardByRarity(cardData!.rarity);
        unitRarity.SetActive(true);
    }

    // Only a cell that is on screen and laid out knows where its count belongs.
    protected override void LateUpdate()
    {
        if (needReplace && countHolderParent is not null)
        {
            needReplace = false;
            // The cell's position is read next, so pending layout has to be applied first.
            Layouts.Flush();
            // The cell's place is converted to the line's own coordinates and only X is kept: the
            // count stands under its cell, centred on the line's height.
            PlaceCount(countHolderParent, Anchor.Center, new Vector2(countHolderParent.ToLocal(Node.Position.XY()).X, 0));
        }
    }

    private void InitView(bool shine, bool countBelow)
    {
        EnableShine(shine);
        needReplace = countBelow;
        // Also brings the count back from the line when a cell changes to a view that keeps it on
        // the picture.
        PlaceCount(Node, Anchor.Bottom, new Vector2(0, -CountDrop));
    }

    private void PlaceCount(Node parent, Anchor anchor, Vector2 place)
    {
        countHolder.SetParent(parent, keepWorldPose: false);
        countHolder.Require<LinearLayout>().At(anchor, place.X, place.Y);
    }
}
