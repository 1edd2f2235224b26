using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI;

/// <summary>Shows in its node's label how long it is to a moment on the server's clock, so it is right however long it was hidden.</summary>
public sealed class Countdown : Component
{
    private int shown;
    private bool running;

    /// <summary>Raised once for each deadline, in the first frame at or after it in which the label is switched on.</summary>
    public event Action? Ended;

    public Func<TimeSpan, string> Format { get; set; } = DateTimeUtils.GetTimeInMainFormat;

    /// <summary>In the server's unix seconds.</summary>
    public int? Deadline { get; private set; }

    public int SecondsLeft => Math.Max((Deadline ?? 0) - ManagerUtility.unixTime.GetServerTime(), 0);

    /// <summary>A deadline that has ended does not end again, so a handler may reload and get the same one back.</summary>
    public void RunTo(int deadline)
    {
        running |= deadline != Deadline;
        Deadline = deadline;
        Show();
    }

    /// <summary>Leaves the label to its owner.</summary>
    public void Stop()
    {
        running = false;
        Deadline = null;
    }

    protected override void WhenEnabled()
    {
        Lang.OnLanguageChanged += Show;
        Show();
    }

    protected override void Update()
    {
        if (SecondsLeft != shown)
        {
            Show();
        }

        if (running && shown == 0)
        {
            running = false;
            Ended?.Invoke();
        }
    }

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= Show;

    private void Show()
    {
        shown = SecondsLeft;
        if (Deadline is not null)
        {
            Require<Label>().Text = Format(TimeSpan.FromSeconds(shown));
        }
    }
}
