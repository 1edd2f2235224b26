namespace GaleFront.Game.Tests.UI.Chests;

/// <summary>What the chest screens say.</summary>
internal static class Reading
{
    public static string Text(this Component widget, string label) => widget.Node.Find(label)!.Require<Label>().Text;

    public static List<string> TextsOf(this TestGame game, string widget) => [.. game.Find(widget).GetAllInChildren<Label>().Select(label => label.Text).Where(text => text != "")];

    /// <summary>Moves the server's clock, and lets the game hear of it and tick once.</summary>
    public static void JumpAhead(this TestGame game, int seconds)
    {
        game.SkipTime(TimeSpan.FromSeconds(seconds));
        game.ChangeAccount(_ => { });
        game.Pass(1.1f);
    }
}
