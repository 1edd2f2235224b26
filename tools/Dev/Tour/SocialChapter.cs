namespace GaleFront.Dev.Tour;

/// <summary>A chapter of menu screens, which settle within a second of each tap.</summary>
internal abstract class SocialChapter : Chapter
{
    private TestGame game = null!;

    protected TestGame Start()
    {
        game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        return game;
    }

    protected void Show(string picture)
    {
        game.Pass(1);
        Shot(picture);
    }

    protected void Tap(string widget, string picture)
    {
        game.TapWhenReady(widget);
        Show(picture);
    }
}
