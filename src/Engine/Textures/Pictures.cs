using System.Collections.Concurrent;

namespace GaleFront.Engine.Textures;

/// <summary>The SVG pictures of the content, by file name without folder or extension. Any thread may get one.</summary>
public static class Pictures
{
    private static readonly ConcurrentDictionary<string, Sprite> Loaded = [];

    /// <summary>A missing picture is an error line and a plain square.</summary>
    public static Sprite Get(string name)
    {
        if (Find(name) is { } picture)
        {
            return picture;
        }

        Log.Error($"There is no picture \"{name}\".");
        return Loaded[name] = new Sprite(name, new Vector2(64));
    }

    public static Sprite? Find(string name)
    {
        if (Loaded.TryGetValue(name, out var picture))
        {
            return picture;
        }

        return Content.Find(name + ".svg") is { } path ? Loaded.GetOrAdd(name, SvgSprite.Read(name, Content.ReadText(path))) : null;
    }
}
