/*
 * Switches two lists of nodes in opposition: Check runs at every assignment of On and on the first
 * frame, and a node in both lists follows offObjects, applied last.
 */
namespace GaleFront.Game.UI.Framework.Switches;

/// <summary>Shows one group of nodes or another.</summary>
public sealed class TogleItem : Component
{
    public List<Node> onObjects = [];
    public List<Node> offObjects = [];

    public bool On
    {
        get;
        set
        {
            field = value;
            Check();
        }
    }

    public void Check()
    {
        onObjects.ForEach(node => node.SetActive(On));
        offObjects.ForEach(node => node.SetActive(!On));
    }

    protected override void FirstFrame() => Check();
}
