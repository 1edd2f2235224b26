/*
 * Pairs the cards of the hand with the holders at the same places, and blinks the class of a given
 * card wherever a paired card has a damage factor above 1 against it. Init has to run first, since
 * it supplies the hand and the holders. CardAdded and BotUsedCard both end in CheckEffectivenes,
 * and BattleEnd drops the subscriptions.
 */
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>Keeps the class icons out of a recruit's sight. It can make them blink under the cards that beat an enemy's.</summary>
public sealed class TutorialCardEffectivenessPanel : CardEffectivenessPanel
{
    private PlayerHand playerHand = null!;
    private List<TutorialCardEffectivenessHolder> effectiveness = [];

    public override void Init(PlayerHand hand)
    {
        playerHand = hand;
        effectiveness = GetAllInChildren<TutorialCardEffectivenessHolder>(includeInactive: true);
        SetActive(false);
    }

    public void CheckEffectivenes(int usedCardSid)
    {
        var usedClass = BattleCards.Find(usedCardSid)?._class ?? UnitClassType.NotDefined;
        foreach (var (sid, holder) in playerHand.CardsInHand.Zip(effectiveness))
        {
            // A card without factors, or without one for this class, compares as false, so its
            // holder is shown but does not blink.
            var beatsIt = BattleCards.DamageFactors(BattleCards.Find(sid))?.GetValueOrDefault(usedClass) > 1;
            holder.SetActive(true);
            holder.SetBlinking(beatsIt ? usedClass : UnitClassType.NotDefined);
        }
    }

    public void CardAdded(CardItemForBattle card) => CheckEffectivenes(card.Sid);

    public void BotUsedCard(TutorialEnemyUsedCardEventData eventData) => CheckEffectivenes(eventData.usedCardSid);

    public void BattleEnd()
    {
        ManagerUtility.EventManager.Battle.OnTutorialEnemyUsedCard -= BotUsedCard;
        ManagerUtility.EventManager.Battle.OnBattleEnd -= BattleEnd;
    }
}
