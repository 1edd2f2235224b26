using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Fades a pin's rating away while the map is seen from afar, and shrinks the pin so that the land shows.</summary>
public sealed class DivisionItemRatingHolder : Component, IUpdateComponent
{
    private const float disappearZoomThreshold = 0.4375f;

    private GlobalMapCamera? mapCamera;
    private bool shown = true;

    public required TweenAlphaUI alphaTween { get; init; }

    /// <summary>They run from the far look to the near one.</summary>
    public List<Tween> SizeTweens { get; } = [];

    public void OnUpdate()
    {
        if (mapCamera is null || shown == mapCamera.CurrentRelativeZoom >= disappearZoomThreshold)
        {
            return;
        }

        shown = !shown;
        alphaTween.Play(forward: shown);
        foreach (var tween in SizeTweens)
        {
            tween.Play(forward: shown);
        }
    }

    protected override void WhenCreated()
    {
        alphaTween.Restart();
        SizeTweens.ForEach(tween => tween.StopAtEnd());
        mapCamera = GlobalMapCamera.Instance;
    }

    protected override void WhenEnabled() => ManagerUtility.AddUpdateItem(this);

    protected override void WhenDisabled() => ManagerUtility.RemoveUpdateItem(this);
}
