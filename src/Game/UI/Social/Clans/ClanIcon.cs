/*
 * Builds a tappable emblem that keeps the identifier given to Init and opens the clan window from
 * the scroll list around it.
 */
using GaleFront.Game.UI.Framework.Scrolling;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>A clan's emblem, which opens its members.</summary>
public sealed class ClanIcon : Component
{
    public string clanIdentifier { get; private set; } = "";

    public static ClanIcon Build()
    {
        var icon = new ClanIcon();
        return Kit.Tappable(Kit.Icon("menu_clans", Theme.SmallButtonHeight), icon.ShowClanInfo).As(icon);
    }

    public void Init(string identifier) => clanIdentifier = identifier;

    /// <summary>
    /// OpenFrom accepts null, so a surrounding list is not required.
    /// </summary>
    public void ShowClanInfo() => WindowClanInfo.OpenFrom(GetInParents<PointerOnScrollController>());
}
