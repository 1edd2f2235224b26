namespace GaleFront.Engine.Tweening;

/// <summary>Steps the running tweens once a frame.</summary>
internal static class Tweens
{
    private static readonly List<Tween> Running = [];

    static Tweens() => App.On(FramePhase.Animation, Step);

    public static void Enlist(Tween tween)
    {
        if (tween.IsListed)
        {
            return;
        }

        tween.IsListed = true;
        Running.Add(tween);
    }

    private static void Step()
    {
        var (real, scaled) = (Math.Min(Clock.RealDeltaTime, Clock.MaxDeltaTime), Clock.DeltaTime);

        // A finish handler may start more tweens: they join the end of the list and move from the next frame on.
        var count = Running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = Running[i];
            if (!tween.IsActiveAndEnabled)
            {
                tween.IsListed = false;
                continue;
            }

            if (kept != i)
            {
                Running[kept] = tween;
            }

            kept++;

            try
            {
                tween.Step(tween.RealTime ? real : scaled);
            }
            catch (Exception exception)
            {
                tween.Enabled = false;
                Log.Exception(exception, tween.ToString());
            }
        }

        Running.RemoveRange(kept, count - kept);
    }
}
