namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>A per-frame update list for scenes that have neither a menu nor a battle to keep one.</summary>
public sealed class TestUpdater : Component
{
    private readonly UpdateList updateComponents = new();

    public static TestUpdater? Instance { get; private set; }

    public void AddUpdateListener(IUpdateComponent component) => updateComponents.Add(component);

    public void RemoveUpdateListener(IUpdateComponent component) => updateComponents.Remove(component);

    protected override void WhenCreated() => Instance = this;

    protected override void Update() => updateComponents.Update();
}
