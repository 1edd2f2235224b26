/*
 * Tests the hints given during a training battle, first the choice and then the display. The
 * theory feeds SpotHints with ownership before and after a change and checks which text and spot
 * it picks, without a running game. The other test starts a real training and follows the bubble
 * of WorldHintManager through replacement, pause and expiry.
 */
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Battles;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class HintTests
{
    /// <summary>Sides are written as P for the player, E for the enemy and a dash for nobody: the upper spot first.</summary>
    [Theory]
    [InlineData("--", "P-", 'P', true, null, 0)]
    [InlineData("P-", "--", '-', true, TrainingTexts.SpotEmpty, 1)]
    [InlineData("P-", "--", '-', false, null, 0)]
    [InlineData("PE", "P-", 'P', false, TrainingTexts.SpotChangedHands, 0)]
    [InlineData("PE", "EP", '-', false, null, 0)]
    [InlineData("PE", "-E", 'E', false, TrainingTexts.EnemyHasGun, 0)]
    [InlineData("P-", "EE", 'E', false, TrainingTexts.EnemyHasGun, 1)]
    public void Hint_names_the_spot_that_matters(string before, string after, char gun, bool othersAreEmpty, string? key, int spot)
    {
        // The index serves as the id, so after[changed.Id] below finds the same spot.
        List<Spot> spots = [.. before.Select((side, id) => new Spot(id, []) { Fraction = Side(side) })];
        // Built while the spots still have their old sides, since a hint depends on what has
        // changed since then.
        var hints = new SpotHints(spots, _ => othersAreEmpty, Side('P'), Side('E'));
        spots.ForEach(changed => changed.Fraction = Side(after[changed.Id]));

        // The spot named need not be the one that changed: from PE to P- the lower spot is lost,
        // but the hint points at the upper.
        Assert.Equal(key is null ? null : (key, spots[spot]), hints.CheckSpots(Side(gun)));
        // A second look without a new change finds nothing, so a change is reported once.
        Assert.Null(hints.CheckSpots(Side('-')));

        static FractionType Side(char sign) => sign switch { 'P' => FractionType.Red, 'E' => FractionType.Blue, _ => FractionType.Default };
    }

    [Fact]
    public Task Bubble_replaces_the_last_stays_on_screen_and_waits_out_a_pause() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartTraining(5);
        var hints = TestTutorial.Overlay.WorldHintManager;
        hints.ShowHint(Vector2.Zero, TrainingTexts.SpotEmpty);
        game.Pass(1);
        hints.ShowHint(new Vector2(950, 530), TrainingTexts.UnitsLimit);
        TutorialManager.GamePause(true);
        // Ten paused seconds must not use up the bubble's time.
        game.Pass(10);

        var text = Assert.Single(hints.GetAllInChildren<Label>());
        Assert.Equal(TextTranslate.GetTextByPath(TrainingTexts.UnitsLimit), text.Text);
        Assert.True(new Rect(Vector2.Zero, Screen.Size).Contains(text.RectNode.WorldRect.Max));

        TutorialManager.GamePause(false);
        // The bubble lasts between 2.9 and 3.5 unpaused seconds, counted from the second hint.
        game.Pass(2.9f);
        Assert.True(text.Node.ActiveInHierarchy);
        game.Pass(0.6f);
        Assert.False(text.Node.ActiveInHierarchy);
    });
}
