using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>A card widget of the player's panel, as the hand sees it.</summary>
public interface ICard
{
    /// <summary>The card has arrived in its slot.</summary>
    event Action? OnCardInited;

    int Sid { get; }

    bool IsEnergyEnough { get; set; }

    bool IsSelected { get; set; }

    IHand Hand { get; set; }

    CardType TypeCard { get; set; }

    int NeedEnergy { get; }

    /// <param name="appearPosition">Where a card that is dealt from the deck flies in from, in the world.</param>
    void Init(int sid, bool moveFromDeck, Vector3 appearPosition);

    void Remove();

    void DeselectThisCard();
}
