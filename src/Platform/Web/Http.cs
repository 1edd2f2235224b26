using System.Net.Http.Headers;

namespace GaleFront.Platform.Web;

/// <summary>Starts HTTP requests that routines wait for. Plain http is accepted for this machine only.</summary>
public static class Http
{
    /// <summary>The least time that a request takes, in seconds of frames stepped: a slow line that is the same in every run.</summary>
    public static float Latency { get; set; }

    public static HttpOperation Get(string url) => new(HttpMethod.Get, url);

    public static HttpOperation Head(string url) => new(HttpMethod.Head, url);

    public static HttpOperation PostForm(string url, IEnumerable<KeyValuePair<string, string>> fields) =>
        new(HttpMethod.Post, url, new StringContent(FormBody(fields), new MediaTypeHeaderValue("application/x-www-form-urlencoded")));

    /// <summary>The fields as the URL standard encodes a form, which differs from escaping them for an address in three characters.</summary>
    public static string FormBody(IEnumerable<KeyValuePair<string, string>> fields) =>
        string.Join('&', fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"))
            .Replace("%20", "+").Replace("%2A", "*").Replace("~", "%7E");

    public static bool IsAllowed(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);
}
