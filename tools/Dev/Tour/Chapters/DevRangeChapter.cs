/*
 * Takes the Range scene from its card strip through the editor to a small fight, then clears the
 * field. The edit comes before the card is placed, so the walker in the fight is the edited one.
 */
using GaleFront.Game.DevTools;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The test range: its actions, the strip, the card editor and a fight of placed cards.</summary>
internal sealed class DevRangeChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Scene = DevScene.Range });
        game.TapRangeAction("CardsButton");
        game.TapAndSettle($"Card{Sid.Rocketmen}");
        Shot("strip");

        game.EditRangeCard(Sid.GasWalker);
        game.TypeStat("Health", "4000");
        game.TapAndSettle("LevelButton");
        Shot("editor");
        game.Tap("ApplyButton");
        game.Tap("ChangeCardHolder/CloseButton");

        game.PlaceRangeCard(Sid.GasWalker, 141);
        // Switches the side for the cards placed next, so the three squads are the walker's
        // enemies.
        game.TapRangeAction("SideButton");
        game.PlaceRangeCard(Sid.Stormtroopers, 121, 143, 165);
        game.Pass(2.5f);
        Shot("fight");

        game.TapRangeAction("ResetButton");
        Shot("clear");
    }
}
