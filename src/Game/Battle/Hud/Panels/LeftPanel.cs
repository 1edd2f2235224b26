namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The left side of the battle screen, with the selected unit's ability.</summary>
public sealed class LeftPanel : SidePanel
{
    public static LeftPanel Build() => OutOfSight(
        Kit.Widget(new LeftPanel(), UnitActiveAbility.Build()).Size(128, 128).At(Anchor.BottomLeft, Theme.Margin, Theme.Margin), -200);

    public void Init() => ShowAfterDelay();
}
