/*
 * Shows where an ordered unit is heading: a ring coloured by selection and kind of order, and for
 * a move an arrow that drops and gives way to a pulsing centre. Build links the tweens through
 * their callbacks, so PlaySetPath only has to start the arrow and the rest follows. The attack
 * flag that PlaySetPath stores is read again at each later change of Selected.
 */
namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The mark at a unit's destination. A move order drops an arrow on it, which leaves a pulsing centre.</summary>
public sealed class PointerScript : Component
{
    private const float Radius = 0.5f;

    private bool attack;

    public required Node LastPointHolder { get; init; }

    public required Node LastPositionForLineRenderer { get; init; }

    public required SpriteRenderer pointerSprite { get; init; }

    public required TweenScale centerStartScaleTween { get; init; }

    public required TweenScale centerScaleTween { get; init; }

    public required TweenAlpha arrowAlphaTween { get; init; }

    public required TweenAlpha arrowAlphaFadeTween { get; init; }

    public required TweenPosition arrowPositionTween { get; init; }

    public Node MyTransform => Node;

    /// <summary>
    /// Selecting a move order starts the pulse, but selecting an attack only recolours the ring.
    /// Deselecting stops the pulse for both.
    /// </summary>
    public bool Selected
    {
        set
        {
            var colours = ManagerUtility.Sprite;
            pointerSprite.Color = value
                ? attack ? colours.selectedUnitAttackColor : colours.selectedUnitColor
                : attack ? colours.deselectedUnitAttackColor : colours.deselectedUnitColor;
            if (!value)
            {
                HideCenter();
            }
            else if (!attack)
            {
                PlayCenter();
            }
        }
    }

    public static PointerScript Build()
    {
        var root = new Node("OrderPointer");
        var holder = root.AddChild("LastPointHolder");
        var centre = root.AddDecal("mark_dot", 0.5f);
        var arrow = root.AddSign("mark_arrow", 0.9f, 0);
        centre.Color = arrow.Color = ManagerUtility.Sprite.selectedUnitColor;
        // The mark starts inactive, so it has to be activated before anything is seen.
        root.SetActive(false);

        var pointer = new PointerScript
        {
            LastPointHolder = holder,
            LastPositionForLineRenderer = holder.AddChild(new Node("LineEnd") { LocalPosition = Vector3.UnitZ * Radius }),
            pointerSprite = holder.AddDecal("mark_ring", Radius * 2.4f),
            centerStartScaleTween = centre.Grow(0, 1, 0.2f),
            centerScaleTween = centre.Throb(0.65f, 0.5f),
            arrowAlphaTween = arrow.Fade(0, 1, 0.12f),
            arrowAlphaFadeTween = arrow.Fade(1, 0, 0.25f),
            arrowPositionTween = arrow.Node.Add(new TweenPosition { From = new(0, 2.2f, 0), To = new(0, 0.6f, 0), Curve = Curve.EaseIn }),
        };
        pointer.arrowPositionTween.OnFinished = pointer.ArrowLanded;
        pointer.centerStartScaleTween.OnFinished = pointer.centerScaleTween.Restart;
        pointer.arrowAlphaTween.StopAtBeginning();
        pointer.HideCenter();
        return root.Add(pointer);
    }

    public void PlaySetPath(bool isAttack, bool selected)
    {
        // Stored before Selected is set, because that setter picks the colour and decides about
        // the centre from it.
        attack = isAttack;
        HideCenter();
        Selected = selected;
        // Both alpha tweens drive the same arrow, so a fade-out left from an earlier order is
        // stopped before the fade-in is rewound.
        arrowAlphaFadeTween.Enabled = false;
        arrowAlphaTween.StopAtBeginning();
        arrowPositionTween.StopAtBeginning();
        // An attack ends here with the arrow rewound to alpha 0, so only the ring shows.
        if (isAttack)
        {
            return;
        }

        arrowAlphaTween.PlayForward();
        arrowPositionTween.PlayForward();
    }

    public void PlayCenter()
    {
        centerScaleTween.SetActive(true);
        centerScaleTween.Restart();
    }

    public void HideCenter()
    {
        centerScaleTween.StopAtBeginning();
        centerScaleTween.SetActive(false);
    }

    /// <summary>
    /// Growth and pulse scale the same node, so the pulse is switched off before the growth starts.
    /// When the growth ends, its callback restarts the pulse.
    /// </summary>
    private void ArrowLanded()
    {
        centerScaleTween.Enabled = false;
        centerStartScaleTween.SetActive(true);
        centerStartScaleTween.Restart();
        arrowAlphaFadeTween.Restart();
    }
}
