/*
 * Compares the current aspect ratio with the reference ratio once, on creation, and sets a fixed
 * field of view only if it is strictly greater; a later resize needs another call to
 * CorrectFieldOfView.
 */
namespace GaleFront.Game.Core.Startup;

/// <summary>Narrows its node's camera on screens wider than 4:3.</summary>
public sealed class CameraCorrector : Component
{
    public float correctFieldOfViewValue { get; init; } = 17.5f;

    public float aspectRatio => ManagerUtility.WindowManager.CurrentAspectRatio;

    public float ratioToCorrect => ManagerUtility.WindowManager.iPadAspectRatio;

    public void CorrectFieldOfView()
    {
        if (aspectRatio > ratioToCorrect)
        {
            Require<Camera>().FieldOfView = correctFieldOfViewValue;
        }
    }

    protected override void WhenCreated() => CorrectFieldOfView();
}
