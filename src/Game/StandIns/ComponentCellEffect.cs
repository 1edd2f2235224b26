/*
 * Satisfies IComponentCellEffect with an Init and a Deactivate that do nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class ComponentCellEffect : Component, IComponentCellEffect
{
    public void Init() { }
    public void Deactivate() { }
}
