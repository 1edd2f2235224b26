/*
 * Enters the leagues window through the first division's pin on the home map, then goes through
 * its cards, chests, league list and rating. The steps form one chain, since each tap needs what
 * the previous one left on screen. The local Show lets a second pass before the picture, so that
 * opening animations can play out.
 */
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The leagues window, opened from a pin of the map.</summary>
internal sealed class LeaguesChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Pass(1);
        game.Tap(game.Visible<WindowGlobalMap>().Single().currentAreaHolder.divisionsItems[0].Node.Find("Pin")!);
        Show("cards");
        game.Tap("WindowLeagues/CardItem");
        Show("card-tip");
        game.PressBack();
        game.Pass(1);
        game.Tap("ChestsBtn");
        Show("chests");
        game.Tap("LeagueChestInfo");
        Show("chest-info");
        game.Tap(Screen.Size * new Vector2(0.2f, 0.5f));
        game.Pass(1);
        game.Tap("QualifyingDropdown");
        Show("list");
        game.Tap("Option4");
        Show("later");
        game.Tap("RatingButton");
        Show("rating");

        void Show(string name)
        {
            game.Pass(1);
            Shot(name);
        }
    }
}
