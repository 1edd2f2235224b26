/*
 * Opens account screens through the window manager instead of by tapping a way to them, and steps
 * back out of each before the next. The sign-in and settings buttons come last, built by hand on a
 * canvas of their own at order 100. The clock is moved two days on and the state reloaded before
 * the first window is opened.
 */
using GaleFront.Game.Core;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Account.News;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The news, the replays and the other account screens that no button leads to.</summary>
internal sealed class NewsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.SkipTime(TimeSpan.FromDays(2));
        game.ReloadState();

        Open<WindowNews>("list");
        game.TapThrough("CybersportTab");
        Shot("tournaments");
        game.PressBack();
        Open<WindowReplays>("replays");
        game.TapThrough("MapButton");
        Shot("replay-map");
        game.PressBack();
        Open<WindowFeedback>("feedback");
        game.PressBack();
        Open<WindowGoogleLogin>("sign-in-offer");
        game.PressBack();

        SignButton[] signs = [FBLoginButton.Build(), FBLoginButton.Build(), PlatformSignButton.Build(), PlatformSignButton.Build()];
        SettingsToggleButton[] toggles = [SettingsToggleButton.Build(), SettingsToggleButton.Build()];
        Kit.Canvas(100, Kit.Backdrop(), Kit.Column([.. signs, Kit.Row([.. toggles])]).Gap(Theme.Margin)).Spawn();
        // Odd indexes are switched on: 0 and 2 are off, 1 and 3 on, so each of the two kinds of
        // button appears in both states.
        foreach (var (index, sign) in signs.Index())
        {
            sign.UpdateSignStatus(isOn: index % 2 == 1);
        }

        toggles[0].Init("On", "Off", "Music", startingState: true);
        toggles[1].Init("On", "Off", "Vibration", startingState: false);
        game.Pass(0.5f);
        Shot("sign-buttons");

        void Open<T>(string picture) where T : Window
        {
            // The second before opening gives the window just closed time to leave; the one after
            // lets the new window settle.
            game.Pass(1);
            ManagerUtility.WindowManager.OpenWindow<T>();
            game.Pass(1);
            Shot(picture);
        }
    }
}
