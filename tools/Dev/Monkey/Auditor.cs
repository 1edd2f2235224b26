using GaleFront.Game.Core;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Server.Missions;
using GaleFront.Server.Players;

namespace GaleFront.Dev.Monkey;

/// <summary>Holds what the game believes of its player against the server's account.</summary>
internal sealed class Auditor(TestGame game, Diary diary)
{
    /// <summary>In seconds: a request, and the state that it may ask for next, on the slowest line.</summary>
    private const float Patience = 4;

    private static bool IsAtRest => ManagerUtility.MenuLoaded && !WindowManager.IsBlockEnabled && ManagerUtility.WindowManager.currentOpenedWindow is { IsBaseWindow: true };

    /// <summary>Does nothing unless a tab of the menu is up. It must not wait for the next state reply, which would hide any fault.</summary>
    public void Check()
    {
        for (var deadline = Clock.RealTime + Patience; IsAtRest; game.Pass(0.25f))
        {
            var differences = Differences(game.StoredPlayer());
            if (differences.Count == 0 || Clock.RealTime > deadline)
            {
                diary.NoteAudit(differences);
                return;
            }
        }
    }

    private static List<string> Differences(Player stored)
    {
        var user = ManagerUtility.User;
        var stock = ManagerUtility.Instance.Stock.GetRawStock();
        var chests = user.Chests.AllRatingChests.Select(chest => chest.UniqID).Concat(user.Chests.AllNonRatingChests.Select(chest => chest.UniqID));
        List<string> differences = [];
        foreach (var sid in stock.Keys.Union(stored.Stock.Keys))
        {
            Compare($"the stock of {sid}", stock.GetValueOrDefault(sid), stored.Stock.GetValueOrDefault(sid));
        }

        foreach (var (sid, level) in stored.CardLevels)
        {
            Compare($"the level of card {sid}", user.IsCardAquired(sid) ? user.GetCardLevel(sid) : 0, level);
        }

        foreach (var (number, deck) in stored.Decks.Index())
        {
            Compare($"deck {number}", string.Join(' ', user.CardForDeck[number]), string.Join(' ', deck));
        }

        Compare("the chosen deck", user.CurrentSelectedDeck, stored.CurrentDeck);
        Compare("the chests", string.Join(' ', chests.Order()), string.Join(' ', stored.Chests.Select(chest => chest.Id).Order()));
        Compare("the name", user.UserInfoData.aka, stored.Name);
        Compare("the rating", user.GlobalRating, stored.Lifetime.Rating);
        Compare("the season's rating", user.UserInfoData.statistic.currentSeason.battle.rating, stored.Season.Rating);
        Compare("the wins", user.UserInfoData.statistic.global.battle.wins, stored.Lifetime.Wins);

        // The game hears of new missions when it next shows them, so a list that has run out is not compared.
        var (missions, now) = (user.questsManager, ManagerUtility.unixTime.GetServerTime());
        CompareProgress(missions.QuestsUpdateTime > now ? stored.Missions.Dailies : []);
        CompareProgress(missions.ChallengesUpdateTime > now ? stored.Missions.Challenges : []);
        CompareProgress(stored.Missions.Listed(MissionKind.Contract).Where(contract => contract.Ends is not null));
        return differences;

        void CompareProgress(IEnumerable<Assignment> assignments)
        {
            foreach (var assignment in assignments)
            {
                Compare($"the progress of mission {assignment.Id}", missions.GetMissionProgress(assignment.Id), assignment.Progress);
            }
        }

        void Compare<T>(string what, T games, T servers)
        {
            if (!Equals(games, servers))
            {
                differences.Add($"{what}: {games} in the game, {servers} on the server");
            }
        }
    }
}
