/*
 * Plays one battle through the hand and the pointer, with the bot as the opponent. PlayCards shows
 * the three ways to handle a card and leaves a tank on the field, which OrderSquad then drags to
 * another cell. After that the battle runs until the big gun is taken, and its clock is ended by a
 * direct call.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Core.Levels;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A battle against the bot, played with the pointer: from the countdown through the hand's gestures to the end of the clock.</summary>
internal sealed class HudChapter : Chapter
{
    /// <summary>
    /// Numbers of map cells. They belong to the map that Play loads and have to be chosen again for
    /// another one.
    /// </summary>
    private const int Spot = 142, NorthFlank = 205, SouthFlank = 75;

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var opponent = new LoadingInfo { enemyName = "Ironside", enemyClanName = "Dust Devils", enemyHeroPreview = "torn", enemyRating = 42 };
        var battle = game.LoadBattle(MapLayout.Read("Map_Steppe_Crossing"), opponent);
        game.Pass(4.5f);
        Shot("countdown");

        game.Deal(battle, Riflemen, Tank, Barrage, Buggy);
        battle.Ai!.SetAIActivity(true);
        PlayCards(game, battle);
        OrderSquad(game, battle);

        // The gun belongs to the Default fraction until one side takes it. Either side will do,
        // within 90 seconds.
        game.WaitUntil("the gun to change hands", () => battle.Spots.BigGun!.Info.Fraction != FractionType.Default, seconds: 90);
        game.Pass(1.5f);
        Shot("gun-held");
        // Aims at the last enemy unit in the list, so the enemy must have at least one unit here.
        game.AimCard(battle.Card(Barrage), battle.Units.GetUnits(battle.EnemyFraction)[^1].Move.CurrentCell);
        Shot("support-drag");
        game.Release();

        game.Tap("SurrenderButton");
        game.Pass(0.5f);
        Shot("surrender");
        game.PressBack();
        // Ends the battle as if time had run out, without waiting for the clock.
        battle.TimeIsOverOnline();
        game.Pass(0.5f);
        Shot("time-over");
    }

    private void PlayCards(TestGame game, BattleCore battle)
    {
        // Held in place for 1.5 seconds, the press brings up the card's tip. The next card is
        // dragged instead, and the last is tapped and then placed by a tap on the map.
        game.Press(game.PointOf(battle.Card(Buggy).Node));
        game.Pass(1.5f);
        Shot("card-tip");
        game.Release();

        game.AimCard(battle.Card(Buggy), Spot);
        Shot("card-drag");
        game.Release();

        game.Tap(battle.Card(Tank));
        game.Pass(0.6f);
        Shot("card-selected");
        game.Tap(battle.PointOf(SouthFlank));
    }

    private void OrderSquad(TestGame game, BattleCore battle)
    {
        game.Pass(1.5f);
        // Needs a selected unit, so it has to come after a card was played. The pointer wants a
        // flat point, so the depth of the projected position is dropped.
        game.Press(GameCamera.Required.cam.WorldToScreenPoint(battle.Units.SelectedUnit!.UnitTransform.Position).XY());
        game.MoveTo(battle.PointOf(NorthFlank));
        game.Pass(0.2f);
        Shot("squad-drag");
        game.Release();
    }
}
