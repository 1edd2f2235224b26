/*
 * Builds a row whose face, when tapped, shows or hides a second row with two option buttons. Build
 * creates the nodes and fills the fields, then Init gives the row its number and a random rating.
 * The options start hidden, and are folded again by Init and whenever the row is disabled.
 */
namespace GaleFront.Game.UI.Social.Clans;

/// <summary>A sample member of a clan. A tap unfolds what its leader could do.</summary>
public sealed class ClanMemberItemUI : Component
{
    private const float defaultHeight = 96;

    private Label positionText = null!;
    private Label ratingText = null!;
    private Node leaderOptions = null!;

    /// <summary>
    /// Read from the node itself, so there is no separate flag to keep in step.
    /// </summary>
    public bool optionsShown => leaderOptions.ActiveSelf;

    /// <summary>
    /// The item is created first because its fields are filled, and its tap handler bound, while
    /// the nodes are built.
    /// </summary>
    public static ClanMemberItemUI Build()
    {
        var item = new ClanMemberItemUI();
        var face = Kit.Row(
                Kit.Heading().Width(80).Into(out item.positionText),
                Kit.Icon("icon_avatar", 72),
                Kit.Heading(ClanTexts.SampleMember, Theme.LeadSize).Aligned(Anchor.Left).GrowWidth(),
                Kit.Icon("league_3", 72),
                Kit.Chip(Kit.Icon("icon_trophy", 48), Kit.Heading("", Theme.BodySize).Width(88).Into(out item.ratingText)))
            .Pad(new Insets(16, 0)).Height(defaultHeight).GrowWidth().Named("Face");
        return Kit.Column(
                Kit.Tappable(face, item.ToggleOptions),
                Kit.Row(Option(ClanTexts.Promote, "icon_upgrade"), Option(ClanTexts.Expel, "icon_ban")).Height(104).Hidden().Into(out item.leaderOptions))
            .Gap(0).GrowWidth().On(PanelStyle.Raised).As(item);
    }

    public void Init(int number)
    {
        leaderOptions.SetActive(false);
        positionText.Text = $"{number}.";
        ratingText.Text = $"{Rng.Range(500, 1500)}";
    }

    public void ToggleOptions() => leaderOptions.SetActive(!optionsShown);

    protected override void WhenDisabled() => leaderOptions.SetActive(false);

    private static KitButton Option(string caption, string icon) => Kit.Button(caption, ButtonStyle.Locked, icon: icon).Size(360, 80);
}
