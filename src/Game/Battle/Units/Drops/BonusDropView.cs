/*
 * Plays the life of one pooled crate. After the pool has activated it, Appear fades it in and
 * listens for full occupation of its cell; Dissapear then plays the exit, and DelayedRemove hands
 * the crate back to the pool once that has had time to show.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Drops;

/// <summary>The crate that shows a bonus until a unit fully occupies its cell.</summary>
[TypeForPool(PoolObjectType.BonusDropModel)]
public sealed partial class BonusDropView : Component, IPooledObject
{
    private const string DisappearTrigger = "Dissapear";

    private IPathfinder? pathfinder;
    private int targetCell;

    /// <summary>
    /// The kind of bonus serves as the pool key, so a crate is popped by its drop type.
    /// </summary>
    public int Sid => (int)dropType;

    public PoolObjectType PoolObjectType => PoolObjectType.BonusDropModel;

    public void OnPop()
    {
        Node.SetActive(true);
        // A trigger left over from the last use would make the new crate vanish at once.
        anim?.ResetTrigger(DisappearTrigger);
    }

    public void OnPush() => Node.SetActive(false);

    public void Appear(IPathfinder pathfinder, int targetCell)
    {
        this.pathfinder = pathfinder;
        this.targetCell = targetCell;
        Fade(appearTweens, insteadOf: dissappearTweens);
        particles.ForEach(emitter => emitter.Play());
        pathfinder.OnCellFullOccupation += Dissapear;
        // A unit that already holds the cell would raise no new event, so it is checked for here,
        // after subscribing.
        if (pathfinder.GetUnitInPosition(targetCell, CellOccupationType.FullOccupation) is not null)
        {
            Dissapear(targetCell);
        }
    }

    private static void Fade(List<TweenAlpha> tweens, List<TweenAlpha> insteadOf)
    {
        insteadOf.ForEach(tween => tween.Enabled = false);
        tweens.ForEach(tween => tween.Restart());
    }

    private void Dissapear(int occupiedCell)
    {
        if (occupiedCell != targetCell)
        {
            return;
        }

        // Unsubscribed first, so that another occupation during the delay cannot start a second
        // removal and push the crate twice.
        pathfinder?.OnCellFullOccupation -= Dissapear;
        anim?.SetTrigger(DisappearTrigger);
        Fade(dissappearTweens, insteadOf: appearTweens);
        particles.ForEach(emitter => emitter.Stop());
        StartRoutine(DelayedRemove());
    }

    private IEnumerator<Wait> DelayedRemove()
    {
        yield return Wait.Seconds(removeDelay);
        PoolController.Instance.Push(this);
    }
}
