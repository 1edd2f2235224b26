/*
 * A unit viewer that reports zero scales and no selection, and ignores Init and Deactivate.
 */
namespace GaleFront.Game.StandIns;

public sealed class ComponentViewerTower : UnitComponent, IComponentViewer
{
    public float defaultSoldiersScale => 0;
    public float currentSoldiersScale => 0;
    public bool UnitSelected => false;
    public void Init() { }
    public void Deactivate() { }
}
