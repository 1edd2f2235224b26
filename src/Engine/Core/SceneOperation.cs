namespace GaleFront.Engine.Core;

public enum LoadMode
{
    /// <summary>Replaces every loaded scene.</summary>
    Single,

    /// <summary>Joins the loaded scenes.</summary>
    Additive,
}

/// <summary>A scene load or unload. It happens at the start of a later frame, after those asked for before it.</summary>
public sealed class SceneOperation : IOperation
{
    /// <summary>The progress at which a load waits while <see cref="AllowActivation"/> is off.</summary>
    public const float ReadyProgress = 0.9f;

    private readonly Action work;

    internal SceneOperation(Action work) => this.work = work;

    public bool AllowActivation { get; set; } = true;

    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    internal void Hold() => Progress = ReadyProgress;

    internal void Perform()
    {
        Log.Guard(work);
        Progress = 1;
        IsDone = true;
    }
}
