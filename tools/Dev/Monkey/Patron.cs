using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Server.Players;
using GaleFront.Server.Rules;

namespace GaleFront.Dev.Monkey;

/// <summary>Gives the monkey what it could not earn in an hour, so that it gets to see chests, upgrades, levels, leagues and seasons.</summary>
internal sealed class Patron(TestGame game, Diary diary, Random random)
{
    private const int RatingStepsToTheTop = 12;

    /// <summary>In seconds: short enough for the turn of the day or the season to come in the middle of the next spell.</summary>
    private const int LongestEve = 30;

    private static readonly TimeSpan[] Absences = [TimeSpan.FromMinutes(10), TimeSpan.FromHours(4), TimeSpan.FromHours(26), TimeSpan.FromDays(8)];

    /// <summary>A running game knows the season of its launch and the next. Beyond them it has no pass, offers or seasons to play with.</summary>
    private static DateTimeOffset LastDay => DateTimeOffset.FromUnixTimeSeconds(DataUtility.Rating.Seasons.Values.Max(season => season.Ends)).AddDays(-1);

    /// <summary>Changes the account behind the game's back, as if it had been played on another machine, and has the game fetch it.</summary>
    public void Visit()
    {
        Action<Account>[] favours = [GiveCards, GiveCards, GiveMoney, TakeMoney, GiveChest, GiveWin, RaiseRating, RaiseRating];
        game.ChangeAccount(account =>
        {
            foreach (var favour in random.GetItems(favours, 3))
            {
                favour(account);
            }
        }, tellGame: false);
        PassTime();
    }

    /// <summary>Often moves the calendar, and has the game fetch its state in any case.</summary>
    public void PassTime()
    {
        var now = game.Calendar.GetUtcNow();
        var eve = TimeSpan.FromSeconds(random.Next(LongestEve));
        var later = random.Next(12) switch
        {
            0 or 1 or 2 => now + random.GetItems(Absences, 1)[0],
            3 or 4 => new DateTimeOffset(now.UtcDateTime.Date.AddDays(1)) - eve,
            5 => DateTimeOffset.FromUnixTimeSeconds(game.Server.Accounts.Rules.Season.Ends) - eve,
            _ => now,
        };
        if (later > now && later < LastDay)
        {
            diary.Note($"time passes until {later:u}");
            game.SkipTime(later - now);
        }

        ManagerUtility.User.GetUserState();
    }

    /// <summary>Ends a battle against the bot as a fallen base or the clock would, and mostly in the monkey's favour.</summary>
    public void DecideBattle()
    {
        if (BattleCore.Current is not { isBattleStart: true, isBattleEnd: false, IsOnline: false } battle || !ManagerUtility.User.IsTutorialFinished)
        {
            return;
        }

        var winner = random.GetItems([battle.PlayerFraction, battle.PlayerFraction, battle.PlayerFraction, battle.EnemyFraction, FractionType.Undefined], 1)[0];
        diary.Note($"the battle goes to {winner}");
        battle.EndBattle(winner, false);
    }

    private void GiveCards(Account account)
    {
        diary.Note("a gift of cards");
        foreach (var card in random.GetItems([.. account.League.Cards], 4))
        {
            account.Give(card.Sid, random.Next(1, 60));
        }
    }

    private void GiveMoney(Account account)
    {
        diary.Note("a gift of money");
        account.Give(Sids.Gold, random.Next(500));
        account.Give(Sids.Orens, random.Next(5000));
    }

    private void TakeMoney(Account account)
    {
        var currency = random.Next(2) == 0 ? Sids.Gold : Sids.Orens;
        diary.Note($"all of currency {currency} is spent");
        account.Pay(currency, account.Count(currency));
    }

    private void GiveChest(Account account)
    {
        diary.Note("a gift of a chest");
        account.AddChest(random.GetItems([.. account.Rules.House.ChestWeights.Keys], 1)[0]);
    }

    private void GiveWin(Account account) => diary.Note($"a gift of a win, which makes {++account.Player.Lifetime.Wins}");

    private void RaiseRating(Account account)
    {
        // Most often to just under the next league, so that a won battle is what reaches it.
        account.Rating = random.Next(3) > 0 ? account.League.Ratings.Max : account.Rating + random.Next(account.Rules.Leagues[^1].Ratings.Min / RatingStepsToTheTop);
        diary.Note($"the rating is {account.Rating}");
    }
}
