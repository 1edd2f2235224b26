/*
 * Turns rotateTarget about its Y axis by following the pointer. OnPointerDown starts a press, and
 * Update then polls Input, calling Drag while the pointer is held and Release once it is not.
 * Those two only move targetYRotation; Update eases currentYRotation towards it and writes the
 * result to the node. Init must run first, as it takes the node's angle as the starting one.
 */
namespace GaleFront.Game.UI.Cards.Previews;

/// <summary>Turns a model with a sideways drag over its picture, spins it on a flick, and reports a tap.</summary>
public sealed class ModelRotator(Node rotateTarget) : Component, IPointerDownHandler
{
    private const float rotateThreshold = 12;
    private const float fastRotationAngle = 360;
    private const float fastRotationThreshold = 30;
    private const float constantRotationDecimator = 5;
    private const float maxDelta = 40;
    private const float rotateSpeed = 0.55f;
    private const float continousRotationSmoothness = 0.3f;
    private const float fastRotationSmoothness = 0.06f;

    private Action? OnClick;
    private bool pressed;
    private bool rotating;
    private float startPoint;
    private float lastX;
    private float unclampedDelta;
    private int rotateDirection;
    private float rotationSmoothness;
    private float currentYRotation;
    private float firstYRotation;

    /// <summary>Off, the model keeps turning while the pointer is held away from where the drag began, and the faster the further.</summary>
    public bool dynamicRotation { get; init; } = true;

    public float targetYRotation { get; private set; }

    public void Init(Action? onClick)
    {
        // Passing null keeps the handler set earlier.
        OnClick = onClick ?? OnClick;
        firstYRotation = currentYRotation = targetYRotation = rotateTarget.EulerAngles.Y;
    }

    /// <summary>Puts the turntable back as it first stood.</summary>
    public void TurnBack()
    {
        currentYRotation = targetYRotation = firstYRotation;
        rotateTarget.Rotation = Rotations.Euler(0, firstYRotation, 0);
    }

    public void OnPointerDown(PointerEvent pointer) => (pressed, startPoint, rotationSmoothness) = (true, pointer.Position.X, continousRotationSmoothness);

    protected override void Update()
    {
        if (pressed && Input.PointerHeld)
        {
            Drag(Input.PointerPosition.X);
        }
        else if (pressed)
        {
            Release();
        }

        if (MathF.Abs(currentYRotation - targetYRotation) > 0.001f)
        {
            currentYRotation = float.Lerp(currentYRotation, targetYRotation, rotationSmoothness);
            rotateTarget.Rotation = Rotations.Euler(0, currentYRotation, 0);
        }
    }

    /// <summary>
    /// Drops a press cut short by disabling, so that it is not taken for a tap or a flick when
    /// Update runs again.
    /// </summary>
    protected override void WhenDisabled() => pressed = rotating = false;

    private void Drag(float x)
    {
        // Until the pointer is more than 12 from where it went down, the press still counts as a
        // tap. lastX follows it meanwhile, so the model does not jump when turning starts.
        if (!rotating)
        {
            (rotating, lastX, unclampedDelta) = (MathF.Abs(startPoint - x) > rotateThreshold, x, 0);
            return;
        }

        (unclampedDelta, rotateDirection) = (MathF.Abs(x - lastX), x < lastX ? 1 : -1);
        if (dynamicRotation)
        {
            lastX = x;
        }
        else
        {
            // Here lastX stays where turning began, so the delta is a distance and not a step: 100
            // away gives 4, which turns the target 2.2 degrees every frame.
            unclampedDelta /= constantRotationDecimator * constantRotationDecimator;
        }

        // The cap of 40 limits one frame to 22 degrees.
        targetYRotation += MathF.Min(unclampedDelta, maxDelta) * rotateSpeed * rotateDirection;
    }

    private void Release()
    {
        // A press that never began to rotate is a tap. Otherwise the delta of the last held frame,
        // if above 30, adds a full turn with slower easing.
        if (!rotating)
        {
            OnClick?.Invoke();
        }
        else if (unclampedDelta > fastRotationThreshold)
        {
            (rotationSmoothness, targetYRotation) = (fastRotationSmoothness, targetYRotation + fastRotationAngle * rotateDirection);
        }

        pressed = rotating = false;
    }
}
