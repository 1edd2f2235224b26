/*
 * Checks the settings window and the news and replay lists in a running game. Settings are changed
 * by dragging and tapping as a player would, and are then judged by their effect: the volume of a
 * real click sound, the music, the frame rate, a vibration and the texts on screen. The helpers at
 * the end do that measuring, and AssertChanged is shared by the scripts before and after a restart
 * so that both demand the same result.
 */
using GaleFront.Engine.Audio;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Account.News;
using GaleFront.Platform;

namespace GaleFront.Game.Tests.UI.Account;

public sealed class SettingsTests
{
    [Fact]
    public Task Each_setting_acts_at_once_and_lasts_over_a_restart() => TestGame.Run(
        game =>
        {
            game.OpenSettings();
            Assert.Equal((0.75f, 0.5f, 60), (LoudnessOfAClick(), Music.MasterVolume, App.TargetFrameRate));
            Assert.False(Vibrates());

            Slide(game, "SfxVolumSlider", 0.25f);
            Assert.Equal(0.25f, LoudnessOfAClick(), 0.01f);
            Slide(game, "MusicVolumSlider", 0.9f);
            // Dropped slightly off the middle on purpose. The slider snaps to 0.5, which the
            // second script checks exactly, and that stands for 45 frames.
            Slide(game, "FPSSlider", 0.51f);
            // Switched off only after the sliders were set, so that a muted sound still has a
            // level to remember.
            game.TapThrough("SfxToggle", "MusicToggle", "VibraToggle", "LanguageDropdown", "Option1");
            AssertChanged(game);
        },
        game =>
        {
            game.OpenSettings();
            AssertChanged(game);
            Assert.Equal(0.5f, game.Find("FPSSlider").Require<Slider>().Value);
            // Switching effects back on brings 0.25 back, so the level outlived both the mute and
            // the restart.
            game.TapThrough("SfxToggle");
            Assert.Equal(0.25f, LoudnessOfAClick(), 0.01f);
        });

    /// <summary>
    /// The page address is replaced by a file address, which has to end in a toast and not be
    /// opened.
    /// </summary>
    [Fact]
    public Task Back_leaves_the_reminders_first_and_a_page_without_an_https_address_is_a_toast() => TestGame.Run(
        new TestGameOptions { Settings = [("PrivacyPolicyUrl", "file:///bin/true")] },
        game =>
        {
            game.OpenSettings("RemindersButton");
            Assert.Contains($"v.{App.Version} ab v. {App.Version}", game.Texts());
            // The first press leaves only the reminders; the second one, further down, closes the
            // settings.
            game.PressBack();
            Assert.False(game.IsShown("ReturnButton"));

            game.TapThrough("PrivacyButton");
            Assert.Contains("no such web page", SystemMessage.Instance.Text);
            game.PressBack();
            game.WaitForHome();
        });

    [Fact]
    public Task In_a_battle_settings_let_time_run_take_no_code_pay_for_feedback_and_close_at_its_end() => TestGame.Run(game =>
    {
        game.Fight();
        game.OpenSettings("AccountButton", "CodeButton");
        // The code button has no effect during a battle, and the open windows do not stop the
        // clock.
        Assert.False(game.IsShown("WindowTransferCode"));
        Assert.Equal(1, Clock.TimeScale);

        game.TapThrough("WindowAccountSync/CloseButton", "WindowSettings/ReturnButton");
        game.OpenSettings("RateButton", "FeedbackButton");
        game.TypeInto("DescriptionText", "Written under fire, in haste");
        game.TapThrough("SendButton");
        Assert.Equal(150, ManagerUtility.Instance.Stock.GetItemCount(Sid.Gold));
        // Sending the feedback closes the window by itself, so the battle is in view again.
        Assert.Null(ManagerUtility.WindowManager.currentOpenedWindow);

        game.OpenSettings("LanguageDropdown", "Option1", "ReturnButton");
        // Russian for "Max. 10": the new language reaches texts of the battle that is already
        // running.
        Assert.Contains("Макс. 10", game.Texts());

        // Left open so that the end of the battle has to close the account window and the settings
        // beneath it.
        game.OpenSettings("AccountButton");
        game.DecideBattle(won: true);
        Assert.Equal((false, false), (game.IsShown("WindowAccountSync"), game.IsShown("WindowSettings")));
        game.ReturnToMenu();
    });

    [Fact]
    public Task News_and_replays_are_built_anew_at_each_opening_and_news_tell_their_age() => TestGame.Run(game =>
    {
        // The extra half day keeps the age well inside its third day, so time spent in the test
        // cannot tip it over to four.
        game.SkipTime(TimeSpan.FromDays(3.5));
        game.ReloadState();
        // The second round would find more than five items if those of the first were left in the
        // list.
        for (var opening = 0; opening < 2; opening++)
        {
            ManagerUtility.WindowManager.OpenWindow<WindowNews>();
            game.TapThrough("CybersportTab", "NewsTab");
            Assert.Equal(5, game.Visible<NewsItemUI>().Count);
            Assert.Contains($"{IntegerCut.CutTime(TimeSpan.FromDays(3))} ago", game.Texts());
            game.PressBack();

            ManagerUtility.WindowManager.OpenWindow<WindowReplays>();
            Assert.Equal(5, game.Visible<ReplayItemUI>().Count);
            game.PressBack();
        }
    });

    private static void AssertChanged(TestGame game)
    {
        // The music's own volume is 0 while its master level stays at 0.9, so muting does not
        // overwrite the level.
        Assert.Equal((0f, 0f, 45), (LoudnessOfAClick(), Music.Volume, App.TargetFrameRate));
        Assert.Equal(0.9f, Music.MasterVolume, 0.01f);
        Assert.True(Vibrates());
        // Russian for "Settings" and "Rate the game".
        Assert.Contains("Настройки", game.Texts());
        Assert.Contains("Оценить игру", game.Texts());
    }

    private static void Slide(TestGame game, string slider, float share)
    {
        // The handle's parent is the track, whose width stands for the slider's full range.
        var track = ((RectNode)game.Find(slider).Require<Slider>().Handle!.Parent!).WorldRect;
        // The end point lies at the given share of the width. With edges at 100 and 300, a share
        // of 0.25 drops at 150, at the same height.
        game.Drag(track.Center, track.Center with { X = Maths.Lerp(track.X, track.XMax, share) });
    }

    private static float LoudnessOfAClick()
    {
        // Has to be set before the sound is played, or there would be no command to take.
        SoundCommands.AreKept = true;
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        var volume = float.NaN;
        while (SoundCommands.TryTake(out var command))
        {
            // The loop empties the queue and the last command wins, so sounds still waiting from
            // earlier taps do not count. If none came, NaN is returned and fails the comparisons.
            volume = command.Volume;
        }

        return volume;
    }

    private static bool Vibrates()
    {
        var felt = false;
        Device.Vibrated += () => felt = true;
        SoundUtils.VibratrePlay();
        // Read directly after the call, so the vibration has to be raised within it.
        return felt;
    }
}
