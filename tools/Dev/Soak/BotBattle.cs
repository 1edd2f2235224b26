using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Bot;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Events;
using GaleFront.Game.Core.Levels;

namespace GaleFront.Dev.Soak;

/// <summary>One battle of a soak: the real scene, with a bot of the same skill in the player's seat.</summary>
internal sealed class BotBattle(TestGame game, int seed, int number)
{
    private const int SeedSpacing = 100_003;
    private const int Difficulties = 4;
    private const int FramesPerCheck = 6;
    private const float LongestBattle = 400;

    /// <summary>Long enough for the last shots to land and the dead to go back to their pools.</summary>
    private const float Aftermath = 5;

    private FractionType winner;

    public BattleResult Play()
    {
        // The decks have a random source of their own, so that a change to the game or its numbers is tried on the same match-ups.
        var dice = new Random(seed * SeedSpacing + number);
        var (red, blue) = (new SoakDeck(dice), new SoakDeck(dice));
        Rng.Seed(dice.Next());
        var maps = Content.List("maps").Select(path => Path.GetFileNameWithoutExtension(path)).Where(name => !SceneNames.IsTrainingMap(name)).ToList();
        var map = maps[number % maps.Count];
        var title = $"battle {number} on {map}";
        ManagerUtility.EventManager.OnBattleEndResult += NoteWinner;
        try
        {
            var battle = SetUp(MapLayout.Read(map), dice.Next(Difficulties), red, blue);
            var watch = new BattleWatch(battle, title);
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

    private BattleCore SetUp(MapLayout map, int difficulty, SoakDeck red, SoakDeck blue)
    {
        var battle = game.LoadBattle(map, new LoadingInfo { botDifficulty = difficulty }, blue.NewHand());
        battle.UnsubscribeBattleEndRequest();
        battle.PlayerHand = null;
        var hand = Scenes.Active.Add(red.NewHand());
        hand.Fraction = FractionType.Red;
        hand.Init();
        battle.GiveHand(FractionType.Red, hand);
        battle.OnBattleStart += () => Scenes.Active.Add(new AICore()).Initialize(FractionType.Red, difficulty);
        battle.Units.OnCreateUnit += unit => CountPlay(unit.Info.Fraction, unit.Info.SquadSid);
        battle.Feed.OnSupportCast += (support, _) => CountPlay(support.fraction, support.Sid);
        return battle;

        void CountPlay(FractionType side, int sid) => (side == FractionType.Red ? red : blue).CountPlay(sid);
    }

    private void NoteWinner(BattleEndResultEventData result) => winner = result.winner;
}
