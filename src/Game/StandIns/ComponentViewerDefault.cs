/*
 * A unit viewer that reports zero scales and no selection, and whose calls change nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class ComponentViewerDefault : UnitComponent, IComponentViewer
{
    public float defaultSoldiersScale => 0;
    public float currentSoldiersScale => 0;
    public bool UnitSelected => false;
    /// <summary>
    /// Present from construction, while CantAttackSign is null and must be checked before use.
    /// </summary>
    public Marks SuperiorityScript { get; } = new();
    public Marks? CantAttackSign => null;
    public void Init() { }
    public void Deactivate() { }

    public sealed class Marks
    {
        public void ShowSuperiority(float factor) { }
        public void ShowCantAttackSign() { }
        public void BumpSign() { }
    }
}
