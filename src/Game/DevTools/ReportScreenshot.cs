namespace GaleFront.Game.DevTools;

/// <summary>The picture of the screen that goes with the next report that the player sends.</summary>
public static class ReportScreenshot
{
    public static Texture? Picture { get; private set; }

    /// <summary>Drops the picture held, and takes a new one when this frame is complete.</summary>
    public static IEnumerator<Wait> Capture()
    {
        Picture = null;
        yield return Wait.EndOfFrame;
        Picture = Graphics.Screenshot();
    }
}
