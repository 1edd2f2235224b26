/*
 * Shows a caption between two divider lines for the places that follow. Podium supplies the text
 * and colour when the range begins at place 1, 2 or 3; any other start gets the general text in a
 * quiet colour.
 */
namespace GaleFront.Game.UI.Social.Rating;

/// <summary>Names the range of places that begins under it.</summary>
public sealed class RatingSeparator : Component
{
    private Label positionsRangeText = null!;

    public static RatingSeparator Build()
    {
        var separator = new RatingSeparator();
        return Kit.Row(Kit.Divider(), Kit.Note().Into(out separator.positionsRangeText), Kit.Divider()).Height(36).GrowWidth().As(separator);
    }

    /// <returns>Its height.</returns>
    public float Init(int upperPosition, int lowerPosition)
    {
        var podium = Podium.Of(upperPosition);
        // Each of the texts is formatted with both ends of the range.
        positionsRangeText.Text = TextTranslate.Format(podium?.NameKey ?? RatingTexts.Places, upperPosition, lowerPosition);
        positionsRangeText.Color = podium?.Colour ?? Theme.QuietText;
        return this.RectNode.Height;
    }
}
