using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The hand of one side: its energy, its cards and the card that it has selected.</summary>
public interface IHand
{
    /// <summary>A card was played: the side, the card's sid, the side's start cell and the target cell.</summary>
    event Action<FractionType, int, int, int>? OnUseCard;

    event Action? OnAddEnergy;

    event Action? OnAddCard;

    /// <summary>It is time to deal the next card.</summary>
    event Action? OnCardReloaded;

    event Action? OnSelectCard;

    event Action? OnDeselectCard;

    FractionType Fraction { get; set; }

    /// <summary>Whole points. Setting them raises no event.</summary>
    int Energy { get; set; }

    /// <summary>The ticks earned towards the next whole point.</summary>
    int SmallEnergy { get; set; }

    List<int> CardsInHand { get; }

    bool IsCardSelected { get; set; }

    /// <summary>The selected card has been dragged out of the panel.</summary>
    bool IsDrag { get; set; }

    /// <summary>The type of what is played: for a hero, that of the skill card.</summary>
    CardType SelectedCardType { get; set; }

    PathfinderUnitType SelectedCardPathfinderType { get; }

    DataCard? SelectedCardData { get; }

    /// <summary>The sid that is played: for a hero, that of the skill card. It is -1 once a selection has ended.</summary>
    int SelectCardSid { get; set; }

    void Init();

    int GetCardLevel(int sid);

    void DeselectCard();

    void SelectCard(ICard card);

    void CardUse(FractionType fraction, int sid, int startCell, int finalCell);
}
