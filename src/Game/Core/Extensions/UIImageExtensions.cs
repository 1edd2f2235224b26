/*
 * Looks up an SVG by its file name, whatever its folder, among a bundle's files and puts the
 * parsed sprite on an image, at once or after a frame's wait.
 */
using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Core.Extensions;

/// <summary>Shows a picture straight out of a bundle, mounted or not.</summary>
public static class UIImageExtensions
{
    /// <summary>
    /// Without a match FirstOrDefault gives a pair whose Value is null, which selects the
    /// transparent sprite.
    /// </summary>
    public static void GetSpriteFromBundle(this Image image, AssetBundle bundle, string name) =>
        image.Sprite = bundle.Files.FirstOrDefault(file => Path.GetFileName(file.Key) == $"{name}.svg").Value is { } svg
            ? SvgSprite.Read(name, System.Text.Encoding.UTF8.GetString(svg))
            : ManagerUtility.Sprite.transparentSprite;

    public static void GetSpriteFromBundleAsync(this Image image, AssetBundle bundle, string name) =>
        image.After(Wait.Frame, () => image.GetSpriteFromBundle(bundle, name));
}
