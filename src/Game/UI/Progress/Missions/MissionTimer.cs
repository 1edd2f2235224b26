using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>Counts down to a moment at which the missions change, and then asks for the player's state: once for each such moment.</summary>
public sealed class MissionTimer : Component
{
    private Countdown countdown = null!;

    public static MissionTimer Build(float size = Theme.BodySize)
    {
        var timer = new MissionTimer { countdown = Kit.Countdown(size) };
        timer.countdown.Format = left => DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(Math.Max(left.TotalSeconds - UnixTime.Grace, 0)));
        timer.countdown.Ended += () => ManagerUtility.User.GetUserState();
        return timer.countdown.As(timer);
    }

    public void RunTo(int deadline) => countdown.RunTo(deadline + UnixTime.Grace);
}
