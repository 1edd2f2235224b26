/*
 * Plays whole duels between the test's own game and a rival, and checks what the host, both
 * clients and the server's accounts make of them. A test invites the rival, meets it in a duel,
 * and acts through the screen or, by Play and RoomMessages, with bare messages. The rival's steps
 * run through rival.Do, whose lambdas are static and get their values as arguments. A duel played
 * to its end closes with Finish, which expects game to have won; AssertAllAgree comes before it,
 * while the battle is still there to compare.
 */
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Online;

/// <summary>Two real clients, a real server and a real host.</summary>
public sealed class DuelTests
{
    /// <summary>
    /// The wins each player has before the duel: the winner ends on 5 + 1 = 6 and the loser stays
    /// on 5.
    /// </summary>
    private const int BotWins = 5;
    private const int AllCardsRating = 1600;
    private const string ConnectionLost = "The connection to the server was lost";

    [Fact]
    public Task Blue_takes_the_gun_by_the_pointer_and_is_paid_for_the_win() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.ChangeAccount(account => account.Player.CardLevels[Riflemen] = 7, tellGame: false);
        game.Line.Delay = 0.1f;
        game.Meet(rival, FractionType.Blue);
        var battle = game.Deal(Riflemen);
        var spots = battle.Spots.spots;

        game.DragCard(battle.Card(Riflemen), spots[0].SpotPosition[0]);
        game.WaitUntil("the first spot", () => spots[0].Fraction == FractionType.Blue);
        var squad = Assert.Single(battle.Units.GetUnits(FractionType.Blue, withBase: false));
        Assert.Equal((7, squad), (squad.Info.Level, battle.Units.SelectedUnit));

        (int Blue, int Red) held = default;
        battle.Spots.OnChangeSpotsHold += (own, enemy) => held = (own, enemy);
        game.Tap(battle.PointOf(spots[^1].SpotPosition[0]));
        // Holding the spot is not enough: the squad must also be idle, or its position would be
        // measured on the way.
        game.WaitUntil("the squad to rest on the last spot", () => spots[^1].Fraction == FractionType.Blue && squad.Info.UnitState == UnitStateType.Idle);
        game.Pass(0.5f);
        Assert.Equal((1, 0), held);
        Assert.Equal(FractionType.Blue, battle.Spots.BigGun!.Info.Fraction);
        Assert.Equal(battle.Pathfinder.MapToGlobalPosition(spots[^1].SpotPosition[0]), squad.UnitTransform.Position, (a, b) => Vector3.Distance(a, b) < 0.02f);

