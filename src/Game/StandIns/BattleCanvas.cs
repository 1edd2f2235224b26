namespace GaleFront.Game.StandIns;

public sealed class BattleCanvas : Component
{
    public Node GamePanelHolder => Node;
    public Node SidePanelsHolder => Node;
    public Vector2 CardAimPoint => Input.PointerPosition;
}
