/*
 * Carries poses between the scene camera and the stored flights. The Set methods write the
 * camera's present pose into the tweens or the pan area, and the Assume methods put the camera
 * back at a stored pose, after Prepare has switched it on and set its zoom.
 */
namespace GaleFront.Game.Battle.View.Cameras;

// For whoever lays out a map: pose the camera, then copy the pose into the flights and the pan area.
public sealed partial class CameraHolder
{
    private Vector3 WrappedAngles => ClampCameraRotation(cameraTransform.EulerAngles);

    public static Vector3 ClampCameraRotation(Vector3 angles)
    {
        return new Vector3(Wrap(angles.X), Wrap(angles.Y), Wrap(angles.Z));

        // Turns 350 into -10 and -190 into 170, and leaves 180 alone. It corrects by one turn
        // only, so angles should lie between -540 and 540.
        static float Wrap(float angle) => angle > 180 ? angle - 360 : angle < -180 ? angle + 360 : angle;
    }

    public void SetLowerLeftCorner() => gameCamera.SetLowerLeftCorner(cameraTransform.Position.XZ());

    public void SetToPosition()
    {
        gameCamera.SetCenter(cameraTransform.Position.XZ());
        // Both flights end at the same pose, which is why AssumeToPosition reads only one of them.
        posTween.To = posTweenRight.To = cameraTransform.Position;
        rotTween.To = rotTweenRight.To = WrappedAngles;
    }

    public void SetFromLeftBase() => (posTween.From, rotTween.From) = (cameraTransform.Position, WrappedAngles);

    public void SetFromRightBase() => (posTweenRight.From, rotTweenRight.From) = (cameraTransform.Position, WrappedAngles);

    public void AssumeToPosition() => AssumeFar(posTween.To, rotTween.To);

    public void AssumeFromForLeftBase() => AssumeFar(posTween.From, rotTween.From);

    public void AssumeFromForRightBase() => AssumeFar(posTweenRight.From, rotTweenRight.From);

    public void AssumeLowerLeftCorner()
    {
        Prepare(near: true);
        var corner = gameCamera.LowerLeftConstraintPoint;
        // The corner is a point on the ground plane, so its Y is the world Z; the height comes
        // from the flight's end.
        Assume(new Vector3(corner.X, posTween.To.Y, corner.Y), rotTween.To);
    }

    public void SwitchCameraZoom() => Prepare(near: !gameCamera.isZoomed);

    public void DoNothing()
    {
    }

    private void AssumeFar(Vector3 position, Vector3 angles)
    {
        Prepare(near: false);
        Assume(position, angles);
    }

    private void Prepare(bool near)
    {
        cameraTransform.SetActive(true);
        // Must come before minZoom or maxZoom is read below.
        gameCamera.RecalculateZoomValues();
        gameCamera.SetZoom(near ? gameCamera.minZoom : gameCamera.maxZoom, doConstraintCamera: false);
    }
}
