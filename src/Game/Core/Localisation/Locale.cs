using System.Globalization;
using System.Text.RegularExpressions;

namespace GaleFront.Game.Core.Localisation;

/// <summary>Fills a text's "%s" and "%d" placeholders and picks the form of its plural group, "[one|few|many]".</summary>
public static partial class Locale
{
    private const string TextSlot = "%s";
    private const string NumberSlot = "%d";

    /// <param name="parameters">Null strips the placeholders; an empty list leaves them in.</param>
    public static string __e(string? textKey, string[]? parameters = null)
    {
        if (parameters != null)
        {
            return Expand(Lang.GetText(textKey), new Queue<string>(parameters));
        }

        if (!Lang.localeDictionaryInitialized)
        {
            Log.Error($"ERROR. Locale dictionary is null!!! TermID: {textKey}");
            return textKey ?? "";
        }

        return Lang.GetText(textKey).Replace(TextSlot, "").Replace(NumberSlot, "").Trim(' ');
    }

    private static string Expand(string template, Queue<string> parameters)
    {
        var text = "";
        foreach (var chunk in PluralGroup().Split(template))
        {
            text += chunk.StartsWith('[') ? ChooseForm(chunk, parameters) : FillSlots(chunk, parameters);
        }

        return parameters.Aggregate(text, (rest, parameter) => ReplaceFirst(ReplaceFirst(rest, NumberSlot, parameter), TextSlot, parameter));
    }

    // A parameter of the wrong kind for the chunk is used up without being inserted.
    private static string FillSlots(string chunk, Queue<string> parameters)
    {
        while ((chunk.Contains(TextSlot) || chunk.Contains(NumberSlot)) && parameters.TryDequeue(out var parameter))
        {
            var slot = IsNumber(parameter, out _) ? NumberSlot : TextSlot;
            chunk = chunk.Contains(slot) ? ReplaceFirst(chunk, slot, parameter) : chunk;
        }

        return chunk;
    }

    private static string ChooseForm(string group, Queue<string> parameters)
    {
        if (!parameters.TryDequeue(out var parameter) || !IsNumber(parameter, out var number) || group.Length < 2)
        {
            return group;
        }

        // One rule serves every language; each file orders its forms to suit it.
        var form = (number, number % 10) switch
        {
            ( >= 11 and <= 19, _) => 2,
            (_, 1) => 0,
            (_, >= 2 and <= 4) => 1,
            _ => 2,
        };
        var forms = group[1..^1].Split('|');
        return form < forms.Length ? ReplaceFirst(forms[form], NumberSlot, parameter) : group;
    }

    private static bool IsNumber(string parameter, out int number) =>
        int.TryParse(parameter, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    private static string ReplaceFirst(string text, string slot, string value) =>
        text.IndexOf(slot, StringComparison.OrdinalIgnoreCase) is >= 0 and var at ? text[..at] + value + text[(at + slot.Length)..] : text;

    [GeneratedRegex(@"(\[.*\])")]
    private static partial Regex PluralGroup();
}
