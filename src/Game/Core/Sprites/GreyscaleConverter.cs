namespace GaleFront.Game.Core.Sprites;

/// <summary>Makes grey copies of pictures.</summary>
public static class GreyscaleConverter
{
    public static Sprite ConvertTextureToGreyscaleSprite(Texture texture)
    {
        byte[] pixels = [.. texture.Pixels ?? []];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // The weights come to a little over 1, and a premultiplied colour is at full intensity when it equals its alpha.
            var grey = (0.21f * pixels[i]) + (0.72f * pixels[i + 1]) + (0.11f * pixels[i + 2]);
            pixels.AsSpan(i, 3).Fill((byte)Math.Min(MathF.Round(grey), pixels[i + 3]));
        }

        return DownloadTextureList.GetSprite(new Texture(texture.Width, texture.Height, pixels));
    }
}
