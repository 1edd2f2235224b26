using System.Globalization;

namespace GaleFront.Engine.Core;

/// <summary>
/// One line of an indented text source, with the lines indented under it. Words are separated by spaces, and "//" starts a comment.
/// </summary>
public sealed class Outline
{
    private readonly string[] words;
    private readonly List<Outline> children = [];
    private readonly string file;
    private readonly int line;

    private Outline(string[] words, string file, int line) => (this.words, this.file, this.line) = (words, file, line);

    public string Keyword => words[0];

    public IReadOnlyList<Outline> Children => children;

    /// <summary>The unindented lines of a text.</summary>
    public static IReadOnlyList<Outline> Parse(string text, string file)
    {
        var root = new Outline([], file, 0);
        Stack<(int Indent, Outline Line)> open = new([(-1, root)]);
        foreach (var (index, raw) in text.Split('\n').Index())
        {
            var code = raw.Split("//")[0];
            if (code.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is not [_, ..] lineWords)
            {
                continue;
            }

            var indent = code.Length - code.TrimStart().Length;
            while (open.Peek().Indent >= indent)
            {
                open.Pop();
            }

            var outline = new Outline(lineWords, file, index + 1);
            open.Peek().Line.children.Add(outline);
            open.Push((indent, outline));
        }

        return root.children;
    }

    /// <summary>Reads the words after the keyword.</summary>
    public Reader Read() => new(this);

    public FormatException Error(string problem) => new($"{file}:{line}: {problem}");

    /// <summary>Takes a line's words from left to right.</summary>
    public sealed class Reader(Outline outline)
    {
        private int next = 1;

        public bool HasMore => next < outline.words.Length;

        public bool HasNumber => HasMore && float.TryParse(outline.words[next], CultureInfo.InvariantCulture, out _);

        public string Word() => HasMore ? outline.words[next++] : throw outline.Error("the line ends too early");

        /// <summary>Takes the next word if it is this one.</summary>
        public bool Take(string word)
        {
            var found = HasMore && outline.words[next] == word;
            next += found ? 1 : 0;
            return found;
        }

        public float Number() =>
            HasNumber ? float.Parse(Word(), CultureInfo.InvariantCulture) : throw outline.Error($"\"{Word()}\" is not a number");

        public int Integer() => (int)Number();

        public Vector2 Vector2() => new(Number(), Number());

        public Vector3 Vector3() => new(Number(), Number(), Number());

        /// <summary>Three numbers, or one for all three.</summary>
        public Vector3 Scale() => Number() is var x && HasNumber ? new Vector3(x, Number(), Number()) : new Vector3(x);

        /// <summary>Two numbers, or one for both ends.</summary>
        public Vector2 Range() => Number() is var min && HasNumber ? new Vector2(min, Number()) : new Vector2(min);

        public Color Color() => Word() is var word && Geometry.Color.TryParse(word, out var color) ? color : throw Unknown(word);

        public FormatException Unknown(string word) => outline.Error($"\"{word}\" means nothing here");
    }
}
