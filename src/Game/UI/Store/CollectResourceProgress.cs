/*
 * Moves a set of pooled icons from one point to another, one after the other. StartCollect resets
 * them and registers with the main window, whose updates then drive OnUpdate. Each update flies
 * the icons whose turn has come and hides those that have arrived. When none is left in flight,
 * Finish unregisters and returns the icons to the controller.
 */
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store;

/// <summary>One flight of icons: each pops out beside the source, gathers speed, and pulses the target as it arrives.</summary>
public sealed class CollectResourceProgress(
    CollectResourceEffectController controller, List<RectNode> collectItems, CollectResourceType collectType, Vector2 from, Vector2 to, Tween? targetScaleTween)
    : IUpdateComponent
{
    private const float itemsFlySpeed = 0.4f;
    private const float itemsAcceleration = 2;
    private const float timeBetweenCoins = 0.1f;
    private const float maxDisplacement = 67;
    private const float DisplacementRate = 10;
    private const float ScaleRate = 15;

    /// <summary>
    /// Runs parallel to collectItems: the same index means the same icon.
    /// </summary>
    private readonly Flight[] flights = new Flight[collectItems.Count];
    private float time;

    public void StartCollect()
    {
        foreach (var (index, item) in collectItems.Index())
        {
            flights[index].Displacement = new Vector2(Rng.Cosmetic.Range(-maxDisplacement, maxDisplacement), Rng.Cosmetic.Range(-maxDisplacement, maxDisplacement));
            (item.AnchoredPosition, item.LocalScale) = (from, Vector3.Zero);
            // Icons that still wait their turn are active but have zero scale, so they can't be
            // seen.
            item.SetActive(true);
        }

        MainWindow.Instance?.AddUpdateListener(this);
    }

    public void OnUpdate()
    {
        time += Clock.DeltaTime;
        var flying = false;
        for (var i = 0; i < flights.Length; i++)
        {
            // Tested before the move, so the last icon is handled by Arrive in the same pass that
            // calls Finish.
            flying |= flights[i].Progress < 1;
            if (flights[i].Progress >= 1)
            {
                Arrive(collectItems[i]);
            }
            else if (i * timeBetweenCoins < time)
            {
                // Starts are 0.1 seconds apart, so the icon at index 3 sets off after 0.3 seconds.
                // The flight is passed by reference to update the array's own entry.
                Fly(collectItems[i], ref flights[i], Clock.DeltaTime);
            }
        }

        if (!flying)
        {
            Finish();
        }
    }

    public void Finish()
    {
        MainWindow.Instance?.RemoveUpdateListener(this);
        controller.ReturnItemsToPool(collectItems);
    }

    private void Fly(RectNode item, ref Flight flight, float seconds)
    {
        var progress = flight.Progress;
        // Speed grows from 0.4 to 2.4 of the way per second, which makes a flight last about 0.9
        // seconds.
        flight.Progress += seconds * (itemsFlySpeed + itemsAcceleration * progress);
        // Rises from zero towards what is left of the way, so the icon swings out sideways early
        // and closes in on the target later.
        flight.Influence = float.Lerp(flight.Influence, 1 - progress, Maths.Clamp01(seconds * DisplacementRate));
        // Cards shrink as they near the target, while other icons grow to full size and keep it.
        flight.Scale = float.Lerp(flight.Scale, collectType == CollectResourceType.Cards ? 1 - progress : 1, Maths.Clamp01(seconds * ScaleRate));
        item.LocalScale = new Vector3(flight.Scale, flight.Scale, 1);
        item.AnchoredPosition = Vector2.Lerp(from, to, progress) + flight.Displacement * flight.Influence;
    }

    private void Arrive(RectNode item)
    {
        // An arrived icon comes by here on every later update; being inactive, it doesn't pulse
        // the target again.
        if (!item.ActiveSelf)
        {
            return;
        }

        item.SetActive(false);
        targetScaleTween.OrNull()?.Restart();
    }

    private struct Flight
    {
        public Vector2 Displacement;
        public float Progress;
        public float Influence;
        public float Scale;
    }
}
