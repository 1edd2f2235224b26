using GaleFront.Game.Tutorial;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Every prompt of some of the tutorial's steps in the menu, as a newcomer meets them.</summary>
internal abstract class TutorialMenuChapter(TutorialStep first, TutorialStep last) : Chapter
{
    private const float SettleTime = 1.3f;

    protected override void Play()
    {
        using var game = TestGame.Start(TestTutorial.Options with { Language = Plan.Language });
        game.StartAt(first);
        var prompts = new Dictionary<int, int>();
        var newcomer = new Newcomer(game)
        {
            OnPrompt = () =>
            {
                game.Pass(SettleTime);
                prompts[Newcomer.Step] = prompts.GetValueOrDefault(Newcomer.Step) + 1;
                Shot($"step{Newcomer.Step:00}-{prompts[Newcomer.Step]}");
            },
        };
        newcomer.PlayPast(last);
    }
}

/// <summary>From the first chest to the first upgrade.</summary>
internal sealed class TutorialUpgradeChapter() : TutorialMenuChapter(TutorialStep.FirstChestStartOpenStep, TutorialStep.FirstCardUpgrade);

/// <summary>The first chest that the player is asked to tap.</summary>
internal sealed class TutorialChestChapter() : TutorialMenuChapter(TutorialStep.ThirdChestStartOpenStep, TutorialStep.ThirdChestStartOpenStep);

/// <summary>From the last training chest to the first rating battle.</summary>
internal sealed class TutorialEndChapter() : TutorialMenuChapter(TutorialStep.FifthChestStartOpenStep, TutorialStep.GuideToRatingMode);
