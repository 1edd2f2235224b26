using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Bot;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Events;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data;

namespace GaleFront.Dev.Soak;

/// <summary>One battle of a soak: the real scene, with a bot of the same skill in the player's seat.</summary>
internal sealed class BotBattle(TestGame game, int seed, int number)
{
    private const int SeedSpacing = 100_003;
    private const int Difficulties = 4;
    private const int FramesPerCheck = 6;
    private const float LongestBattle = 400;
    private const int HighestLevel = 12;

    /// <summary>Even the slowest bot plays a card more often than this, until it has all the squads that it may.</summary>
    private const float MostSecondsPerPlay = 45;

    /// <summary>Long enough for the last shots to land and the dead to go back to their pools.</summary>
    private const float Aftermath = 5;

    private FractionType winner;

    public BattleResult Play()
    {
        // The decks have a random source of their own, so that a change to the game or its numbers is tried on the same match-ups.
        var dice = new Random(seed * SeedSpacing + number);
        var level = dice.Next(HighestLevel) + 1;
        var (red, blue) = (new SoakDeck(dice, level), new SoakDeck(dice, level));
        Rng.Seed(dice.Next());
        var maps = Content.List("maps").Select(path => Path.GetFileNameWithoutExtension(path))
            .Where(name => !SceneNames.IsTrainingMap(name) && !SceneNames.IsRehearsalMap(name)).ToList();
        var map = maps[number % maps.Count];
        var title = $"battle {number} on {map} at level {level}";
        ManagerUtility.EventManager.OnBattleEndResult += NoteWinner;
        try
        {
            var battle = SetUp(MapLayout.Read(map), dice.Next(Difficulties), level, red, blue);
            var watch = new BattleWatch(battle, title);
            battle.Feed.OnUnitOrder += watch.NoteOrder;
            var seconds = 0f;
            for (; !battle.isBattleEnd; seconds += FramesPerCheck * Frames.Length)
            {
                if (seconds > LongestBattle)
                {
                    throw new TimeoutException("The battle does not end.");
                }

                watch.Check();
                game.Step(FramesPerCheck);
            }

            if (Math.Min(red.Plays, blue.Plays) < Math.Min(seconds / MostSecondsPerPlay, UnitsController.MAXUNITFORPLAYER))
            {
                throw new InvalidOperationException($"In {seconds:0} s, red played {red.Plays} cards and blue {blue.Plays}.");
            }

            game.Pass(Aftermath);
            var endedByBase = battle.Players.All.Any(player => player.Health <= 0);
            List<DealtCard> cards = [.. red.DealtTo(FractionType.Red), .. blue.DealtTo(FractionType.Blue)];
            return new BattleResult(map, Failed: false, watch.StuckUnits, winner, endedByBase, seconds, cards);
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"{title} failed: {failure}");
            ErrorWatch.Forgive("");
            return new BattleResult(map, Failed: true, 0, FractionType.Undefined, false, 0, []);
        }
        finally
        {
            ManagerUtility.EventManager.OnBattleEndResult -= NoteWinner;
        }
    }

    private static void CountSquad(SoakDeck deck, IUnit unit)
    {
        var sid = unit.Info.SquadSid;
        if (!deck.Holds(sid))
        {
            return;
        }

        deck.CountPlay(sid);
        if (unit.Info.Level != deck.LevelOf(sid))
        {
            Log.Error($"{unit.UnitTransform.Name} has level {unit.Info.Level}, and its card {deck.LevelOf(sid)}.");
        }
    }

    private BattleCore SetUp(MapLayout map, int difficulty, int level, SoakDeck red, SoakDeck blue)
    {
        // The player's own levels set red's base, and the fire, gas and boosts of both sides.
        ManagerUtility.User.UserInfoData.level = level;
        DataUtility.Storage._allCards.ForEach(card => ManagerUtility.User.SetCardLevel(card.sid, level));

        var battle = game.LoadBattle(map, new LoadingInfo { botDifficulty = difficulty, enemyLevel = level, enemyHeroPreview = blue.HeroPicture }, blue.NewHand());
        battle.UnsubscribeBattleEndRequest();
        battle.PlayerHand = null;
        var hand = Scenes.Active.Add(red.NewHand());
        hand.Fraction = FractionType.Red;
        hand.Init();
        battle.GiveHand(FractionType.Red, hand);
        battle.OnBattleStart += () => Scenes.Active.Add(new AICore()).Initialize(FractionType.Red, difficulty);
        battle.Units.OnCreateUnit += unit => CountSquad(DeckOf(unit.Info.Fraction), unit);
        battle.Feed.OnSupportCast += (support, _) => DeckOf(support.fraction).CountPlay(support.Sid);
        return battle;

        SoakDeck DeckOf(FractionType side) => side == FractionType.Red ? red : blue;
    }

    private void NoteWinner(BattleEndResultEventData result) => winner = result.winner;
}
