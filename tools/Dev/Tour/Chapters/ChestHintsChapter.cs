/*
 * Opens small chest and card windows directly, one after another over the home screen, without
 * going through a chest. The local Show gives each the same treatment: open, wait, shoot, close.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The card tip, the two bubbles about a chest and the speed-up question.</summary>
internal sealed class ChestHintsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        Show("tip-squad", () => WindowCardFromChestTip.Open(Sid.Tank));
        Show("tip-hero", () => WindowCardFromChestTip.Open(Sid.Walker));
        // The second argument is a point on the screen given as a share of its size, so the
        // bubbles keep their places at other resolutions.
        Show("chest", () => ChestHint.Open<WindowChestHint>(Sid.BrassChest, Screen.Size * 0.93f));
        Show("card", () => ChestHint.Open<WindowChestContentHint>(Sid.Tank, Screen.Size * 0.6f));
        Show("material", () => ChestHint.Open<WindowChestContentHint>(Sid.Orens, Screen.Size * 0.2f));
        Show("speed-up", () => WindowAskSpeedUp.Open(new() { [Sid.Gold] = 18 }));

        void Show(string name, Action open)
        {
            open();
            game.Pass(0.6f);
            Shot(name);
            game.PressBack();
            // Gives the closed window time to go before the next one opens.
            game.Pass(0.2f);
        }
    }
}
