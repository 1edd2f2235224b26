namespace GaleFront.Game.UI.Framework.Items;

/// <summary>A widget that shows the icon of one item.</summary>
public interface ILoadImage
{
    int Sid { get; set; }

    Image? Icon { get; }
}
