/*
 * Shows a row of tab buttons and keeps one of them lit. Add gives each button an index and wires
 * its tap to Choose, which moves Selected and then raises Chosen. The Selected setter relights the
 * whole row through Light.
 */
namespace GaleFront.Game.UI;

/// <summary>A row of tabs of which one is lit.</summary>
public sealed class TabBar : UiComponent
{
    private readonly List<Button> tabs = [];

    /// <summary>The player has tapped another tab.</summary>
    public event Action<int>? Chosen;

    public IReadOnlyList<Button> Tabs => tabs;

    /// <summary>Setting it raises nothing.</summary>
    public int Selected
    {
        get;
        set
        {
            field = value;
            foreach (var (index, tab) in tabs.Index())
            {
                Light(tab.Require<Image>(), tab.GetInChildren<Label>()!, index == value);
            }
        }
    }

    internal static void Light(Image face, Label caption, bool lit)
    {
        face.Sprite = Pictures.Get(lit ? "ui_tab_on" : "ui_tab");
        caption.Color = lit ? Theme.Text : Theme.QuietText;
    }

    internal void Add(Button tab)
    {
        var index = tabs.Count;
        tabs.Add(tab.Named($"Tab{index}").Spawn(Node));
        tab.OnClick += () => Choose(index);
        // Lights the first tab again after each addition, so add the tabs before choosing another.
        Selected = 0;
    }

    private void Choose(int index)
    {
        if (index == Selected)
        {
            return;
        }

        // Set before the event, so handlers already read the new index.
        Selected = index;
        Chosen?.Invoke(index);
    }
}
