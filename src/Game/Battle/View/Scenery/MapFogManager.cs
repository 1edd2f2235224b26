/*
 * Copies the fog's rectangle, width and colour into the materials when created, and again once a
 * camera spawns, when that camera's background takes the fog's colour too. It listens for the
 * first camera only.
 */
using GaleFront.Game.Battle.Hud.Gestures;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Sinks the land outside a rectangle into fog, and gives the sky the fog's colour, so that the world has no edge.</summary>
public sealed class MapFogManager : Component
{
    public List<Material?> materials = [];
    public Color fogColor;
    public float Xmin, Xmax, Ymin, Ymax;
    public float fogWidth;

    /// <summary>
    /// The fields reach the materials only through this call, so a later change to them needs
    /// another. Null materials are passed over.
    /// </summary>
    public void Reload()
    {
        foreach (var material in materials.OfType<Material>())
        {
            material.SetFloat(ShaderValues.XMin, Xmin);
            material.SetFloat(ShaderValues.XMax, Xmax);
            material.SetFloat(ShaderValues.YMin, Ymin);
            material.SetFloat(ShaderValues.YMax, Ymax);
            material.SetFloat(ShaderValues.FogWidth, fogWidth);
            material.SetColor(ShaderValues.FogColor, fogColor);
        }
    }

    protected override void WhenCreated()
    {
        Reload();
        GameCamera.OnCameraSpawned += CameraSpawned;
    }

    /// <summary>
    /// Harmless after CameraSpawned has already unsubscribed, since removing an absent handler does
    /// nothing.
    /// </summary>
    protected override void WhenDestroyed() => GameCamera.OnCameraSpawned -= CameraSpawned;

    private void CameraSpawned()
    {
        GameCamera.OnCameraSpawned -= CameraSpawned;
        if (Scenes.Find<GameCamera>()?.mainBattleCamera is { } camera)
        {
            camera.BackgroundColor = fogColor;
        }

        Reload();
    }
}
