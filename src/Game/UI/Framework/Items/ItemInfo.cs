/*
 * Shows one reward and decides what a tap on it does. Init looks the sid up in storage and sets
 * the amount, icon, frame and pulse from what it finds. Interact then either asks for the ticket,
 * opens a description or leaves the tap alone, by the state that Init stored and the reward type
 * that the owner sets.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Framework.Items;

/// <summary>One reward of a battle pass level.</summary>
public sealed partial class ItemInfo : ImageItemUI
{
    private const float TakenAlpha = 0.5f;
    private const float ScaleForResource = 0.8f;

    private Label amountText = null!;
    private Image cardFrame = null!;
    private Button interactBtn = null!;
    private StorageObject? storageObject;
    private bool isTicketBought;
    private bool canTake;

    /// <summary>An elite reward was tapped without the ticket. Each <see cref="Init"/> drops the subscribers.</summary>
    public event Action? OnTicketNeed;

    public bool IsChest => storageObject?.type is "CardsboxRating";

    /// <summary>
    /// ShowItemInfo casts to DataCard on the strength of this test.
    /// </summary>
    public bool IsCards => storageObject?.type is "Squad" or "Support";

    public int Amount { get; private set; }

    public BattlePassRewardType BattlePassRewardType { get; set; }

    public void Init(int sid, bool isCanTake, bool isItemReached, int amountValue)
    {
        (this.sid, canTake, Amount, OnTicketNeed) = (sid, isCanTake, amountValue, null);
        // Once the level is reached the cell no longer catches the tap.
        interactBtn.Require<Graphic>().RaycastTarget = !isItemReached;
        // Read once per Init, so a ticket bought later counts only after the next Init.
        isTicketBought = DataUtility.BattlePasses.IsTicketBought;
        storageObject = DataUtility.Storage.GetObjectBySid(sid);

        amountText.Text = $"x{Amount}";
        LoadIcon();
        cardFrame.SetActive(IsCards);
        // Anything but a card gets the Normal colour, which stays unseen because its frame is
        // hidden.
        cardFrame.Color = Theme.Of((storageObject as DataCard)?.rarity ?? CardRarity.Normal);
        icon!.Scaled(storageObject is DataMaterial ? ScaleForResource : 1);
        if (canTake)
        {
            Require<Tween>().PlayForward();
        }
        else
        {
            Require<Tween>().StopAtBeginning();
        }
    }

    public void MarkAsBought(bool bought)
    {
        // Belongs after Init, which writes the amount again.
        icon!.Alpha = cardFrame.Alpha = bought ? TakenAlpha : 1;
        if (bought)
        {
            amountText.Text = "";
        }
    }

    /// <summary>Taking a reward is the business of its level's row.</summary>
    public void Interact()
    {
        // The ticket comes first, even for a reward that could be taken. A takeable reward that
        // passes this test does nothing here.
        if (BattlePassRewardType == BattlePassRewardType.Elite && !isTicketBought)
        {
            OnTicketNeed?.Invoke();
        }
        else if (!canTake)
        {
            ShowItemInfo();
        }
    }

    public void ShowItemInfo()
    {
        // A reward that is neither a card nor a chest opens no window.
        if (IsCards)
        {
            WindowCardInfo.Open((DataCard)storageObject!);
        }
        else if (IsChest)
        {
            WindowChestInfo.Describe(icon!.Node, sid, Node.Path);
        }
    }
}
