namespace GaleFront.Desktop.OpenGl;

/// <summary>The work that went into a frame.</summary>
public sealed class FrameStatistics
{
    public int DrawCalls { get; private set; }

    /// <summary>Those of the shadow map included.</summary>
    public int Triangles { get; private set; }

    public void Reset() => (DrawCalls, Triangles) = (0, 0);

    internal void Count(int triangles)
    {
        DrawCalls++;
        Triangles += triangles;
    }
}
