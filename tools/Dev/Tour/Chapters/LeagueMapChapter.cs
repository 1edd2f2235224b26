/*
 * Walks the league map from a newcomer's first view, through a reward and the later leagues, to
 * close and distant views of the table. The map window found after the rating change is kept and
 * driven directly, while the camera is moved through its singleton.
 */
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The league map: where a newcomer starts, a reward to take, every league's region, and the table from near and far.</summary>
internal sealed class LeagueMapChapter : Chapter
{
    private static Vector2 Middle => Screen.Size / 2;

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Pass(4);
        Shot("start");

        game.SetRating(146);
        var map = game.Visible<WindowGlobalMap>().Single();
        game.Tap(map.currentAreaHolder.divisionsItems[2].Node.Find("TakeRewardBtn")!);
        game.Pass(0.5f);
        Shot("rewards");

        game.Pass(3);
        // The first league is on screen already, so counting starts at 2 and the map steps once
        // before each picture: with five areas that is four steps, league-2 to league-5.
        for (var league = 2; league <= map.mapHolder!.areas.Count; league++)
        {
            map.ShowNextLeague(forward: true);
            game.Pass(1);
            Shot($"league-{league}");
        }

        map.LocatePlayerLeague();
        Zoom(game, 4);
        Shot("near");
        Zoom(game, -4);
        GlobalMapCamera.Instance!.SetCameraPosition(new Vector3(0, 0, -6), instant: true);
        game.Pass(0.5f);
        Shot("far");
        foreach (var (name, corner) in new[] { ("south-west", new Vector3(-999, 0, -999)), ("north-east", new Vector3(999, 0, 999)) })
        {
            GlobalMapCamera.Instance.SetCameraPosition(corner, instant: true);
            game.Pass(0.5f);
            Shot(name);
        }
    }

    private static void Zoom(TestGame game, float notches)
    {
        // Three turns of the wheel add up: Zoom(game, 4) sends 12 notches in all, and Zoom(game,
        // -4) sends the same 12 back.
        for (var i = 0; i < 3; i++)
        {
            game.Wheel(Middle, notches);
        }

        game.Pass(1);
    }
}
