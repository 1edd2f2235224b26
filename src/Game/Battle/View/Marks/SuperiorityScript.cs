/*
 * Fades a ring in under an enemy, lets it grow and then pulse, and fades it out again on request
 * or when a unit is deselected. The showed flag makes repeated calls harmless, and the finish
 * callbacks are swapped on each change so that an interrupted animation cannot trigger the step of
 * the other one.
 */
using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The mark under an enemy that the selected unit can hurt; its colour says how much.</summary>
public sealed class SuperiorityScript : Component
{
    public required SpriteRenderer sprite { get; init; }

    public required TweenAlpha alphaTween { get; init; }

    public required TweenScale initialScaleTween { get; init; }

    public required TweenScale scaleTween { get; init; }

    public required Color usualColor { get; init; }

    public required Color superiorColor { get; init; }

    public bool showed { get; private set; }

    public static SuperiorityScript Build()
    {
        var root = new Node("Superiority");
        var ring = root.AddDecal("mark_prey", 2.2f, height: 0.08f);
        return root.Add(new SuperiorityScript
        {
            sprite = ring,
            alphaTween = ring.Fade(0, 1, 0.2f),
            initialScaleTween = ring.Grow(0.4f, 1, 0.25f),
            scaleTween = ring.Throb(1.1f, 0.6f),
            usualColor = ManagerUtility.Sprite.averageModeColor,
            superiorColor = ManagerUtility.Sprite.effectiveModeColor,
        });
    }

    public void Init()
    {
        showed = false;
        alphaTween.StopAtBeginning();
        // Removing the handler first keeps a single subscription however often Init runs.
        BattleCore.Instance.Units.OnDeselectUnit -= HideSuperiority;
        BattleCore.Instance.Units.OnDeselectUnit += HideSuperiority;
    }

    public void ShowSuperiority(float damageFactor)
    {
        // While the mark is shown, a new factor does not change its colour; it has to be hidden
        // first.
        if (showed)
        {
            return;
        }

        showed = true;
        // A factor of exactly 1 counts as usual.
        sprite.Tint(damageFactor > 1 ? superiorColor : usualColor);
        scaleTween.Enabled = false;
        // Hiding leaves a callback here that stops the pulse, which must not fire at the end of
        // the fade-in.
        alphaTween.ClearOnFinished();
        alphaTween.Restart();
        initialScaleTween.SetOnFinished(scaleTween.Restart);
        initialScaleTween.Restart();
    }

    public void HideSuperiority()
    {
        if (!showed)
        {
            return;
        }

        showed = false;
        // If the mark is hidden while still growing, the pulse must not start afterwards.
        initialScaleTween.ClearOnFinished();
        alphaTween.SetOnFinished(scaleTween.StopAtBeginning);
        alphaTween.PlayReverse();
    }
}
