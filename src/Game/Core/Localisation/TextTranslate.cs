using System.Globalization;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Core.Localisation;

/// <summary>The visible text of a key, an item or an enumeration value, in the current language.</summary>
public static class TextTranslate
{
    public const int MAXNAMELENGHT = 10;

    private const string Ellipsis = "...";

    public static string GetTextByPath(string? path, string[]? p = null) => Locale.__e(path, p);

    /// <summary>The text of a key whose gaps are numbered: {0}, {1} and so on.</summary>
    public static string Format(string path, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, GetTextByPath(path), values);

    public static string GetTitleForSid(int sid) => OfItem(sid, "title");

    public static string GetSecondTitleForSid(int sid) => OfItem(sid, "title2");

    public static string GetDescriptionForSid(int sid) => OfItem(sid, "description");

    public static string GetShortDescriptionForSid(int sid) => OfItem(sid, "ShortDescription");

    public static string GetClassTitle(UnitClassType unitClass) => GetSecondTitleForSid((int)unitClass);

    public static string GetSmallName(string n) => n.Length <= MAXNAMELENGHT ? n : n[..(MAXNAMELENGHT - Ellipsis.Length)] + Ellipsis;

    public static string GetRarityForCard(CardRarity rarity) => TextOrEmpty(rarity switch
    {
        CardRarity.Normal => "flash:1533118736738",
        CardRarity.Rare => "flash:1533118945890",
        CardRarity.Epic => "flash:1533119227945",
        CardRarity.Legendary => "flash:1533119248609",
        _ => null,
    });

    public static string GetClassForCard(UnitClassType classType) => TextOrEmpty(classType switch
    {
        UnitClassType.Hero => "storage:751:title",
        UnitClassType.Support => "storage:22:title",
        UnitClassType.Vechicles => "flash:1570453159888",
        UnitClassType.Infantry => "flash:1570453090185",
        UnitClassType.Airforces => "flash:1570453260721",
        UnitClassType.Building => "flash:1570453193464",
        _ => null,
    });

    public static string GetSortModeForCards(SortMode mode) => TextOrEmpty(mode switch
    {
        SortMode.League => "flash:1584610244946",
        SortMode.Type => "flash:1550656666956",
        SortMode.Rarity => "flash:1533120075145",
        SortMode.Level => "velmar:165",
        SortMode.Energy => "flash:1550656627525",
        _ => null,
    });

    public static string GetModeTypeText(GameModeType mode) => TextOrEmpty(mode == GameModeType.PvP ? "flash:1565880677334" : null);

    private static string OfItem(int sid, string field) => GetTextByPath(string.Create(CultureInfo.InvariantCulture, $"storage:{sid}:{field}"));

    private static string TextOrEmpty(string? key) => key == null ? "" : GetTextByPath(key);
}
