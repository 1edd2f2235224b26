namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>A developer's aid: the space key plays some tweens from their beginning.</summary>
public sealed class PlayTweensOnSpace : Component
{
    /// <summary>Left null, the tweens are those of the node.</summary>
    public Tween[]? tweens;
    public bool childInclude;

    protected override void Update()
    {
        if (!Input.KeyPressed(Key.Space))
        {
            return;
        }

        tweens ??= [.. childInclude ? GetAllInChildren<Tween>() : Node.GetAll<Tween>()];
        if (tweens.Length == 0)
        {
            Log.Info($"{Node.Name} has no tweens.");
            Node.Destroy();
        }

        foreach (var tween in tweens)
        {
            tween.Restart();
        }
    }
}
