/*
 * Checks the files served over plain HTTP: a HEAD request must announce the length that a GET
 * really delivers, and paths outside the known files must give 404.
 */
using System.Net;

namespace GaleFront.Server.Tests.Content;

public sealed class DownloadTests : ServerTest
{
    [Fact]
    public async Task Head_gives_the_length_of_each_download()
    {
        string[] paths = ["/resources/locales/ru.csv", "/app/data/json/game.json", "/resources/AssetBundles/Android/Release/maps/league1maps"];
        foreach (var path in paths)
        {
            var bytes = await Http.GetByteArrayAsync(Server.Url + path);
            using var head = await Http.SendAsync(new HttpRequestMessage(HttpMethod.Head, Server.Url + path));
            Assert.Equal(bytes.Length, head.Content.Headers.ContentLength);
        }
    }

    [Fact]
    public async Task Nothing_else_is_served()
    {
        // The encoded slashes keep the client from folding the ".." away before sending, so the
        // server itself has to refuse the climb to another folder.
        string[] paths =
        [
            "/",
            "/resources/locales/xx.csv",
            "/resources/locales/..%2Fdata%2Fserver.json",
            "/resources/AssetBundles/Android/Release/..%2F..%2Fdata%2Fserver.json",
        ];
        foreach (var path in paths)
        {
            Assert.Equal(HttpStatusCode.NotFound, (await Http.GetAsync(Server.Url + path)).StatusCode);
        }
    }
}
