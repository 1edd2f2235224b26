/*
 * Offers the battle's UI holders, both on its own node, and aims cards at the pointer; no point
 * counts as blocked.
 */
namespace GaleFront.Game.StandIns;

public sealed class BattleCanvas : Component
{
    public bool Blocks(Vector2 point) => false;
    public Node GamePanelHolder => Node;
    public Node SidePanelsHolder => Node;
    public Vector2 CardAimPoint => Input.PointerPosition;
}
