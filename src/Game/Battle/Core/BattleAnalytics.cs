/*
 * Collects facts about the player, the opponent and the deck and sends them as events when a
 * battle is launched, begins and ends. Opponents builds the part that the launch and the outcome
 * share, DeckCards reads the selected deck, and Send passes each finished set to the analytics
 * manager.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.Battle.Core;

/// <summary>The analytics events that frame a battle.</summary>
internal static class BattleAnalytics
{
    private static UserData User => ManagerUtility.User;

    private static int UserLevel => User.UserInfoData.level;

    /// <summary>
    /// 0 stands for no league.
    /// </summary>
    private static int UserLeague => User.League?.ID ?? 0;

    public static void BattleStart(LoadingInfo launch)
    {
        var data = Opponents(launch);
        // Average throws on an empty sequence; DefaultIfEmpty makes an empty deck report 0.
        data["userDeckAverageEnergy"] = DeckCards().Select(slot => (float)slot.Card.scores).DefaultIfEmpty().Average();
        data["mapId"] = launch.battleMapSid;
        data["gameMode"] = launch.battleMode.ToString();
        Send(AnalyticsEventType.BattleStart, data);
    }

    /// <summary>
    /// Takes no launch data, so the mode comes from the local settings. The time runs from the
    /// press of the battle button.
    /// </summary>
    public static void BattleBegan() => Send(AnalyticsEventType.BattleBegan, new()
    {
        ["gameMode"] = LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode.ToString(),
        ["userLevel"] = UserLevel,
        ["userLeague"] = UserLeague,
        ["time"] = Clock.Time - ManagerUtility.battleButtonPressedTime,
    });

    public static void BattleEnd(LoadingInfo launch, bool isWin, float battleTime)
    {
        // Two events go out: Victory or Defeat with the opponent's data, then BattleEnd with the
        // result and the deck.
        var outcome = Opponents(launch);
        outcome["battleTime"] = battleTime;
        outcome["gameMode"] = launch.battleMode.ToString();
        Send(isWin ? AnalyticsEventType.Victory : AnalyticsEventType.Defeat, outcome);

        var deck = new Dictionary<string, object> { ["battleResult"] = isWin ? "win" : "defeat" };
        foreach (var (position, card) in DeckCards())
        {
            // Keys keep the slot numbers, so a deck whose second slot is empty yields card_1 and
            // card_3.
            deck[$"card_{position}"] = $"{card.sid}_{card.preview}";
        }

        deck["userLevel"] = UserLevel;
        Send(AnalyticsEventType.BattleEnd, deck);
    }

    private static Dictionary<string, object> Opponents(LoadingInfo launch) => new()
    {
        ["userLevel"] = UserLevel,
        ["userLeague"] = UserLeague,
        ["userRating"] = AnalyticsManager.RatingBucket(User.GlobalRating),
        ["enemyLeague"] = launch.enemyLeague,
    };

    /// <summary>The cards of the current deck with their positions from 1, empty slots left out.</summary>
    private static IEnumerable<(int Position, DataCard Card)> DeckCards()
    {
        // A selected deck with no entry counts as empty. The index is taken before empty slots are
        // skipped, which keeps positions true to the deck.
        foreach (var (index, sid) in (User.CardForDeck.GetValueOrDefault(User.CurrentSelectedDeck) ?? []).Index())
        {
            if (BattleCards.Find(sid) is { } card)
            {
                yield return (index + 1, card);
            }
        }
    }

    private static void Send(AnalyticsEventType type, Dictionary<string, object> data) =>
        ManagerUtility.AnalyticsManager.SendCustomEvent(type, data);
}
