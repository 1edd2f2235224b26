/*
 * Applies the room's changes to the battlefield. Read drops messages while there is no battle and
 * otherwise picks the action by sub-type: spots, units and supports are changed through the battle
 * core, bonus drops are only announced through events, and hazards are laid on their cell.
 * SupportUse and ApplyCellEffect are static and can also be called without a reader.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Net.Realtime;

/// <summary>Reads the room's "wor" messages: spots, held cells, supports, bonus drops and hazards.</summary>
public sealed class WorldReader : MessageReader
{
    public event Action<int>? OnBonusWarningDrop;

    /// <summary>The cell and the <see cref="MapBonusDropType"/>.</summary>
    public event Action<int, int>? OnBonusDrop;

    /// <summary>
    /// The side comes last in this message, in field 3, unlike in unit messages, where it is field
    /// 1.
    /// </summary>
    public static void SupportUse(Message message) =>
        BattleCore.Instance.CreateSupport((FractionType)message.GetInt(3), message.GetInt(1), message.GetInt(2), 0);

    public static void ApplyCellEffect(CellEffectType cellEffectType, int targetCell, int applierSid)
    {
        CellHazard? hazard = cellEffectType switch
        {
            CellEffectType.CellPoisoned => new CellPoisoned(targetCell, applierSid),
            CellEffectType.CellInFlame => new CellInFlame(targetCell, applierSid),
            _ => null,
        };
        // An effect of any other type gives no hazard, and nothing is laid.
        hazard?.Lay();
    }

    public override void Read(Message message)
    {
        if (BattleCore.Current is not { } core)
        {
            return;
        }

        switch ((MWorld)GetMessageType(message))
        {
            case MWorld.SpotChangeFraction:
                // Each spot is given the same two values; no spot is picked out here.
                foreach (var spot in core.Spots.spots)
                {
                    spot.ChangeSpotFraction(message.GetInt(2), (FractionType)message.GetInt(1));
                }

                break;
            // With a false flag no case matches and the message is ignored. The cell is in field
            // 2, the unit's side and id in fields 3 and 4.
            case MWorld.CellOcupate when message.GetBool(1):
                UnitAt(message, 3)?.OrderHandler(this, new OnCellOccupyingArguments(message.GetInt(2)));
                break;
            case MWorld.SupportUse:
                SupportUse(message);
                break;
            case MWorld.BonusDropWarning:
                OnBonusWarningDrop?.Invoke(message.GetInt(1));
                break;
            case MWorld.BonusDrop:
                OnBonusDrop?.Invoke(message.GetInt(1), message.GetInt(2));
                break;
            case MWorld.ApplyCellEffect:
                ApplyCellEffect((CellEffectType)message.GetInt(1), message.GetInt(2), message.GetInt(3));
                break;
        }
    }
}
