namespace GaleFront.Server.Content;

/// <summary>Gives the text of game.json.</summary>
public static class GameDataFile
{
    public static string Build(string contentFolder, DateTimeOffset now) => File.ReadAllText(Path.Combine(contentFolder, "data", "game.json"));
}
