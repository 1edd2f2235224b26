/*
 * Keeps the holders in step with the hand: Init collects them and subscribes, and each card added
 * or used makes Refresh go over all slots again, since the cards may have moved.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>Shows under each card of the hand what it is good against. Its children are the holders, one for each slot.</summary>
public class CardEffectivenessPanel : Component
{
    private PlayerHand playerHand = null!;

    public IReadOnlyList<CardEffectivenessHolder> cardEffectivenessHolders { get; private set; } = [];

    public virtual void Init(PlayerHand hand)
    {
        playerHand = hand;
        // Inactive holders are included because Refresh switches off those beyond the last card.
        cardEffectivenessHolders = GetAllInChildren<CardEffectivenessHolder>(includeInactive: true);
        // Removing the handler first lets Init run again for the same hand without doubling the
        // refresh.
        hand.OnCardAdded -= CardAdded;
        hand.OnCardAdded += CardAdded;
        hand.OnUseCard -= CardUsed;
        hand.OnUseCard += CardUsed;
    }

    protected virtual void Refresh()
    {
        var cards = playerHand.CardsInHand;
        foreach (var (slot, holder) in cardEffectivenessHolders.Index())
        {
            // With three cards in hand, slots 0 to 2 show and slot 3 is hidden.
            holder.SetActive(slot < cards.Count);
            if (slot < cards.Count)
            {
                holder.Init(BattleCards.DamageFactors(BattleCards.Find(cards[slot])));
            }
        }
    }

    private void CardAdded(CardItemForBattle card) => Refresh();

    private void CardUsed(FractionType fraction, int sid, int startCell, int finalCell) => Refresh();
}
