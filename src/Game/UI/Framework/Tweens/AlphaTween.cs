namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Sets the alpha of the targets on its node and, if asked, below it. They are collected once, since that walks the whole tree.</summary>
public abstract class AlphaTween<TTarget> : ValueTween<float> where TTarget : class, IFadeable
{
    public bool _childInclude;

    private List<TTarget>? targets;
    private float _currentAlpha;

    protected AlphaTween() => from = to = 1;

    public override float value
    {
        get => _currentAlpha;
        set
        {
            if (targets is null)
            {
                ResetCache();
            }

            Apply(value);
            _currentAlpha = value;
        }
    }

    public float alpha
    {
        get => value;
        set => this.value = value;
    }

    /// <summary>Takes in the children that have come since the first fade.</summary>
    public virtual void ResetCache() => targets = _childInclude ? GetAllInChildren<TTarget>(includeInactive: true) : Node.GetAll<TTarget>();

    protected virtual void Apply(float newAlpha)
    {
        foreach (var target in targets!)
        {
            target.Alpha = newAlpha;
        }
    }

    protected override void OnUpdate(float factor, bool isFinished) => value = Maths.Lerp(from, to, factor);
}
