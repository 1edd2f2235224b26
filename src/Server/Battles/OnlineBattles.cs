namespace GaleFront.Server.Battles;

/// <summary>What the room service needs of the accounts: who fights with which cards, and who won.</summary>
public sealed class OnlineBattles
{
    private readonly AccountStore accounts;

    internal OnlineBattles(AccountStore accounts) => this.accounts = accounts;

    /// <summary>The player as the server knows them, which is what a host goes by instead of the client's upload.</summary>
    public Fighter Describe(string playerId) => accounts.Edit(playerId, account =>
    {
        var player = account.Player;
        var deck = player.Decks[player.CurrentDeck].Where(sid => sid != Sids.None).Select(sid => new FighterCard(sid, player.CardLevels[sid]));

        // A client holds the models of its best league and of the next one, and the third league's bundle has all the rest.
        var rules = account.Rules;
        var isNewcomer = rules.LeagueFor(player.Lifetime.HighestRating) == rules.Leagues[0];
        return new Fighter(player.Id, player.Name, account.Level, account.Rating, account.League.Id, [.. deck])
        {
            HeroPicture = rules.Cards[deck.First().Sid].Picture,
            Maps = account.League.Maps,
            KnownCards = rules.Leagues.Take(isNewcomer ? 2 : rules.Leagues.Count).Last().Cards.Select(card => card.Sid).ToHashSet(),
        };
    });

    /// <summary>Puts two players into a battle. From now on they can register its id.</summary>
    public OnlineBattle Begin(string firstPlayerId, string secondPlayerId)
    {
        ArgumentOutOfRangeException.ThrowIfEqual(firstPlayerId, secondPlayerId);
        var battle = new OnlineBattle(Guid.NewGuid().ToString("N"), [firstPlayerId, secondPlayerId]);
        accounts.EditAll(battle.PlayerIds, account =>
        {
            // A client that never registers its battles could otherwise report its wins and sit on its losses.
            account.SettleAbandonedBattles();
            account.Player.OpenBattles.Add(new OpenBattle { Id = battle.Id, Started = account.Now, Online = true });
        });
        return battle;
    }

    /// <summary>
    /// Records the host's result, by which both players are paid whatever they report. Call it before telling them that
    /// the battle is over. A null winner is a draw. Only the first verdict counts.
    /// </summary>
    public void Decide(OnlineBattle battle, string? winnerId, int seconds) => accounts.EditAll(battle.PlayerIds, account =>
    {
        if (account.Player.OpenBattles.Find(open => open.Id == battle.Id) is { Verdict: null } open)
        {
            open.Verdict = new BattleOutcome(account.Player.Id == winnerId, seconds);
        }
    });

    /// <summary>Forgets a battle that never began or whose host died: nobody gains or loses by it.</summary>
    public void Cancel(OnlineBattle battle) => accounts.EditAll(
        battle.PlayerIds,
        account => account.Player.OpenBattles.RemoveAll(open => open.Id == battle.Id && open.Verdict is null));
}

/// <summary>A battle between two players, under the id that their clients register.</summary>
public sealed record OnlineBattle(string Id, IReadOnlyList<string> PlayerIds);
