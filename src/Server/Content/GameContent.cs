using System.Text;

namespace GaleFront.Server.Content;

/// <summary>The content folder as the server uses it. The game data is assembled anew whenever the clock leaves its season.</summary>
internal sealed class GameContent(string folder)
{
    private readonly Lock gate = new();
    private Edition? edition;

    public string Folder => folder;

    public Edition EditionAt(DateTimeOffset now)
    {
        lock (gate)
        {
            if (edition is null || !edition.Rules.Season.Spans(now))
            {
                var gameData = GameDataFile.Build(folder, now);
                edition = new Edition(Encoding.UTF8.GetBytes(gameData), new GameRules(new RuleSource(JsonNode.Parse(gameData)!, folder, now)));
            }

            return edition;
        }
    }

    /// <summary>One season's game.json, and the rules read from it.</summary>
    public sealed record Edition(byte[] GameData, GameRules Rules);
}
