namespace GaleFront.Server.Players;

/// <summary>What a player may be called, and what it costs to change that after the first time.</summary>
public sealed record NameRules(int MinLength, int MaxLength, int PriceSid, int Price)
{
    /// <summary>Follows the name of a bot, so no person's name may hold it.</summary>
    public const string BotMark = "[BOT]";

    internal static NameRules Read(RuleSource source) => new(
        source.Option("minLength").Whole(),
        source.Option("maxLength").Whole(),
        source.Option("ChengeAkaMaterial").Whole(),
        source.Option("ChengeAkaPrice").Whole());

    public bool Allow(string name) =>
        name.Length >= MinLength && name.Length <= MaxLength && name.All(IsPrintable) && !name.Contains(BotMark, StringComparison.OrdinalIgnoreCase);

    /// <summary>The ASCII, Latin and Cyrillic characters of the game's font, less the brackets of its text tags.</summary>
    private static bool IsPrintable(char character) =>
        character is (>= ' ' and <= '~' and not ('<' or '>')) or (>= '\u00C0' and <= '\u017F') or (>= '\u0400' and <= '\u0481') or (>= '\u048A' and <= '\u0513');
}
