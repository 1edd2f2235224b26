namespace GaleFront.Game.UI.Cards.Previews;

/// <summary>Keeps parts of a sideways list at its left edge, once their place in the list has scrolled past it.</summary>
public sealed class PersistOnScreenController(RectNode movedContent, IReadOnlyList<PersistOnScreenController.PersistObject> objects) : Component
{
    public bool isEnabled { get; set; } = true;

    public void ResetObjects()
    {
        foreach (var kept in objects.Where(kept => kept.exported))
        {
            Move(kept, export: false);
        }
    }

    protected override void LateUpdate()
    {
        for (var i = 0; isEnabled && i < objects.Count; i++)
        {
            if (objects[i].exported ? OffsetOf(objects[i]) > 0 : OffsetOf(objects[i]) < 0)
            {
                Move(objects[i], export: !objects[i].exported);
            }
        }
    }

    private float OffsetOf(PersistObject kept) => movedContent.AnchoredPosition.X + kept.leftPoint.AnchoredPosition.X;

    private void Move(PersistObject kept, bool export)
    {
        kept.exported = export;
        kept.objectToKeepOnWindow.SetParent(export ? kept.parentForExporting : kept.parentForImporting);
        kept.objectToKeepOnWindow.AnchoredPosition += new Vector2(export ? -OffsetOf(kept) : OffsetOf(kept), 0);
    }

    /// <param name="leftPoint">Marks the element's place in the content.</param>
    /// <param name="parentForExporting">Holds the element while it is kept at the edge.</param>
    /// <param name="parentForImporting">Its parent in the content.</param>
    public sealed record PersistObject(RectNode leftPoint, RectNode objectToKeepOnWindow, Node parentForExporting, Node parentForImporting)
    {
        public bool exported { get; internal set; }
    }
}
