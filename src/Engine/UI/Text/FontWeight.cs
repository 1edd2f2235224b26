namespace GaleFront.Engine.UI.Text;

/// <summary>The weights of the one typeface.</summary>
public enum FontWeight
{
    Medium,
    Bold,
    Black,
}
