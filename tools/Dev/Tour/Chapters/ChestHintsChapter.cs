using GaleFront.Game.Core;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The card tip, the two bubbles about a chest and the speed-up question.</summary>
internal sealed class ChestHintsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        Show<WindowCardFromChestTip>("tip-squad", new() { ["sid"] = 559 });
        Show<WindowCardFromChestTip>("tip-hero", new() { ["sid"] = 539 });
        Show<WindowChestHint>("chest", new() { ["sid"] = ChestFlow.Brass, ["position"] = new Vector3(Screen.Size * 0.93f, 0) });
        Show<WindowChestContentHint>("card", new() { ["sid"] = 559, ["position"] = new Vector3(Screen.Size * 0.6f, 0) });
        Show<WindowChestContentHint>("material", new() { ["sid"] = 544, ["position"] = new Vector3(Screen.Size * 0.2f, 0) });
        Show<WindowAskSpeedUp>("speed-up", new() { ["price"] = new Dictionary<int, int> { [2] = 18 } });

        void Show<T>(string name, Dictionary<string, object> table) where T : Window
        {
            ManagerUtility.WindowManager.OpenWindow<T>(table);
            game.Pass(0.6f);
            Shot(name);
            game.PressBack();
            game.Pass(0.2f);
        }
    }
}
