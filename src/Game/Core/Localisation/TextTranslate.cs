/*
 * Turns keys, item sids and enumeration values into visible texts. Items get a key built by
 * KeyOfItem, enumeration values get one from a switch, and both end in GetTextByPath, which hands
 * over to Locale. The result is a plain string in the language of the moment, so a label that must
 * follow a language change keeps the key from TitleKey instead.
 */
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

    /// <summary>
    /// With p null, %s and %d are cut out and outer spaces trimmed; otherwise the values of p fill
    /// them in order.
    /// </summary>
    public static string GetTextByPath(string? path, string[]? p = null) => Locale.__e(path, p);

    /// <summary>The text of a key whose gaps are numbered: {0}, {1} and so on.</summary>
    public static string Format(string path, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, GetTextByPath(path), values);

    public static string GetTitleForSid(int sid) => OfItem(sid, "title");

    public static string GetSecondTitleForSid(int sid) => OfItem(sid, "title2");

    public static string GetDescriptionForSid(int sid) => OfItem(sid, "description");

    public static string GetShortDescriptionForSid(int sid) => OfItem(sid, "ShortDescription");

    /// <summary>
    /// The numeric value of the class doubles as the sid of its storage item, so renumbering the
    /// enumeration would change the texts.
    /// </summary>
    public static string GetClassTitle(UnitClassType unitClass) => GetSecondTitleForSid((int)unitClass);

    /// <summary>
    /// The limit includes the dots: a name of 12 characters keeps its first 10 - 3 = 7 and gets
    /// "...", while one of 10 stays whole.
    /// </summary>
    public static string GetSmallName(string n) => n.Length <= MAXNAMELENGHT ? n : n[..(MAXNAMELENGHT - Ellipsis.Length)] + Ellipsis;

    public static string GetRarityForCard(CardRarity rarity) => TextOrEmpty(rarity switch
    {
        CardRarity.Normal => TermTexts.Common,
        CardRarity.Rare => TermTexts.Rare,
        CardRarity.Epic => TermTexts.Epic,
        CardRarity.Legendary => TermTexts.Legendary,
        _ => null,
    });

    public static string GetClassForCard(UnitClassType classType) => TextOrEmpty(classType switch
    {
        UnitClassType.Hero => "storage:751:title",
        UnitClassType.Support => "storage:22:title",
        UnitClassType.Vechicles => TermTexts.Vehicle,
        UnitClassType.Infantry => TermTexts.Infantry,
        UnitClassType.Airforces => TermTexts.Aircraft,
        UnitClassType.Building => TermTexts.Building,
        _ => null,
    });

    public static string GetSortModeForCards(SortMode mode) => TextOrEmpty(mode switch
    {
        SortMode.League => TermTexts.League,
        SortMode.Type => TermTexts.Type,
        SortMode.Rarity => TermTexts.Rarity,
        SortMode.Level => TermTexts.Level,
        SortMode.Energy => TermTexts.Energy,
        _ => null,
    });

    public static string GetModeTypeText(GameModeType mode) => TextOrEmpty(mode == GameModeType.PvP ? TermTexts.RankedBattle : null);

    /// <summary>For a label that is to follow the language.</summary>
    public static string TitleKey(int sid) => KeyOfItem(sid, "title");

    private static string OfItem(int sid, string field) => GetTextByPath(KeyOfItem(sid, field));

    /// <summary>
    /// Sid 22 with "title" gives "storage:22:title", the same form as the literal keys in
    /// GetClassForCard.
    /// </summary>
    private static string KeyOfItem(int sid, string field) => string.Create(CultureInfo.InvariantCulture, $"storage:{sid}:{field}");

    /// <summary>
    /// Stops null here, because Lang.GetText would answer a null key with a visible error text; an
    /// unlisted enumeration value thus shows as empty.
    /// </summary>
    private static string TextOrEmpty(string? key) => key == null ? "" : GetTextByPath(key);
}
