using System.Globalization;

namespace GaleFront.Server.Content.Sources;

/// <summary>The "storage" section as it is being filled.</summary>
internal sealed class Catalogue
{
    public JsonObject Section { get; } = [];

    /// <summary>Adds a definition with the text keys of its sid, or of <paramref name="namedAs"/> when it shares another's texts.</summary>
    public void Add(int sid, string type, object item, int? namedAs = null)
    {
        var texts = $"storage:{namedAs ?? sid}";
        var definition = new { type, title = $"{texts}:title", description = $"{texts}:description" }.With(item);
        if (!Section.TryAdd(sid.ToString(CultureInfo.InvariantCulture), definition))
        {
            throw new InvalidDataException($"The sid {sid} is defined twice.");
        }
    }
}
