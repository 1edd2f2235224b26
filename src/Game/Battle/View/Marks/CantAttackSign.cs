/*
 * Fades a sign in over a unit's follow point and out again, with showed guarding both ways against
 * repeated calls. Init supplies the point and must come before the first show; it also ties hiding
 * to the deselect event. Tracking starts with the fade-in but stops only when the fade-out ends,
 * so the sign keeps following its unit while it vanishes.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The sign over an enemy that the selected unit cannot hurt.</summary>
public sealed class CantAttackSign : TrackItem
{
    private const float Size = 48;

    private Node pointToFollow = null!;

    public required TweenScale bumpTween { get; init; }

    public required TweenAlpha alphaTween { get; init; }

    public bool showed { get; private set; }

    public static CantAttackSign Build()
    {
        var root = BarParts.Root("CantAttackSign");
        var sign = root.AddPicture("mark_forbidden", new Vector2(Size), new Vector2(0, -Size));
        return root.Add(new CantAttackSign
        {
            rectTransform = root,
            holder = sign.Node,
            itemHalfSize = new Vector2(Size),
            bumpTween = sign.Grow(1, 1.7f, 0.3f, Curve.Arc),
            alphaTween = root.Add<FadeGroup>().Fade(0, 1, 0.2f),
        });
    }

    public void Init(IUnit unit)
    {
        pointToFollow = unit.Viewer.PointForCantAttackSign;
        bumpTween.StopAtBeginning();
        alphaTween.StopAtBeginning();
        BattleCore.Instance.Units.OnDeselectUnit += HideCantAttackSign;
    }

    public void ShowCantAttackSign()
    {
        if (showed)
        {
            return;
        }

        showed = true;
        // Drops the StopTracking left by an unfinished hide; otherwise the end of this fade-in
        // would stop the tracking.
        alphaTween.ClearOnFinished();
        StartTracking(pointToFollow);
        alphaTween.PlayForward();
    }

    public void HideCantAttackSign()
    {
        if (!showed)
        {
            return;
        }

        showed = false;
        alphaTween.SetOnFinished(StopTracking);
        alphaTween.PlayReverse();
    }

    public void BumpSign() => bumpTween.Restart();

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        // Cuts a running bump short, so that the sign does not come back half grown.
        bumpTween.StopAtBeginning();
    }
}
