namespace GaleFront.Engine.Modelling;

/// <summary>The models of the content folder, found by file name and read once. docs/model-format.md describes the files.</summary>
public static class Models
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, Model> Loaded = [];
    private static readonly Dictionary<string, IReadOnlyList<Outline>> Libraries = [];

    /// <summary>The names of all models that can be read now.</summary>
    public static IEnumerable<string> Names => NamesIn("models");

    public static bool Exists(string name) => Content.Find($"{name}.model") is not null;

    /// <summary>A new, detached copy. A model that is missing is reported and has no parts, so that the game can go on.</summary>
    public static Node Build(string name) => Get(name).Build();

    /// <summary>Any thread may get a model and merge it; only the main one may build it.</summary>
    public static Model Get(string name)
    {
        using var alone = Gate.EnterScope();
        if (Loaded.TryGetValue(name, out var model))
        {
            return model;
        }

        if (Content.Find($"{name}.model") is { } path)
        {
            return Loaded[name] = Parse(name, Content.ReadText(path));
        }

        Log.Warning($"There is no model \"{name}\".");
        return Parse(name, "animator");
    }

    /// <summary>Reads and meshes the models of a folder on another thread. One that fails is left to fail where it is needed.</summary>
    public static void PrepareAhead(string folder) => Task.Run(() =>
    {
        foreach (var name in NamesIn(folder))
        {
            Get(name).Prepare();
        }
    });

    /// <exception cref="FormatException">Names the file and the line.</exception>
    public static Model Parse(string name, string text)
    {
        lock (Gate)
        {
            return new ModelReader(Library).Read(name, Outline.Parse(text, $"{name}.model"));
        }
    }

    private static IEnumerable<string> NamesIn(string folder) =>
        Content.List(folder).Where(path => path.EndsWith(".model", StringComparison.Ordinal)).Select(path => Path.GetFileNameWithoutExtension(path));

    private static IReadOnlyList<Outline>? Library(string name) =>
        Libraries.TryGetValue(name, out var lines) ? lines
        : Content.Find($"{name}.parts") is { } path ? Libraries[name] = Outline.Parse(Content.ReadText(path), path)
        : null;
}
