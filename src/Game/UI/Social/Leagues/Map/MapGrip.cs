namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Sets the drag speed of the map camera on its node so that the ground stays under the pointer in a window of any size.</summary>
internal sealed class MapGrip : Component
{
    /// <summary>For each unit of the camera's distance, in a window one inch high.</summary>
    private const float Grip = 0.0765f;

    protected override void WhenCreated()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void WhenDestroyed() => Screen.Resized -= Fit;

    private void Fit()
    {
        var (camera, speed) = (Require<GlobalMapCamera>(), Grip * Screen.Dpi / Screen.Height);
        (camera.zoomInSensitivity, camera.zoomOutSensitivity) = (-camera.zoomInCameraPosition * speed, -camera.zoomOutCameraPosition * speed);
    }
}
