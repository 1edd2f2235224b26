namespace GaleFront.Engine.Textures;

/// <summary>Finds the part of a picture through which nothing shows.</summary>
internal static class SolidCore
{
    /// <summary>An opaque rectangle grown from the middle, in shares of the picture with y up; empty if the middle is see-through.</summary>
    public static Rect Of(Raster raster)
    {
        var (width, height) = (raster.Width, raster.Height);
        var (left, right, top, bottom) = (width / 2, width / 2, height / 2, height / 2);
        for (var grew = IsSolid(left, right, top, bottom); grew;)
        {
            var before = (left, right, top, bottom);
            left -= IsSolid(left - 1, left - 1, top, bottom) ? 1 : 0;
            right += IsSolid(right + 1, right + 1, top, bottom) ? 1 : 0;
            top -= IsSolid(left, right, top - 1, top - 1) ? 1 : 0;
            bottom += IsSolid(left, right, bottom + 1, bottom + 1) ? 1 : 0;
            grew = before != (left, right, top, bottom);
        }

        // From the middle of one outermost pixel to that of the other: beyond them, filtering mixes in their neighbours.
        return new Rect((left + 0.5f) / width, 1 - (bottom + 0.5f) / height, (float)(right - left) / width, (float)(bottom - top) / height);

        bool IsSolid(int firstColumn, int lastColumn, int firstRow, int lastRow)
        {
            if (firstColumn < 0 || lastColumn >= width || firstRow < 0 || lastRow >= height)
            {
                return false;
            }

            var pixels = raster.Pixels;
            for (var row = firstRow; row <= lastRow; row++)
            {
                for (var column = firstColumn; column <= lastColumn; column++)
                {
                    if (pixels[(row * width + column) * 4 + 3] != byte.MaxValue)
                    {
                        return false;
                    }
                }
            }

            return true;
        }
    }
}
