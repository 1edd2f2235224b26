using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Shows a unit by following its events.</summary>
public interface IComponentViewer : IDeactivatable
{
    /// <summary>Only squads have one.</summary>
    CantAttackSign? CantAttackSign { get; }

    Node PointForHealthBar { get; }

    Node PointForCantAttackSign { get; }

    Node? HealthBarTransform { get; }

    float defaultSoldiersScale { get; }

    /// <summary>The scale that soldiers take when they come to life; 0 or less keeps their own.</summary>
    float currentSoldiersScale { get; }

    bool UnitSelected { get; }

    void Init();
}
