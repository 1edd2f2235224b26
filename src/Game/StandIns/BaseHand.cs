/*
 * Holds the state of one side's hand: energy, cards and the current selection. Subclasses supply
 * the card levels and raise the select event through a protected method, while outside callers
 * trigger deselecting and card use through public ones.
 */
namespace GaleFront.Game.StandIns;

public abstract class BaseHand : Component, IHand
{
    public const int MAXCARDINHAND = 4;

    public event Action<FractionType, int, int, int>? OnUseCard;
    public event Action? OnSelectCard;
    public event Action? OnDeselectCard;

    public int startCardCount { get; set; }
    public FractionType Fraction { get; set; }
    /// <summary>
    /// Clamped to 0..10, so a gain at 10 is lost and spending 5 from 3 leaves 0.
    /// </summary>
    public int Energy { get; set => field = Math.Clamp(value, 0, EnergyTimer.MAXENERGY); }
    public List<int> CardsInHand { get; } = [];
    public bool IsCardSelected { get; set; }
    public bool IsDrag { get; set; }
    public CardType SelectedCardType { get; set; }
    public PathfinderUnitType SelectedCardPathfinderType { get; protected set; }
    public int SelectCardSid { get; set; }

    public virtual void Init() => Energy = EnergyTimer.STARTENERGY;
    public abstract int GetCardLevel(int sid);
    /// <summary>
    /// Only tells the listeners; IsCardSelected and SelectCardSid stay as they are.
    /// </summary>
    public void DeselectCard() => OnDeselectCard?.Invoke();
    public void CardUse(FractionType fraction, int sid, int startCell, int finalCell) => OnUseCard?.Invoke(fraction, sid, startCell, finalCell);
    protected void RaiseSelectCard() => OnSelectCard?.Invoke();
}
