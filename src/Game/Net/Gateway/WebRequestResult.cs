using GaleFront.Platform.Web;

namespace GaleFront.Game.Net.Gateway;

/// <summary>How one request to the game server ended.</summary>
public sealed class WebRequestResult(int id, HttpOperation exchange)
{
    private const string Failed = "ERROR";

    public int id { get; } = id;

    public bool finish => exchange.IsDone;

    /// <summary>The reply's text, or "ERROR" when none came; null until the exchange has finished.</summary>
    public string? resultString => !finish ? null : exchange.Succeeded ? exchange.Text : Failed;

    public string? Failure => finish ? exchange.Error : null;
}
