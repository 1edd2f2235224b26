using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core;

// A played card becomes a squad or a support, or online a message to the room.
public sealed partial class BattleCore
{
    /// <summary>By card sid, the levels at which the test range has supports, fire and gas act, in place of the player's.</summary>
    public Dictionary<int, int> ForcedLevels { get; } = [];

    /// <param name="startCell">The side's start cell. A support whose <paramref name="finalCell"/> is the same was not aimed.</param>
    public void CardUse(FractionType fraction, int sid, int startCell, int finalCell)
    {
        if (BattleCards.PlayedAs(BattleCards.Find(sid)) is not { } card)
        {
            return;
        }

        var isSupport = card._cardType == CardType.Support;
        if (isSupport && finalCell == GetPlayer(fraction)?.StartPosition)
        {
            finalCell = ChoosePointForSupport(fraction);
        }

        IUnit? createdUnit = null;
        if (IsOnline)
        {
            SendCardUse(card.sid, finalCell, card._cardType);
        }
        else if (isSupport)
        {
            CreateSupport(fraction, card.sid, finalCell, 0);
        }
        else
        {
            createdUnit = CreateUnit(fraction, card.sid, startCell, finalCell, 1);
        }

        ManagerUtility.EventManager.Battle.Event(new CardUseEventData(card.sid, card.scores, createdUnit));
        if (HasSeasonedPlayer)
        {
            ManagerUtility.EventManager.Event(new CardUseEventData(card.sid, card.scores, createdUnit));
        }
    }

    /// <summary>Deploys a squad card. A level of 1 or less means the level that the side's hand has for the card.</summary>
    public IUnit? CreateUnit(FractionType fraction, int sid, int startCell, int finalCell, int overrideLevel)
    {
        if (isBattleEnd || DataUtility.Storage.GetObjectBySid<DataSquad>(sid) is not { _soldiers: [var soldier, ..] })
        {
            return null;
        }

        var level = overrideLevel > 1 ? overrideLevel : GetPlayer(fraction)?.Hand?.GetCardLevel(sid) ?? 1;
        return Units.CreateUnit(soldier.Key, startCell, finalCell, fraction, level);
    }

    /// <summary>Casts a support card. It acts at the level of the card, not at the one given.</summary>
    public ISupport? CreateSupport(FractionType fraction, int sid, int castCell, int overrideLevel)
    {
        if (isBattleEnd || castCell < 0)
        {
            return null;
        }

        var support = Units.CreateSupport(sid, castCell, fraction, overrideLevel);
        support?.CastSpell(castCell);
        return support;
    }

    /// <summary>The level of a card's fire, gas or boost. A client goes by its own player's level of the card, whoever played it.</summary>
    public int EffectLevel(FractionType fraction, int sid) => ForcedLevels.ContainsKey(sid) || (IsHosted && GetPlayer(fraction)?.Hand != null)
        ? CastLevel(fraction, sid)
        : ManagerUtility.User.GetCardLevel(BattleCards.CollectedAs(sid));

    /// <summary>The level of a support's damage or healing.</summary>
    public int CastLevel(FractionType fraction, int sid) =>
        ForcedLevels.TryGetValue(sid, out var level) ? level : GetPlayer(fraction)?.Hand?.GetCardLevel(sid) ?? 1;

    /// <summary>The cell of a random enemy squad or of the enemy base; -1 when there is neither.</summary>
    public int ChoosePointForSupport(FractionType fraction)
    {
        var candidates = Units.GetOtherUnits(fraction);
        candidates.RemoveAll(unit => unit.Sid == UnitsController.BASEPARTSID);
        return candidates.Count == 0 ? -1 : Rng.Pick(candidates).Move.CurrentCell;
    }

    public void SendCardUse(int sid, int nextPos, CardType type) => RoomMessages.Send(RoomMessages.CardUse(sid, nextPos, type));
}
