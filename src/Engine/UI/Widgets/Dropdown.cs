namespace GaleFront.Engine.UI.Widgets;

/// <summary>A button that shows the chosen option, and opens a list of them all.</summary>
public sealed class Dropdown : Button
{
    private readonly List<string> options = [];
    private int chosen;

    public event Action<int>? ValueChanged;

    public Label Caption { get; set; } = null!;

    /// <summary>Shown while the list is open.</summary>
    public Node Popup { get; set; } = null!;

    /// <summary>Gets one child for each option.</summary>
    public RectNode List { get; set; } = null!;

    /// <summary>Makes the button of an option from its text and whether it is the chosen one.</summary>
    public Func<string, bool, Button> BuildOption { get; set; } = null!;

    public int Value
    {
        get => chosen;
        set
        {
            var before = chosen;
            SetWithoutNotice(value);
            if (chosen != before)
            {
                ValueChanged?.Invoke(chosen);
            }
        }
    }

    public void SetOptions(IEnumerable<string> texts)
    {
        options.Clear();
        options.AddRange(texts);
        SetWithoutNotice(chosen);
    }

    public void SetWithoutNotice(int index)
    {
        chosen = Math.Clamp(index, 0, Math.Max(options.Count - 1, 0));
        Caption.Text = options.ElementAtOrDefault(chosen);
    }

    public void Close() => Popup.SetActive(false);

    protected override void Clicked()
    {
        List.DestroyChildrenNow();
        foreach (var (index, text) in options.Index())
        {
            var option = BuildOption(text, index == chosen);
            option.Node.Name = $"Option{index}";
            option.OnClick += Close;
            option.OnClick += () => Value = index;
            option.Spawn(List);
        }

        Popup.SetActive(true);

        // Near the foot of the screen the list slides up to stay on it.
        List.AnchoredPosition = Vector2.Zero;
        Layouts.Flush();
        List.Position += new Vector3(0, MathF.Max(-List.WorldRect.Y, 0), 0);
        base.Clicked();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Close();
    }
}
