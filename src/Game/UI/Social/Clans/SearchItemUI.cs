/*
 * Builds one tappable result row and fills it with fixed sample texts and random figures. Init
 * must follow Build, since it also hands over the friends window to which a tap is passed on. The
 * row itself opens nothing: WindowFriends.SelectClan decides what follows.
 */
using GaleFront.Game.UI.Social.Friends;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>A row of the clan search. There are no clans to find, so each shows the same sample with figures of its own.</summary>
public sealed class SearchItemUI : Component
{
    public const string SampleName = "Белый волк";

    private const string SampleCountry = "Германия";
    private const string SampleState = "Открытый";
    /// <summary>
    /// Only the figure after the slash; the random member count is drawn from a range that ends
    /// below it.
    /// </summary>
    private const int MostMembers = 50;

    private Label clanNameText = null!;
    private Label clanCountryText = null!;
    private Label clanMembersText = null!;
    private Label clanStateText = null!;
    private Label clanRatingText = null!;
    /// <summary>
    /// Null until Init, so a row must not be tapped before then.
    /// </summary>
    private WindowFriends windowFriends = null!;

    public static SearchItemUI Build()
    {
        var item = new SearchItemUI();
        var look = Kit.Row(
                Kit.Icon("menu_clans", 80),
                Kit.Column(Kit.Heading("", Theme.LeadSize).Into(out item.clanNameText), Kit.Note().Into(out item.clanCountryText)).Gap(0).Aligned(Anchor.Left).GrowWidth(),
                Kit.Label().Tinted(Theme.Good).Width(220).Into(out item.clanStateText),
                Kit.Chip(Kit.Icon("icon_avatar", 48), Kit.Heading("", Theme.BodySize).Width(96).Into(out item.clanMembersText)),
                Kit.Chip(Kit.Icon("icon_trophy", 48), Kit.Heading("", Theme.BodySize).Width(88).Into(out item.clanRatingText)))
            .Pad(new Insets(20, 0)).Height(104).GrowWidth().On(PanelStyle.Raised).Named(nameof(SearchItemUI));
        return Kit.Tappable(look, item.OpenClanInfo).As(item);
    }

    /// <summary>
    /// Calling it again draws new figures, so a row does not keep its numbers.
    /// </summary>
    public void Init(WindowFriends window)
    {
        windowFriends = window;
        clanNameText.Text = SampleName;
        clanCountryText.Text = SampleCountry;
        clanMembersText.Text = $"{Rng.Range(1, 49)}/{MostMembers}";
        clanStateText.Text = SampleState;
        clanRatingText.Text = $"{Rng.Range(800, 1500)}";
    }

    /// <summary>
    /// Passes nothing about the row, so each row leads to the same call.
    /// </summary>
    public void OpenClanInfo() => windowFriends.SelectClan();
}
