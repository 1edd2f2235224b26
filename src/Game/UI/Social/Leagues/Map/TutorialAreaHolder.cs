/*
 * Shows the passed training battles as pins in three states and draws the line to the next pin
 * once. Init sets the pins and lines, then a routine waits, plays the line that leaves the current
 * pin and hands it ReachNextPoint, which moves the current state one pin on. Once
 * progressAnimationShown is set, Init leaves the area as it is.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The training battles' part of the map. After each battle, its line is drawn on to the next point.</summary>
public sealed class TutorialAreaHolder : AreaHolder
{
    private const float ProgressDelay = 1;

    private bool progressAnimationShown;
    private Routine? progression;

    /// <summary>
    /// A finished tutorial counts as every fight passed; before that the tutorial manager's count
    /// is used, or 0 where there is no manager.
    /// </summary>
    internal static int FightsPassed =>
        ManagerUtility.User.IsTutorialFinished ? TutorialManager.AllFightsPassed : ManagerUtility.TutorialManager?.PassedTutorialFights ?? 0;

    public override void Init(
        DataLeague? leagueData, Node divisionItemsHolder, Func<DivisionsConnectionLine> divisionConnectionLinePrefab, int userRating, Node? nextLeagueFirstPoint)
    {
        // The map calls Init again on each refresh, which would put a line that has already been
        // drawn back to its start.
        if (progressAnimationShown)
        {
            return;
        }

        CreateItems(divisionItemsHolder, divisionConnectionLinePrefab);
        var fights = FightsPassed;
        // Counted from one, with 0 for no fight passed. With 2 fights and 4 pins, pin 1 is passed,
        // pin 2 is current and the others are locked; the line at index 1 starts at 0, and the pin
        // at index 2 is the next to be reached.
        currentDivisionId = Math.Min(fights, divisionsItems.Count);
        foreach (var (index, item) in divisionsItems.Index())
        {
            var number = index + 1;
            var mode = number < fights ? DivisionItemMode.PassedDivision : number == fights ? DivisionItemMode.CurrentDivision : DivisionItemMode.LockedDivision;
            item.Init(null, 0, GetDivisionPoint(index), number);
            item.SetDisplayMode(mode);
            DrawLine(index, nextLeagueFirstPoint, mode, number == currentDivisionId ? 0 : 1);
        }

        progressAnimationShown = fights > divisionsItems.Count;
        StartProgression();
    }

    protected override void WhenEnabled() => StartProgression();

    /// <summary>
    /// Clears the handle too, so a map hidden during the delay starts the wait afresh when it is
    /// shown again.
    /// </summary>
    protected override void WhenDisabled() => CoroutineTools.StopAndNullCoroutine(ref progression, this);

    private void StartProgression()
    {
        if (!progressAnimationShown)
        {
            // Both Init and WhenEnabled come here, and the handle keeps a second routine from
            // starting beside the first.
            progression ??= StartRoutine(ShowProgression());
        }
    }

    private IEnumerator<Wait> ShowProgression()
    {
        yield return Wait.Seconds(ProgressDelay);
        // The flag is tested again because Init can set it during the delay. With no fight passed
        // there is no line to play, and the index below would be -1.
        if (!progressAnimationShown && currentDivisionId > 0)
        {
            divisionConnectionLines[currentDivisionId - 1].PlayProgressChange(0, 1, ReachNextPoint);
        }

        progressAnimationShown = true;
    }

    private void ReachNextPoint()
    {
        divisionsItems[currentDivisionId].SetDisplayMode(DivisionItemMode.CurrentDivision);
        divisionsItems[currentDivisionId - 1].SetDisplayMode(DivisionItemMode.PassedDivision);
    }
}
