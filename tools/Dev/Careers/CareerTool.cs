/*
 * Offers the career command, which starts one seeded game, has a single Career play every round in
 * it, writes a line per round to the error stream and reports the totals at the end.
 */
namespace GaleFront.Dev.Careers;

/// <summary>Follows a careful newcomer from the first launch, to show how hard the bots are and how fast the rewards come.</summary>
internal sealed class CareerTool : ITool
{
    private readonly Option<int> battles = new("--battles") { Description = "How many battles to play.", HelpName = "N", DefaultValueFactory = _ => 60 };
    private readonly Option<int> seed = new("--seed") { Description = "The same seed plays the same career.", HelpName = "S", DefaultValueFactory = _ => 1 };
    private readonly Option<float> think = new("--think") { Description = "The player's pause between two gestures.", HelpName = "SECONDS", DefaultValueFactory = _ => 3 };

    public Command Describe()
    {
        Command command = new("career", "Play a new player's battles, chests and upgrades by pointer, without a window.") { battles, seed, think };
        command.SetAction(result => Report.Outcome("career", () => Play(result.GetValue(battles), result.GetValue(seed), result.GetValue(think))));
        return command;
    }

    private static void Play(int battles, int seed, float secondsToThink)
    {
        using var game = TestGame.Start(new TestGameOptions { Seed = seed });
        var career = new Career(game, secondsToThink);
        // Counting starts at 1 because PlayRound takes its long break on multiples of ten; a round
        // 0 would take it straight away. With zero battles the loop is skipped and the figures are
        // still reported.
        for (var number = 1; number <= battles; number++)
        {
            Console.Error.WriteLine($"{number,3} {career.PlayRound(number)}");
        }

        Report.Figure("career.battles", battles);
        Report.Figure("career.wins", career.Wins);
        game.Quit();
    }
}
