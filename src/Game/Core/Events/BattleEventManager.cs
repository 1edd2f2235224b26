/*
 * Passes battle events from whoever raises them to their subscribers. Event comes in two forms: a
 * bare kind is looked up by HandlersOf, and a payload is sent out by its class. What neither knows
 * is logged by Unhandled and otherwise ignored. Handlers run at once, within the call, and stay
 * subscribed until they are removed or Clear drops them.
 */
namespace GaleFront.Game.Core.Events;

/// <summary>The event hub of the battle being played; it is emptied when the battle's map is unloaded.</summary>
public sealed class BattleEventManager : Component
{
    public event Action<BigGunChangeFractionEventData>? OnBigGunChangeFraction;
    public event Action<CardSelectEventData>? OnCardSelected;
    public event Action<CardUseEventData>? OnCardUse;
    public event Action? OnCardUseNotEnoughEnergy;
    public event Action? OnCardUseNotEnoughLimit;
    public event Action? OnBattleStart;
    public event Action? OnBattleEnd;
    public event Action? OnCapitulate;
    public event Action? OnUnitSelected;
    public event Action? OnUnitDeselected;
    public event Action? OnUnitAttackOrder;
    public event Action<EnergyAddedEventData>? OnEnergyAdded;
    public event Action<UnitDeadEventData>? OnUnitDead;
    public event Action<TutorialEnemyUsedCardEventData>? OnTutorialEnemyUsedCard;

    /// <summary>Raises a kind that carries no payload.</summary>
    public void Event(TypeOfEvent typeOfEvent) => HandlersOf(typeOfEvent)?.Invoke();

    /// <summary>
    /// The class of the payload decides, not its TypeOfEvent. BattleEndResultEventData bears the
    /// kind BattleEnd but has no case, so it is logged and doesn't raise OnBattleEnd.
    /// </summary>
    public void Event(EventDataBase eventData)
    {
        switch (eventData)
        {
            case BigGunChangeFractionEventData data: OnBigGunChangeFraction?.Invoke(data); break;
            case CardSelectEventData data: OnCardSelected?.Invoke(data); break;
            case CardUseEventData data: OnCardUse?.Invoke(data); break;
            case EnergyAddedEventData data: OnEnergyAdded?.Invoke(data); break;
            case UnitDeadEventData data: OnUnitDead?.Invoke(data); break;
            case TutorialEnemyUsedCardEventData data: OnTutorialEnemyUsedCard?.Invoke(data); break;
            default: Unhandled(eventData.TypeOfEvent); break;
        }
    }

    /// <summary>
    /// Setting an event to null removes its subscribers, so the hub no longer calls them or keeps
    /// them alive. A new event needs a line here as well as in one of the two switches.
    /// </summary>
    public void Clear()
    {
        OnBigGunChangeFraction = null;
        OnCardSelected = null;
        OnCardUse = null;
        OnCardUseNotEnoughEnergy = null;
        OnCardUseNotEnoughLimit = null;
        OnBattleStart = null;
        OnBattleEnd = null;
        OnCapitulate = null;
        OnUnitSelected = null;
        OnUnitDeselected = null;
        OnUnitAttackOrder = null;
        OnEnergyAdded = null;
        OnUnitDead = null;
        OnTutorialEnemyUsedCard = null;
    }

    /// <summary>
    /// The null result lets it serve as an arm of HandlersOf, where nothing is then invoked.
    /// </summary>
    private static Action? Unhandled(TypeOfEvent kind)
    {
        Log.Info($"Battle event of type: {kind} is not handled");
        return null;
    }

    /// <summary>
    /// Null means no subscriber or an unknown kind; only the latter is logged. Kinds with a
    /// payload, such as CardUsed, count as unknown here.
    /// </summary>
    private Action? HandlersOf(TypeOfEvent kind) => kind switch
    {
        TypeOfEvent.CardUseNotEnoughEnergy => OnCardUseNotEnoughEnergy,
        TypeOfEvent.CardUseNotEnoughLimit => OnCardUseNotEnoughLimit,
        TypeOfEvent.BattleStart => OnBattleStart,
        TypeOfEvent.BattleEnd => OnBattleEnd,
        TypeOfEvent.Capitulate => OnCapitulate,
        TypeOfEvent.UnitSelected => OnUnitSelected,
        TypeOfEvent.UnitDeselected => OnUnitDeselected,
        TypeOfEvent.UnitAttackOrder => OnUnitAttackOrder,
        _ => Unhandled(kind),
    };
}
