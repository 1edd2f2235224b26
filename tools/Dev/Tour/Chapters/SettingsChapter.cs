/*
 * Goes through the settings and what they lead to: reminders, support, the rating request and
 * feedback. It then opens them inside a battle, and finally switches the language. The battle is
 * decided and left before the last part, since that needs the menu's settings again. The language
 * change comes last because every text after it would be in the wrong language for this run.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The settings, with the reminders, support and the request to rate the game.</summary>
internal sealed class SettingsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Pass(1);
        game.OpenSettings();
        Shot("window");
        game.TapThrough("RemindersButton");
        Shot("reminders");
        game.PressBack();

        game.TapThrough("SupportButton");
        Shot("support");
        game.TypeInto("EmailText", "scout@example.org");
        game.TypeInto("DescriptionText", "My tank drove round the windmill three times before it fired.");
        game.TapThrough("SubjectDropdown");
        Shot("support-subjects");
        game.TapThrough("Option1", "ReportButton");
        Shot("support-saved");
        game.Pass(5);
        game.PressBack();

        game.TapThrough("RateButton");
        game.Pass(0.5f);
        Shot("rate");
        game.TapThrough("FeedbackButton");
        game.TypeInto("DescriptionText", "More airships, please, and a map with snow.");
        Shot("feedback");
        game.TapThrough("SendButton");
        Shot("feedback-reward");
        game.Pass(5);

        game.Fight();
        game.OpenSettings();
        Shot("in-battle");
        game.TapThrough("ReturnButton");
        game.DecideBattle(won: false);
        game.ReturnToMenu();

        // Picks whichever language is not in use: a run in "en" takes Option1, any other takes
        // Option0. This relies on English being first in the list.
        game.OpenSettings("LanguageDropdown", Plan.Language == "en" ? "Option1" : "Option0");
        Shot("other-language");
        game.TapThrough("CloseButton");
        Shot("other-language-home");
    }
}
