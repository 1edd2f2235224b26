/*
 * Listens for scene loads only while it is enabled, so a load that ends while it is disabled
 * leaves the listed nodes as they were.
 */
namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Switches some nodes on whenever a scene has loaded.</summary>
public sealed class ObjectActivator : Component
{
    public List<Node> objectToActivateOnLevelLoaded = [];

    protected override void WhenEnabled() => Scenes.Loaded += Activate;

    protected override void WhenDisabled() => Scenes.Loaded -= Activate;

    private void Activate(Scene scene, LoadMode mode) => objectToActivateOnLevelLoaded.ForEach(node => node.SetActive(true));
}
