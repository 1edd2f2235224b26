/*
 * Gives each viewer harmless defaults: no sign, no bar node, and the unit's own node as the point
 * for both. Callers must allow for the nulls. Overrides of Deactivate call the base one, because
 * it stops their routines.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>A viewer without a bar, a sign or a selection. The others add what their units have.</summary>
public abstract class ComponentViewerBase : UnitComponent, IComponentViewer
{
    public virtual CantAttackSign? CantAttackSign => null;

    public virtual Node PointForHealthBar => Node;

    public virtual Node PointForCantAttackSign => Node;

    public virtual Node? HealthBarTransform => null;

    public float defaultSoldiersScale { get; protected set; }

    public float currentSoldiersScale { get; protected set; }

    public bool UnitSelected { get; protected set; }

    public abstract void Init();

    public virtual void Deactivate() => StopAllRoutines();

    /// <summary>
    /// Adds a new child on each call, so callers keep the result.
    /// </summary>
    protected Node MakeAnchor(string name, Vector3 localPosition) => Node.AddChild(new Node(name) { LocalPosition = localPosition });
}