        game.WaitUntil("the gun to bring the base down", () => battle.isBattleEnd, seconds: 300);
        Assert.Equal(0, battle.GetPlayer(FractionType.Red)!.Health);
        AssertAllAgree(game, rival);
        Finish(game, rival);
    });

    [Fact]
    public Task When_the_time_is_over_the_healthier_base_wins() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.Meet(rival);
        var battle = game.Deal(Barrage);
        var shown = "";
        battle.TimerBattle.OnTimeUpdate += time => shown = time;

        // A hit on a part is passed on to the base by host and client alike, and must still count once.
        game.DragCard(battle.Card(Barrage), battle.GetPlayer(FractionType.Blue)!.BasePartPos[0]);
        game.WaitUntil("the time to run out", () => battle.isBattleEnd, seconds: 301);

        Assert.EndsWith("0:00", shown);
        Assert.Contains(game.Texts(), text => text == TextTranslate.GetTextByPath("velmar:battle_time_is_over"));
        // The base must be hurt but standing. At full health the barrage would have missed, and at
        // 0 the base would have ended the battle before the clock did.
        Assert.InRange(battle.GetPlayer(FractionType.Blue)!.Health, 0.01f, 0.999f);
        AssertAllAgree(game, rival);
        Finish(game, rival);
    });

    [Fact]
    public Task A_card_that_reaches_the_host_too_late_for_its_cell_is_played_beside_it() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.ArrangeBoth(rival, account =>
        {
            account.Rating = AllCardsRating;
            account.Give(Paratroopers, 1);
            account.Player.Decks[account.Player.CurrentDeck][^1] = Paratroopers;
        });
        var battle = game.Duel(rival);
        var cell = battle.Spots.spots[0].SpotPosition[0];
        game.WaitUntil("the energy", () => battle.PlayerHand!.Energy > BattleCards.Find(Paratroopers)!.scores);

        Play(Paratroopers, cell);
        rival.Do(cell, static (_, cell) => Play(Paratroopers, cell));
        game.Pass(0.5f);

        var cells = battle.Units.GetUnits(withBase: false).ConvertAll(squad => squad.Move.CurrentOccupiePosition);
        // One squad stands on the cell itself and exactly one on a neighbour of it. Which player's
        // squad had to make way is left open.
        Assert.Contains(cell, cells);
        Assert.Single(cells, battle.Pathfinder.GetCellNeighbors(cell).Contains);

        // Whoever the buggy was dropped on has left the rough ground.
        var rough = Enumerable.Range(0, battle.Pathfinder.Map.Cells.Length).First(other => battle.Pathfinder.GetCellType(other) == CellType.Debree);
        // Play sends its message past the hand, whose energy therefore need not show that the
        // paratroopers have been paid for. Waiting for the price of both cards covers the buggy
        // either way.
        game.WaitUntil("the energy for both", () => battle.PlayerHand!.Energy > BattleCards.Find(Paratroopers)!.scores + BattleCards.Find(Buggy)!.scores);
        Play(Buggy, rough);
        game.WaitUntil("the buggy beside it", () => battle.Units.GetUnits(FractionType.Red, withBase: false).Exists(squad =>
            squad.Info.SquadSid == Buggy && battle.Pathfinder.GetCellNeighbors(rough).Contains(squad.Move.CurrentOccupiePosition)));
    });

    [Fact]
    public Task Capitulation_gives_the_other_player_the_win() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        var battle = game.Duel(rival);

        rival.Do(static other =>
        {
            other.Tap("SurrenderButton");
            other.WaitUntil("the question", () => other.CanTap("WindowSimple/OkButton"));
            other.Tap("WindowSimple/OkButton");
        });

        // One second is too short for the clock or a fallen base, so the surrender itself must
        // have ended the battle.
        game.WaitUntil("the end", () => battle.isBattleEnd, seconds: 1);
        Assert.True(battle.isCapitulate);
        Finish(game, rival);
    });

    [Fact]
    public Task An_opponent_who_quits_behind_the_versus_screen_still_leads_to_a_result() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.Meet(rival);
        // The rival may quit only once the battle has begun. Current can still be null here, as
        // the battle is loaded behind the versus screen.
        game.WaitUntil("the room to start the battle", () => BattleCore.Current?.PlayerHand is not null);

        rival.Do(static _ => ServerListener.Instance.EndConnect());

        game.WaitForResult();
        game.ReturnToMenu();
        Assert.Equal(BotWins + 1, Wins(game, game.PlayerId()));
    });

    [Fact]
    public Task A_silent_line_sends_its_player_to_the_menu_and_loses_the_duel() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.Duel(rival);

        game.Line.IsCut = true;

        game.WaitUntil("the notice", () => SystemMessage.Instance.Text == ConnectionLost, seconds: 8);
        game.WaitForHome();
        Assert.Contains(ConnectionLost, game.Texts());
        rival.Do(static other =>
        {
            other.WaitForResult();
            other.ReturnToMenu();
        });
        Assert.Equal(BotWins + 1, Wins(game, rival.PlayerId()));
        // This player has not been shown a result, so the battle stays open in the account with
        // its verdict already in it. After a result has been seen, Finish expects the list to be
        // empty.
        Assert.False(Assert.Single(game.Server.Accounts.Get(game.PlayerId()).OpenBattles).Verdict!.Won);
        Assert.False(game.Host!.IsRunning);
    });

    [Fact]
    public Task A_host_that_dies_ends_its_duel_for_nothing_and_the_next_one_starts() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        game.Duel(rival);
        game.Tolerate("The host of a duel has died");

        game.Host!.Crash();

        game.WaitUntil("the notice", () => SystemMessage.Instance.Text == ConnectionLost, seconds: 8);
        Assert.All([game.PlayerId(), rival.PlayerId()], id => Assert.Empty(game.Server.Accounts.Get(id).OpenBattles));
        game.Duel(rival, FractionType.Blue);
        Assert.True(game.Host.IsRunning);
        game.StopServer();
        Assert.False(game.Host.IsRunning);
    });

    [Fact]
    public Task Forged_inputs_do_nothing_and_a_malformed_one_loses_the_duel() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        var battle = game.Duel(rival);
        var (home, away) = (battle.GetPlayer(FractionType.Red)!.StartPosition, battle.GetPlayer(FractionType.Blue)!.StartPosition);
        var hero = ManagerUtility.User.CurrentHeroData!;
        // Gives Blue a unit for Red to try to command later. Red's own Tank must come to nothing.
        rival.Do(away, static (_, cell) => Play(Riflemen, cell));
        Play(Tank, home);
        game.Pass(4);
        Assert.Empty(Own());

        var theirs = Assert.Single(battle.Units.GetUnits(FractionType.Blue, withBase: false));
        var place = theirs.UnitTransform.Position;
        // Lets energy build up, so that the inputs below are not refused merely for want of it.
        game.Pass(15);
        // An order from Red for a unit of Blue, then one for a unit and a cell that do not exist.
        // Neither may move anything or break the duel.
        RoomMessages.Send(RoomMessages.UnitOrder(theirs.Info.Id, home));
        RoomMessages.Send(RoomMessages.UnitOrder(int.MaxValue, -1));
        // The last two name a card that is accepted on home further down, so only their cells, -1
        // and int.MaxValue, are wrong.
        Array.ForEach([(Airship, home), (hero.sid, home), (459, home), (-1, home), (Riflemen, -1), (Riflemen, int.MaxValue)], play => Play(play.Item1, play.Item2));
        game.Pass(4);
        Assert.Empty(Own());
        Assert.Equal(place, theirs.UnitTransform.Position);

        // Together they cost more than a hand can hold.
        Array.ForEach([.. Enumerable.Repeat(Riflemen, 6)], sid => Play(sid, home));
        game.Pass(1);
        Assert.InRange(Own().Count, 1, 5);
        // Thirty more tries, a second apart, leave time for new energy, and still the side must
        // stop at 6 squads.
        for (var second = 0; second < 30; second++)
        {
            Play(Riflemen, home);
            game.Pass(1);
        }

        Assert.Equal(6, Own().Count);

        // A text where a card use carries numbers. Unlike the inputs above it is not just ignored:
        // the sender's line dies and the rival gets the win.
        RoomMessages.Send(Message.Create(INPUT, MInput.CardUse).Add("everything"));
        rival.Do(static other => other.WaitForResult());
        Assert.True(game.Line.IsDead);
        game.WaitUntil("the payment", () => Wins(game, rival.PlayerId()) == BotWins + 1);

        List<IUnit> Own() => battle.Units.GetUnits(FractionType.Red, withBase: false);
    });

    [Fact]
    public Task A_client_uploads_its_deck_and_follows_orders_that_our_host_has_no_use_for() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        var battle = game.Duel(rival);

        var deck = ManagerUtility.User.CardForDeck[0].Select(sid => BattleCards.PlayedAs(BattleCards.Find(sid))!).ToLookup(card => card._cardType, card => card.sid);
        Assert.Equal([.. deck[CardType.Squad], 459, 460, 56], Records(MConnect.DeckLoad, header: 2, hasArea: false));
        Assert.Equal(deck[CardType.Support], Records(MConnect.SupportLoad, header: 3, hasArea: true));

        var reader = new UnitsReader();
        // The reader is fed directly, without the host. This damage comes before unit 900 exists,
        // and must not touch the unit created next.
        reader.Read(About(MUnit.TakeDamage).Add(100).Add(true));
        reader.Read(About(MUnit.Create).Add(Riflemen).Add(battle.GetPlayer(FractionType.Red)!.StartPosition).Add(1));
        var squad = battle.Units.GetUnit(900)!;
        var (whole, buffs) = (squad.Health.MaxValue, new List<float>());
        squad.OnAddBuff += buff => buffs.Add(buff.BuffValue);
        reader.Read(About(MUnit.HealthBoost).Add(1f));
        reader.Read(About(MUnit.SplashShieldReceive));
        reader.Read(About(MUnit.TakeDamage).Add(10).Add(true));
        reader.Read(About(MUnit.Buff).Add(0).Add(12.9f).Add(3));
        reader.Read(About(MUnit.Buff).Add(6).Add(1f).Add(3));
        // The boost of 1 adds the whole health once more and the damage comes off that: from 100
        // it would be 200 - 10 = 190. The splash shield does not lessen this hit.
        Assert.Equal(2 * whole - 10, squad.Health.CurrentHealth);
        // The 12.9 arrives as 12, and the buff with code 6 is not announced.
        Assert.Equal([12], buffs);

        reader.Read(About(MUnit.SoldierDead));
        Assert.Single(squad.Soldiers, soldier => !soldier.IsLive);

        // Only a unit that lands can be put on another cell.
        var (start, spot) = (squad.Move.CurrentCell, battle.Spots.spots[0].SpotPosition[0]);
        reader.Read(About(MUnit.Create, id: 901).Add(Bulwark).Add(spot).Add(1));
        reader.Read(About(MUnit.Teleport).Add(0).Add(0).Add(spot));
        reader.Read(About(MUnit.Teleport, id: 901).Add(0).Add(0).Add(start + 1));
        Assert.Equal((start, start + 1), (squad.Move.CurrentCell, battle.Units.GetUnit(901)!.Move.CurrentCell));

        static Message About(MUnit code, int id = 900) => Message.Create(UNIT, code).Add(FractionType.Red).Add(id);

        // Walks the records by their own counts, and gives the sid of each.
        IEnumerable<int> Records(MConnect kind, int header, bool hasArea)
        {
            var upload = game.Line.Sent.Single(message => message.Type == CONNECT && message.GetInt(0) == (int)kind);
            // The walk must land exactly on the end. Comparing with != keeps a wrong count from
            // passing quietly, since an overshoot reads on beyond the message.
            for (var at = 1; at != upload.Count;)
            {
                yield return upload.GetInt(at);
                Assert.Equal(hasArea ? 39 : 47, upload.GetInt(at + header - 1));
                at += header + 2 * upload.GetInt(at + header - 1);
                at += 1 + 2 * upload.GetInt(at);
                at += hasArea ? 1 + upload.GetInt(at) : 0;
            }
        }
    });

    /// <summary>
    /// Skips the hand and the drag, so that nothing on the client holds the card back and the host
    /// alone judges it. The type sent is Squad whatever the sid.
    /// </summary>
    private static void Play(int sid, int cell) => RoomMessages.Send(RoomMessages.CardUse(sid, cell, CardType.Squad));

    private static int Wins(TestGame game, string playerId) => game.Server.Accounts.Get(playerId).Lifetime.Wins;

    private static void AssertAllAgree(TestGame game, Rival rival)
    {
        // The rival learns of the end by its own line, perhaps a little later, so its survivors
        // are compared only after that.
        rival.Do(static other => other.WaitUntil("the end", () => BattleCore.Instance.isBattleEnd, seconds: 1));
        Assert.Equal(game.Host!.Survivors, game.Survivors());
        Assert.Equal(game.Host.Survivors, rival.Ask(TestDuels.Survivors));
    }

    /// <summary>
    /// Sees the duel through to the menu on both sides, for a duel that game has won. The accounts
    /// are read last, because a battle can stay open until its player has seen the result. No duel
    /// may be left on the server and no host running, so a test can't use the battle after this.
    /// </summary>
    private static void Finish(TestGame game, Rival rival)
    {
        game.WaitForResult();
        game.ReturnToMenu();
        rival.Do(static other => other.ReturnToMenu());
        Assert.Equal((BotWins + 1, BotWins), (Wins(game, game.PlayerId()), Wins(game, rival.PlayerId())));
        Assert.All([game.PlayerId(), rival.PlayerId()], id => Assert.Empty(game.Server.Accounts.Get(id).OpenBattles));
        Assert.Equal((0, false), (game.Server.Rooms.Duels, game.Host!.IsRunning));
    }
}
