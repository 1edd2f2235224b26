/*
 * Runs two clients against each other and shoots from the blue one. The rival is played at random
 * from the start, while this side is led by hand through a card and an order, and handed to the
 * random player only then. The rival's steps go through Do, which runs them for its client.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Units;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A duel against a second client as the blue player sees it, whose base is the eastern one.</summary>
internal sealed class DuelChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var rival = game.InviteVeteran();
        game.Meet(rival, FractionType.Blue);
        game.Pass(3);
        Shot("versus");

        // There is no battle, or no hand in it yet, until the room has started, hence the null
        // check.
        game.WaitUntil("the room to start the battle", () => BattleCore.Current?.PlayerHand is not null);
        game.Pass(2.6f);
        Shot("opening");

        var battle = game.Deal(Riflemen, Buggy, Tank, Barrage);
        rival.Do(static other => RandomPlayer.Join(other));
        var spots = battle.Spots.spots;
        game.AimCard(battle.Card(Riflemen), spots[0].SpotPosition[0]);
        Shot("card-drag");
        game.Release();

        game.Pass(2);
        game.Press(GameCamera.Required.cam.WorldToScreenPoint(battle.Units.SelectedUnit!.UnitTransform.Position).XY());
        game.MoveTo(battle.PointOf(spots[^1].SpotPosition[0]));
        game.Release();
        game.Pass(0.5f);
        Shot("ordered");

        RandomPlayer.Join(game);
        // Waits, for at most 120 seconds, until three units other than the bases are attacking at
        // once.
        game.WaitUntil("a fight", () => battle.Units.GetUnits(withBase: false).Count(unit => unit.Info.UnitState == UnitStateType.Attack) >= 3, seconds: 120);
        game.Pass(0.5f);
        Shot("fight");

        // The rival's side gives up, which brings blue the victory without playing to the end.
        rival.Do(static _ => BattleCore.Instance.EndBattle(FractionType.Blue, isPlayerCapitulated: true));
        game.WaitForResult();
        game.Pass(4);
        Shot("victory");
    }
}
