using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Core.Events;

/// <summary>The payload of an event. Its class fixes its kind.</summary>
public abstract record EventDataBase(TypeOfEvent TypeOfEvent);

/// <summary>The application gained or lost the focus.</summary>
public sealed record ApplicationFocusEventData(bool focus) : EventDataBase(TypeOfEvent.ApplicationFocus);

/// <summary>The application was paused or resumed.</summary>
public sealed record ApplicationPauseEventData(bool pause) : EventDataBase(TypeOfEvent.ApplicationPause);

/// <summary>The question before a battle is on screen.</summary>
public sealed record BattleConfirmOpenedEventData() : EventDataBase(TypeOfEvent.BattleConfirmOpened);

/// <summary>A battle ended; the winner of a draw is <see cref="FractionType.Undefined"/>.</summary>
public sealed record BattleEndResultEventData(FractionType winner) : EventDataBase(TypeOfEvent.BattleEnd);

/// <summary>One reward of a battle pass level was taken.</summary>
public sealed record BattlePassLevelRewardTakenEventData(BattlePassRewardType typeOfReward, int level)
    : EventDataBase(TypeOfEvent.BattlePassLevelRewardTaken);

/// <summary>The big gun has a new owner; <see cref="FractionType.Default"/> when nobody holds it.</summary>
public sealed record BigGunChangeFractionEventData(FractionType currentBigGunFraction) : EventDataBase(TypeOfEvent.BigGunChangeFraction);

/// <summary>A card was put into the deck.</summary>
public sealed record CardEquipEventData(int equippedCard) : EventDataBase(TypeOfEvent.CardEquip);

/// <summary>A card of the hand was selected; for a hero this is its skill card.</summary>
public sealed record CardSelectEventData(int cardSid) : EventDataBase(TypeOfEvent.CardSelected);

/// <summary>A card gained a level.</summary>
public sealed record CardUpgradeEventData() : EventDataBase(TypeOfEvent.CardUpgrade);

/// <summary>Either side played a card. Supports and online plays carry no unit.</summary>
public sealed record CardUseEventData(int cardSid, int energySpent, IUnit? createdUnit) : EventDataBase(TypeOfEvent.CardUsed);

/// <summary>A chest was opened.</summary>
public sealed record ChestOpenEventData() : EventDataBase(TypeOfEvent.ChestOpen);

/// <summary>A daily offer was bought.</summary>
public sealed record DailyOfferTakenEventData(int takenCellId) : EventDataBase(TypeOfEvent.DailyOfferTaken);

/// <summary>A hand's energy changed.</summary>
public sealed record EnergyAddedEventData(int currentEnergy) : EventDataBase(TypeOfEvent.EnergyAdded);

/// <summary>The player's highest rating now lies in another league.</summary>
/// <param name="byAccountSwitch">The league came with another account: its bundles are needed, but it is nothing to celebrate.</param>
public sealed record LeagueReachedEventData(int reachedLeagueId, bool byAccountSwitch = false) : EventDataBase(TypeOfEvent.LeagueReached);

/// <summary>A battle against a bot is about to load.</summary>
public sealed record StartSingleBattleEventData() : EventDataBase(TypeOfEvent.SingleBattleStart);

/// <summary>The stock changed, with the counts by sid when the change named any.</summary>
public sealed record StockUpdateInfoEventData(IReadOnlyDictionary<int, int>? addedItems) : EventDataBase(TypeOfEvent.StockUpdateInfo);

/// <summary>The tutorial's enemy played a card.</summary>
public sealed record TutorialEnemyUsedCardEventData(int usedCardSid) : EventDataBase(TypeOfEvent.TutorialEnemyUsedCard);

/// <summary>A tutorial step was finished.</summary>
public sealed record TutorialStepFinishedEventData(int finishedStep) : EventDataBase(TypeOfEvent.TutorialStepUpdate);

/// <summary>A unit died and is about to return to its pool.</summary>
public sealed record UnitDeadEventData(IUnit deadUnit) : EventDataBase(TypeOfEvent.UnitDead);

/// <summary>A unit was selected.</summary>
public sealed record UnitSelectedEventData() : EventDataBase(TypeOfEvent.UnitSelected);

/// <summary>A window closed.</summary>
public sealed record WindowClosedEventData(Window closedWindow) : EventDataBase(TypeOfEvent.WindowClosed);

/// <summary>A window finished opening.</summary>
public sealed record WindowFullyOpenedEventData(Window? openedWindow) : EventDataBase(TypeOfEvent.WindowFullyOpened);

/// <summary>Another window became the current one.</summary>
public sealed record WindowOpenedEventData(Window? openedWindow) : EventDataBase(TypeOfEvent.WindowOpened);
