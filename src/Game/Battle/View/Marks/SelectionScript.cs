/*
 * Draws what surrounds a selected unit on the ground: a solid ring, a spinning dashed ring and two
 * range circles. Init must run for each unit's ranges, since it sizes the circles and remembers
 * which of them are in use. After that ShowSelection brings in the solid ring alone, Selected
 * switches colour, dashes and circles together, and HideSelection takes all of them away. The
 * holder carries the points in front and behind, so turning it moves both round the ring.
 */
namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The rings under a selected unit, and the circles that show how near and how far it shoots.</summary>
public sealed class SelectionScript : Component
{
    private const float Radius = 0.92f;

    // Diameters for one to four cells. The outer circle takes in the last cell in range, the inner one leaves out the first.
    private static readonly float[] outerAttackRadiusScales = [5, 8.4f, 11.9f, 15.3f];
    /// <summary>
    /// The index is the range in cells less one. A unit that shoots from 2 to 3 cells gets an inner
    /// circle of 5 and an outer one of 11.9. The inner size for a range equals the outer size for
    /// one cell less, so the inner circle bounds the cells that are too near.
    /// </summary>
    private static readonly float[] innerAttackRadiusScales = [2.2f, 5, 8.4f, 11.9f];

    private bool showInnerRadius;
    private bool showOuterRadius;

    public required TweenAlpha innerAttackRadiusTween { get; init; }

    public required TweenAlpha outerAttackRadiusTween { get; init; }

    public required SpriteRenderer middleRingSprite { get; init; }

    public required TweenScale middleRingScale { get; init; }

    public required TweenAlpha middleRingAlpha { get; init; }

    public required List<Tween> otherRingsTweens { get; init; }

    public required Node OutterRing { get; init; }

    /// <summary>The viewer turns it towards the path.</summary>
    public required Node FirstPointHolder { get; init; }

    public required Node FirstPositionForLineRenderer { get; init; }

    public required Node BackPoint { get; init; }

    public Node MyTransform => Node;

    /// <summary>
    /// A deselected unit keeps its solid ring in the duller role colour; only the dashes and the
    /// range circles go. HideSelection is what removes the solid ring.
    /// </summary>
    public bool Selected
    {
        set
        {
            middleRingSprite.Tint(value ? ManagerUtility.Sprite.selectedUnitColor : ManagerUtility.Sprite.deselectedUnitColor);
            ShowOtherRings(value);
            if (value)
            {
                ActivateAttackRadius();
            }
            else
            {
                DeactivateAttackRadius();
            }
        }
    }

    public static SelectionScript Build()
    {
        var root = new Node("Selection");
        var holder = root.AddChild("FirstPointHolder");
        var middle = root.AddDecal("mark_ring", Radius * 2.3f);
        var outer = root.AddDecal("mark_dashes", Radius * 2.85f).Spinning(9);
        // Both circles are made with size 1, so the scale that SizeCircle sets later is their
        // diameter.
        var (near, far) = (root.AddDecal("mark_range", 1, order: GroundOrder.Area), root.AddDecal("mark_range", 1, order: GroundOrder.Area));
        // Starts at alpha 0, so the dashes stay unseen until their fade is played.
        outer.Color = Color.White.WithAlpha(0);
        near.Tint(ManagerUtility.Sprite.selectedUnitAttackColor);
        root.SetActive(false);

        return root.Add(new SelectionScript
        {
            innerAttackRadiusTween = near.Fade(0, 1, 0.3f),
            outerAttackRadiusTween = far.Fade(0, 1, 0.3f),
            middleRingSprite = middle,
            middleRingScale = middle.Grow(1.5f, 1, 0.2f),
            middleRingAlpha = middle.Fade(0, 1, 0.15f),
            otherRingsTweens = [outer.Grow(0.6f, 1, 0.25f), outer.Fade(0, 1, 0.25f)],
            OutterRing = outer.Node,
            FirstPointHolder = holder,
            FirstPositionForLineRenderer = holder.AddChild(new Node("LineStart") { LocalPosition = Vector3.UnitZ * Radius }),
            BackPoint = holder.AddChild(new Node("BackPoint") { LocalPosition = Vector3.UnitZ * -Radius }),
        });
    }

    /// <summary>
    /// Ends with both circles hidden, so a reused object does not show ranges before it is
    /// selected.
    /// </summary>
    public void Init(int minAttackRadius, int maxAttackRadius)
    {
        showInnerRadius = SizeCircle(innerAttackRadiusTween.Node, minAttackRadius, innerAttackRadiusScales);
        showOuterRadius = SizeCircle(outerAttackRadiusTween.Node, maxAttackRadius, outerAttackRadiusScales);
        DeactivateAttackRadius();
    }

    public void ShowSelection()
    {
        middleRingSprite.SetActive(true);
        middleRingScale.Restart();
        middleRingAlpha.Restart();
    }

    public void HideSelection()
    {
        middleRingSprite.SetActive(false);
        ShowOtherRings(false);
        DeactivateAttackRadius();
    }

    public void ActivateAttackRadius()
    {
        ShowCircle(innerAttackRadiusTween, showInnerRadius);
        ShowCircle(outerAttackRadiusTween, showOuterRadius);
    }

    public void DeactivateAttackRadius()
    {
        innerAttackRadiusTween.SetActive(false);
        outerAttackRadiusTween.SetActive(false);
    }

    /// <summary>
    /// Ranges outside the table use its nearest entry: 6 cells gives index 3, the widest circle. A
    /// range of 0 still gets a scale, but returns false, so ShowCircle keeps that circle inactive.
    /// </summary>
    private static bool SizeCircle(Node circle, int cells, float[] scales)
    {
        circle.LocalScale = new Vector3(scales[Math.Clamp(cells - 1, 0, scales.Length - 1)]);
        return cells >= 1;
    }

    private static void ShowCircle(TweenAlpha circle, bool inUse)
    {
        circle.SetActive(inUse);
        circle.Restart();
    }

    /// <summary>
    /// One flag drives all these tweens, so the scale and the fade of the dashed ring stay in step.
    /// </summary>
    private void ShowOtherRings(bool show)
    {
        foreach (var tween in otherRingsTweens)
        {
            tween.Play(show);
        }
    }
}
