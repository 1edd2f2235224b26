/*
 * Wraps one soldier so that the preview can show it, hide it and fire its animation triggers.
 */
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.UI.Cards.Previews;

/// <summary>The soldier that stands for one squad in the preview.</summary>
public sealed record UnitPreview(int Sid, SoldierCommponent soldierComponent)
{
    public IReadOnlyList<string> animationsToPlay { get; init; } = ["Stop", "Run", "Shot"];

    public Animator? anim => soldierComponent.animator;

    public void Show() => soldierComponent.SetActive(true);

    public void Hide() => soldierComponent.SetActive(false);

    public void ResetTriggers()
    {
        foreach (var trigger in animationsToPlay)
        {
            anim?.ResetTrigger(trigger);
        }
    }

    public void Fire(string trigger)
    {
        // A trigger set earlier but not yet used could otherwise start its animation after the new
        // one.
        ResetTriggers();
        anim?.SetTrigger(trigger);
    }
}
