namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Counts the frames of each short stretch of real time. It writes nothing to its label.</summary>
public sealed class ShowFps : Component
{
    public Label? label;
    public float updateInterval = 0.1f;

    private float lastInterval;

    public int frames { get; private set; }

    protected override void FirstFrame() => lastInterval = Clock.RealTime;

    protected override void Update()
    {
        frames++;
        if (Clock.RealTime > lastInterval + updateInterval)
        {
            (lastInterval, frames) = (Clock.RealTime, 0);
        }
    }
}
