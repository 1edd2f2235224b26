/*
 * Init fills the list with hidden soldiers under this node, and Deploy then switches them on in
 * list order and calls the finish callback after the last. Init has to come first, or Deploy finds
 * nobody to show.
 */
namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Shows a squad's soldiers arriving one after another.</summary>
public sealed class UnitDeployObject : Component
{
    private readonly List<Node> deployObjects = [];
    private Action? OnDeployFinished;

    public required Func<Node> soldierDeployPrefab { get; init; }

    public int soldiersCount { get; init; }

    public float timeBetweenSoldiersDeploy { get; init; }

    public void Init(Action? OnDeployFinished)
    {
        this.OnDeployFinished = OnDeployFinished;
        // Only tops the list up, so a repeated Init replaces the callback without adding soldiers.
        while (deployObjects.Count < soldiersCount)
        {
            var soldier = soldierDeployPrefab();
            soldier.SetActive(false);
            deployObjects.Add(Node.AddChild(soldier));
        }
    }

    public void Deploy() => StartRoutine(DeployInTurn());

    /// <summary>
    /// Stopping midway also means that the finish callback is not called; soldiers already shown
    /// stay.
    /// </summary>
    public void Deactivate() => StopAllRoutines();

    private IEnumerator<Wait> DeployInTurn()
    {
        foreach (var soldier in deployObjects)
        {
            yield return Wait.Seconds(timeBetweenSoldiersDeploy);
            soldier.SetActive(true);
        }

        OnDeployFinished?.Invoke();
    }
}
