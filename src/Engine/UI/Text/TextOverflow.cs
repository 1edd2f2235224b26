namespace GaleFront.Engine.UI.Text;

/// <summary>What becomes of text that is too long for its label even at the smallest size allowed.</summary>
public enum TextOverflow
{
    Spill,
    Ellipsis,
    Pages,
}
