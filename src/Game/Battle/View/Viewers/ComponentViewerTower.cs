/*
 * Runs a base's health bar, ties the base to a building on the map and shows a removal effect when
 * its health is gone. A routine polls the health, and Deactivate checks once more; both go through
 * ShowRemovalIfDead, which clears RemoveEffect so that it plays once.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Structures;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>Shows a base: its health bar, and the building of the map that stands nearest to it.</summary>
public sealed class ComponentViewerTower : ComponentViewerWithHealth
{
    private const float CheckLiveInterval = 0.2f;

    private static readonly Vector3 pointForHealthBarPosition = new(0, 62.1f, 0);

    /// <summary>Shown once where the base stands when its health runs out.</summary>
    public Func<Node>? RemoveEffect { get; set; }

    public BaseDestructionController? destructionController { get; private set; }

    public override Node PointForHealthBar => field ??= MakeAnchor(nameof(PointForHealthBar), pointForHealthBarPosition);

    public override void Init()
    {
        StartRoutine(CheckLive());
        InitHealthBar();
        unit.OnCreated += InitDestructionStates;
        unit.OnDeactivate += Deactivate;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        unit.OnDeactivate -= Deactivate;
        // The base call has stopped the polling, so a death since the last check is caught here.
        ShowRemovalIfDead();
        DeactivateHealthBar();
    }

    /// <summary>
    /// Drops the sign, so healing of -3 reads 3 and just its green colour tells it apart.
    /// </summary>
    protected override int DamageShown(int value, bool isSplash) => Math.Abs(value);

    private void InitDestructionStates(IUnit created)
    {
        // Detaches itself first, so the search runs once. With no building on the map the result
        // is null and Init is skipped.
        unit.OnCreated -= InitDestructionStates;
        destructionController = Scenes.FindAll<BaseDestructionController>().MinBy(other => Vector3.Distance(other.Node.Position, Node.Position));
        destructionController?.Init(created);
    }

    private IEnumerator<Wait> CheckLive()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckLiveInterval);
            ShowRemovalIfDead();
        }
    }

    private void ShowRemovalIfDead()
    {
        // Health below 1 counts as run out.
        if (unit.Health.CurrentHealth >= 1 || RemoveEffect is null)
        {
            return;
        }

        RemoveEffect().Spawn().Position = Node.Position;
        RemoveEffect = null;
    }
}
