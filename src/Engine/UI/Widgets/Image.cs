/*
 * Draws a sprite, or a blank one when none is set, cut down to the filled share. Draw sends
 * bordered sprites with a straight fill to DrawSliced and the rest to DrawWhole, which hands a
 * partly filled round one to DrawFan. Part and FilledShare express cuts as shares of a rectangle,
 * so the same cut can apply to the place on screen and to the texture. Both main paths also pass
 * the picture's solid area to the painter's Cover.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>A picture, nine-sliced if it has borders, or without one a plain rectangle of colour.</summary>
public sealed class Image : Graphic
{
    /// <summary>
    /// Eighths of a turn put every corner of the square on a sector's edge; otherwise a triangle
    /// could cut a corner off.
    /// </summary>
    private const int FanSectors = 8;

    private static readonly Sprite Blank = SvgSprite.Read("blank", """<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"><rect x="-4" y="-4" width="12" height="12" fill="#fff"/></svg>""");

    public Sprite? Sprite { get; set; }

    public ImageFit Fit { get; set; }

    public FillMethod FillMethod { get; set; }

    /// <summary>Kept within 0 to 1.</summary>
    public float FillAmount { get; set => field = float.IsNaN(value) ? 0 : Maths.Clamp01(value); } = 1;

    /// <summary>Makes nine-slice borders thicker or thinner.</summary>
    public float BorderScale { get; set; } = 1;

    /// <summary>Shows a whole texture, such as a captured frame.</summary>
    public void Show(Texture texture) => Sprite = new Sprite("texture", new Vector2(texture.Width, texture.Height), texture);

    public void SetNativeSize() => RectNode.Size = Sprite?.Size ?? RectNode.Size;

    protected internal override void Draw(Painter painter)
    {
        var rect = RectNode.Rect;
        if (rect.IsEmpty || FillAmount <= 0)
        {
            return;
        }

        // Relies on the straight methods coming before Clockwise in the enum. A round fill ignores
        // the borders and stretches the whole picture.
        if (Sprite is { } sliced && sliced.Border != Vector4.Zero && FillMethod < FillMethod.Clockwise)
        {
            DrawSliced(painter, sliced, rect);
        }
        else
        {
            DrawWhole(painter, Sprite ?? Blank, rect);
        }
    }

    /// <summary>
    /// A share of (0.5, 0, 0.5, 1) is the right half: of a whole at (10, 0) sized (200, 40) it
    /// gives (110, 0) sized (100, 40).
    /// </summary>
    private static Rect Part(Rect whole, Rect share) => new(whole.Min + whole.Size * share.Min, whole.Size * share.Size);

    private Rect FilledShare() => FillMethod switch
    {
        FillMethod.LeftToRight => new Rect(0, 0, FillAmount, 1),
        FillMethod.RightToLeft => new Rect(1 - FillAmount, 0, FillAmount, 1),
        FillMethod.BottomToTop => new Rect(0, 0, 1, FillAmount),
        FillMethod.TopToBottom => new Rect(0, 1 - FillAmount, 1, FillAmount),
        _ => new Rect(0, 0, 1, 1),
    };

    private void DrawWhole(Painter painter, Sprite sprite, Rect rect)
    {
        var scale = rect.Size / sprite.Size;
        var (least, most) = (MathF.Min(scale.X, scale.Y), MathF.Max(scale.X, scale.Y));
        // Follows the larger stretch, but at most twice the smaller: a 100 by 100 picture drawn at
        // 800 by 100 is asked for at scale 2, not 8.
        var sharpness = Fit == ImageFit.Contain ? least : MathF.Min(most, 2 * least);
        var region = sprite.RegionAt(sprite == Blank ? 1 : sharpness * painter.PixelsPerUnit);
        var (texture, uv) = region;
        if (Fit == ImageFit.Cover)
        {
            // Keeps the rectangle and crops the texture about its middle. A square picture in a
            // box twice as wide as high shows its full width and the middle half of its height.
            uv = Part(uv, new Rect((Vector2.One - scale / most) / 2, scale / most));
        }
        else
        {
            // The texture reaches past the picture by the bleed on each side, so the rectangle
            // grows with it to keep the picture itself in place.
            var size = (sprite.Size + new Vector2(2 * sprite.Bleed)) * (Fit == ImageFit.Contain ? new Vector2(least) : scale);
            rect = new Rect(rect.Center - size / 2, size);
            if (FillAmount == 1)
            {
                painter.Cover(Part(rect, region.Solid), this);
            }
        }

        if (FillMethod >= FillMethod.Clockwise && FillAmount < 1)
        {
            DrawFan(painter, texture, rect, uv);
        }
        else
        {
            // Cutting place and texture alike uncovers the picture instead of squeezing it.
            painter.Quad(texture, Part(rect, FilledShare()), Part(uv, FilledShare()), Color);
        }
    }

    private void DrawFan(Painter painter, Texture texture, Rect rect, Rect uv)
    {
        // A fill of 0.3 covers 2.4 sectors: two full ones and a third from 0.25 that stops at 0.3.
        // Naming the centre twice makes each quad a triangle.
        for (var sector = 0f; sector < FillAmount * FanSectors; sector++)
        {
            var (from, to) = (Rim(sector / FanSectors), Rim(MathF.Min((sector + 1) / FanSectors, FillAmount)));
            painter.Quad(
                texture,
                [rect.Center, rect.Min + rect.Size * from, rect.Min + rect.Size * to, rect.Center],
                [uv.Center, uv.Min + uv.Size * from, uv.Min + uv.Size * to, uv.Center],
                Color);
        }
    }

    /// <summary>Where a hand that has gone this share of the way round leaves the unit square.</summary>
    private Vector2 Rim(float turn)
    {
        // Sine on x and cosine on y start at the top. Dividing by the larger pushes the point out
        // to the edge: a clockwise turn of 1/8 gives the corner (1, 1).
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau * (FillMethod == FillMethod.Clockwise ? 1 : -1));
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }

    private void DrawSliced(Painter painter, Sprite sprite, Rect whole)
    {
        var (lower, upper) = (new Vector2(sprite.Border.X, sprite.Border.Y), new Vector2(sprite.Border.Z, sprite.Border.W));
        var room = whole.Size / (lower + upper);
        // Shrinks the borders when both do not fit: 10 and 10 in a width of 30 allow at most 1.5.
        // An axis without borders divides to infinity and sets no limit.
        var scale = MathF.Min(BorderScale, MathF.Min(room.X, room.Y));
        var region = sprite.RegionAt(BorderScale * painter.PixelsPerUnit);
        var (texture, uv) = region;

        // A bar keeps both its caps, and squeezes them when it is nearly empty.
        var rect = Part(whole, FilledShare());
        // Squeezes each axis by itself: at a filled width of 5, borders of 10 and 10 are drawn 2.5
        // wide, while their height keeps its scale.
        var caps = Vector2.Min(new Vector2(scale), rect.Size / (lower + upper));
        var bleed = new Vector2(sprite.Bleed);
        var full = sprite.Size + 2 * bleed;
        // Four cuts on each axis, on screen here and in the texture below. Both lists must keep
        // the same order, as Cell and Place pair them by index.
        ReadOnlySpan<Vector2> points = [rect.Min - bleed * caps, rect.Min + lower * caps, rect.Max - upper * caps, rect.Max + bleed * caps];
        ReadOnlySpan<Vector2> shares = [Vector2.Zero, (lower + bleed) / full, Vector2.One - (upper + bleed) / full, Vector2.One];
        for (var y = 0; y < 3; y++)
        {
            for (var x = 0; x < 3; x++)
            {
                // Missing borders and a squeezed-out middle leave cells with no area, which are
                // skipped.
                if (Cell(points, x, y) is { IsEmpty: false } cell)
                {
                    painter.Quad(texture, cell, Part(uv, Cell(shares, x, y)), Color);
                }
            }
        }

        painter.Cover(Rect.Between(Place(region.Solid.Min, shares, points), Place(region.Solid.Max, shares, points)), this);

        // Where a point of the picture lands once its slices are stretched.
        static Vector2 Place(Vector2 share, ReadOnlySpan<Vector2> shares, ReadOnlySpan<Vector2> points)
        {
            var place = points[0];
            for (var i = 0; i < 3; i++)
            {
                // Each slice adds its length on screen times the part of it that the point has
                // passed, separately for x and y.
                var passed = new Vector2(Maths.InverseLerp(shares[i].X, shares[i + 1].X, share.X), Maths.InverseLerp(shares[i].Y, shares[i + 1].Y, share.Y));
                place += (points[i + 1] - points[i]) * passed;
            }

            return place;
        }

        static Rect Cell(ReadOnlySpan<Vector2> lines, int x, int y) =>
            new(lines[x].X, lines[y].Y, lines[x + 1].X - lines[x].X, lines[y + 1].Y - lines[y].Y);
    }
}
