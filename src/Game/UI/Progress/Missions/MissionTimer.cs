using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>Counts down to a moment at which the missions change, and then asks for the player's state: once for each such moment.</summary>
public sealed class MissionTimer : Component
{
    /// <summary>Our clock may be a second ahead, and the server's must be past the moment too, or its reply would change nothing.</summary>
    private const int Grace = 2;

    private Countdown countdown = null!;

    public static MissionTimer Build(float size = Theme.BodySize)
    {
        var timer = new MissionTimer { countdown = Kit.Countdown(size) };
        timer.countdown.Format = left => DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(Math.Max(left.TotalSeconds - Grace, 0)));
        timer.countdown.Ended += () => ManagerUtility.User.GetUserState();
        return timer.countdown.As(timer);
    }

    public void RunTo(int deadline) => countdown.RunTo(deadline + Grace);
}
