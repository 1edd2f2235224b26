/*
 * Moves one marker between its owner and the unit under attack. ShowAttack attaches it to the
 * target and plays both tweens; HideAttack plays the fade backwards and lets its end call
 * ReturnHome, which hides the marker and attaches it to its owner again. Init must come before
 * either, since they read ownUnit.
 */
using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The sights that a selected unit lays on whoever it attacks.</summary>
public sealed class AttackMarker : Component
{
    private IUnit ownUnit = null!;
    private IUnit? target;

    public required TweenScale initialScaleTween { get; init; }

    public required TweenAlpha alphaTween { get; init; }

    public bool showed { get; private set; }

    public static AttackMarker Build()
    {
        var root = new Node("AttackMarker");
        var sights = root.AddDecal("mark_sights", 2.7f, height: 0.11f).Spinning(7);
        sights.Color = ManagerUtility.Sprite.selectedUnitAttackColor;
        return root.Add(new AttackMarker { initialScaleTween = sights.Grow(1.8f, 1, 0.25f, Curve.EaseOut), alphaTween = sights.Fade(0, 1, 0.2f) });
    }

    public void Init(IUnit ownUnit)
    {
        (this.ownUnit, showed) = (ownUnit, false);
        initialScaleTween.StopAtBeginning();
        alphaTween.StopAtBeginning();
        ReturnHome();
    }

    public void ShowAttack(IUnit? attackedUnit)
    {
        // Repeated calls for the same target are ignored while the marker is shown, so the tweens
        // do not start over; another target takes the marker at once.
        if (attackedUnit is null || !ownUnit.Viewer.UnitSelected || (showed && attackedUnit == target))
        {
            return;
        }

        (target, showed) = (attackedUnit, true);
        attackedUnit.UnitTransform.Attach(this);
        SetActive(true);
        // A hide that is still fading has left ReturnHome on this tween, and it would take the
        // marker away at the end of the fade-in.
        alphaTween.ClearOnFinished();
        alphaTween.Restart();
        initialScaleTween.Restart();
    }

    public void HideAttack()
    {
        if (!showed || !ownUnit.Viewer.UnitSelected)
        {
            return;
        }

        showed = false;
        alphaTween.SetOnFinished(ReturnHome);
        alphaTween.PlayReverse();
    }

    private void ReturnHome()
    {
        SetActive(false);
        ownUnit.UnitTransform.Attach(this);
    }
}
