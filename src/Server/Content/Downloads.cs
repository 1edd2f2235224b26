/*
 * Serves downloads by exact path, by bundle prefix or by locale pattern. Serve checks the method
 * and writes the response, while Find maps the path to bytes and a content type; null bytes become
 * a 404. Game data comes from the edition that GameContent holds for the current season, so it
 * matches the rules in that edition.
 */
using System.Text.RegularExpressions;
using GaleFront.Platform.Bundles;
using Microsoft.AspNetCore.Http;

namespace GaleFront.Server.Content;

/// <summary>Answers GET and HEAD for what a client downloads: the texts, game.json and the bundles.</summary>
internal sealed partial class Downloads(GameContent content, TimeProvider time)
{
    private const string GameDataPath = "/app/data/json/game.json";

    private readonly BundlePacker bundles = new(content.Folder, typeof(Downloads).Assembly.GetName().Version!.ToString(fieldCount: 3));

    /// <summary>
    /// Two lowercase letters leave no room for a folder separator in the captured name, and \z,
    /// unlike $, refuses a trailing line break.
    /// </summary>
    [GeneratedRegex(@"^/resources/locales/([a-z]{2}\.csv)\z")]
    private static partial Regex LocalePath { get; }

    public async Task Serve(HttpContext http)
    {
        var isHead = HttpMethods.IsHead(http.Request.Method);
        if (!isHead && !HttpMethods.IsGet(http.Request.Method))
        {
            http.Response.StatusCode = StatusCodes.Status405MethodNotAllowed;
            return;
        }

        var (bytes, contentType) = Find(http.Request.Path.Value ?? "");
        if (bytes is null)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        http.Response.ContentType = contentType;
        // A HEAD request gets the length and type that GET would send, without the body.
        http.Response.ContentLength = bytes.Length;
        if (!isHead)
        {
            await http.Response.Body.WriteAsync(bytes);
        }
    }

    private (byte[]? Bytes, string? ContentType) Find(string path)
    {
        if (path == GameDataPath)
        {
            return (content.EditionAt(time.GetUtcNow()).GameData, "application/json; charset=utf-8");
        }

        if (path.StartsWith(BundlePacker.RoutePrefix, StringComparison.Ordinal))
        {
            return (bundles.Find(path[BundlePacker.RoutePrefix.Length..]), "application/octet-stream");
        }

        if (LocalePath.Match(path) is { Success: true } locale)
        {
            var file = Path.Combine(content.Folder, "locales", locale.Groups[1].Value);
            // A well-formed name without a file gives null bytes, which Serve answers with 404
            // despite the content type.
            return (File.Exists(file) ? File.ReadAllBytes(file) : null, "text/csv; charset=utf-8");
        }

        return default;
    }
}
