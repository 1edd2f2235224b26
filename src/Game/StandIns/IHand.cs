namespace GaleFront.Game.StandIns;

/// <summary>The hand of one side: its energy, its cards and the card that it has selected.</summary>
public interface IHand
{
    event Action<FractionType, int, int, int>? OnUseCard;

    event Action? OnSelectCard;

    event Action? OnDeselectCard;

    FractionType Fraction { get; set; }

    int Energy { get; set; }

    List<int> CardsInHand { get; }

    bool IsCardSelected { get; set; }

    bool IsDrag { get; set; }

    CardType SelectedCardType { get; set; }

    PathfinderUnitType SelectedCardPathfinderType { get; }

    int SelectCardSid { get; set; }

    void Init();

    int GetCardLevel(int sid);

    void DeselectCard();

    void CardUse(FractionType fraction, int sid, int startCell, int finalCell);
}
