/*
 * Stages a battle and follows its landmarks: one own squad takes the spot that turns the big gun,
 * the gun fires twice, and the enemy base is then brought down in three blows. Waits on the
 * battle's state find the moment, and short fixed passes after them pick the frame. The gun part
 * has to come first, as the squad's capture is what sets it firing for the player's side.
 */
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Battle.View.Structures;
using static GaleFront.Dev.StagedBattle;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A spot is taken, the big gun fires, and the enemy's base falls stage by stage.</summary>
internal sealed class LandmarksChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var battle = new StagedBattle(game);
        var (gun, target) = (BigGunViewInstance.Instance!, battle.BaseOf(battle.Enemy));
        Shot("neutral");

        battle.Put(battle.Own, Riflemen, battle.Map.Spots.First()[0]);
        game.WaitUntil("the gun to change hands", () => battle.Core.Spots.BigGun!.Info.Fraction == battle.Own);
        game.Pass(0.4f);
        Shot("spot-taken");

        battle.ZoomIn(gun.Node.Position);
        game.WaitUntil("the gun to fire", () => Scenes.Find<BulletObject>() is not null, seconds: 60);
        game.Pass(0.1f);
        Shot("gun-fires");
        battle.ZoomOut();
        game.WaitUntil("the next shot", () => Scenes.Find<BulletObject>() is not null, seconds: 60);
        game.Pass(0.6f);
        Shot("gun-shell");
        game.WaitUntil("the shell to land", () => Scenes.Find<BulletObject>() is null);
        game.Pass(0.35f);
        Shot("gun-hits");

        battle.ZoomIn(target.UnitTransform.Position);
        battle.MendBases();
        game.Pass(2);
        Shot("base-0");
        for (var stage = 1; stage <= 3; stage++)
        {
            // Each blow takes slightly over a third. With a maximum of 1000 it is 333 + 2 = 335,
            // which leaves 665, then 330, and the third blow exceeds what remains, even when the
            // division rounds down.
            Hurt(target, target.Health.MaxValue / 3 + 2);
            game.Pass(0.3f);
            Shot($"base-{stage}-blast");
            game.Pass(stage < 3 ? 1.5f : 2.5f);
            Shot($"base-{stage}");
        }
    }
}
