/*
 * Builds a row with a quiet title on the left and a figure on the right, both blank until Init is
 * called.
 */
namespace GaleFront.Game.UI.Social.Profile;

/// <summary>One figure of a profile, after its title.</summary>
public sealed class PlayerStatItemUI : Component
{
    private Label statTitle = null!;
    private Label statCount = null!;

    public float StatItemHeight => this.RectNode.Height;

    public static PlayerStatItemUI Build()
    {
        var item = new PlayerStatItemUI();
        return Kit.Row(
                Kit.Label("", Theme.CaptionSize).Tinted(Theme.QuietText).Aligned(Anchor.Left).GrowWidth().Into(out item.statTitle),
                Kit.Heading().Into(out item.statCount))
            .Pad(new Insets(24, 0)).Height(92).GrowWidth().On(PanelStyle.Well).As(item);
    }

    public void Init(string title, object value)
    {
        statTitle.Text = title;
        // Interpolation accepts a value of any type, and null becomes an empty text instead of
        // throwing.
        statCount.Text = $"{value}";
    }
}
