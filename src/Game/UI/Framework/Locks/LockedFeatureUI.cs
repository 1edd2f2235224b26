namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Shows a message over the canvas for some seconds, one at a time.</summary>
public sealed class LockedFeatureUI(Func<Node> messagePrefab, float time) : Component
{
    private Node? messageObject;

    public void ShowMessage()
    {
        if (!messageObject.IsAlive())
        {
            messageObject = messagePrefab().Spawn(ManagerUtility.WindowManager.CanvasRectTransform);
            messageObject.Destroy(time);
        }
    }
}
