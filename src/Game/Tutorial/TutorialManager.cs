using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Tutorial;

/// <summary>How far the player is in the tutorial. The start scene has none for now, and every player counts as past it.</summary>
public sealed class TutorialManager : Component
{
    /// <summary>One more than there are training battles: the player has left their last point behind.</summary>
    public const int AllFightsPassed = 6;

    /// <summary>A <see cref="TutorialStep"/> value.</summary>
    public int currentTutorialStep { get; private set; } = (int)TutorialStep.NotDefined;

    public int PassedTutorialFights => currentTutorialStep switch
    {
        <= 0 => 0,
        <= 3 => 1,
        <= 5 => 2,
        <= 7 => 3,
        <= 9 => 4,
        _ => AllFightsPassed,
    };

    /// <summary>Whether a tutorial is running and has not got to this step yet.</summary>
    public static bool IsBefore(TutorialStep step) =>
        !ManagerUtility.User.IsTutorialFinished && ManagerUtility.TutorialManager?.currentTutorialStep < (int)step;

    public void ParseTutorialData(JToken user) => SetStep(user.Member("tutorial").Member("step").Int() ?? 0);

    public void SetStep(int step)
    {
        currentTutorialStep = step;
        ManagerUtility.EventManager.Event(TypeOfEvent.TutorialStepUpdate);
    }
}
