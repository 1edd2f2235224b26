namespace GaleFront.Duel;

/// <summary>A host's process: one battle, stepped through standard input. It ends when that does, so it never outlives its server.</summary>
internal static class Program
{
    private static void Main()
    {
        using var pipe = new DuelPipe(Console.OpenStandardInput(), Console.OpenStandardOutput());
        try
        {
            var battle = new HostedBattle(pipe.ReadPlan());
            while (true)
            {
                pipe.Write(battle.Step(pipe.ReadInputs()));
            }
        }
        catch (EndOfStreamException)
        {
            // The server has gone, and there is nobody left to tell.
        }
    }
}
