using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>A panel at a side of the battle screen, which slides in a moment after the field is shown.</summary>
public abstract class SidePanel : Component
{
    private Tween tween = null!;

    public float showDelay { get; init; } = 0.8f;

    public void Hide() => SetPanelVisible(false);

    public void SetPanelVisible(bool visible) => tween.Play(visible);

    /// <summary>Makes a placed panel wait beyond its edge of the screen.</summary>
    protected static T OutOfSight<T>(T panel, float distance) where T : SidePanel => panel.SlidingIn(distance, 0, out panel.tween);

    protected void ShowAfterDelay() => After(showDelay, () => SetPanelVisible(!BattleCore.Instance.isBattleEnd));
}
