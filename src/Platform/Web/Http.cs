namespace GaleFront.Platform.Web;

/// <summary>Starts HTTP requests that routines wait for. Plain http is accepted for this machine only.</summary>
public static class Http
{
    public static HttpOperation Get(string url) => new(HttpMethod.Get, url);

    public static HttpOperation Head(string url) => new(HttpMethod.Head, url);

    public static HttpOperation PostForm(string url, IEnumerable<KeyValuePair<string, string>> fields) =>
        new(HttpMethod.Post, url, new FormUrlEncodedContent(fields));

    public static bool IsAllowed(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);
}
