using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Fades a pin's rating away while the map is seen from afar.</summary>
public sealed class DivisionItemRatingHolder : Component, IUpdateComponent
{
    private const float disappearZoomThreshold = 0.4375f;

    private GlobalMapCamera? mapCamera;
    private bool shown = true;

    public required TweenAlphaUI alphaTween { get; init; }

    public void OnUpdate()
    {
        if (mapCamera is null || shown == mapCamera.CurrentRelativeZoom >= disappearZoomThreshold)
        {
            return;
        }

        shown = !shown;
        alphaTween.Play(forward: shown);
    }

    protected override void WhenCreated()
    {
        alphaTween.Restart();
        mapCamera = GlobalMapCamera.Instance;
    }

    protected override void WhenEnabled() => ManagerUtility.AddUpdateItem(this);

    protected override void WhenDisabled() => ManagerUtility.RemoveUpdateItem(this);
}
