/*
 * Checks that a failed request completes with an error text.
 */
using GaleFront.Platform.Web;

namespace GaleFront.Platform.Tests.Web;

public sealed class HttpTests
{
    /// <summary>
    /// The loopback address passes the address check despite plain http, so its error names the
    /// host and port instead.
    /// </summary>
    [Theory]
    [InlineData("http://game.example/x", "neither an https address")]
    [InlineData("file:///etc/hostname", "neither an https address")]
    [InlineData("not an address", "neither an https address")]
    [InlineData("http://127.0.0.1:1/", "127.0.0.1:1")]
    public async Task A_request_that_cannot_be_made_ends_with_an_error_instead_of_throwing(string url, string error)
    {
        using var request = Http.Get(url);
        await request.Completion;

        // Status stays 0 because no response arrived.
        Assert.Equal((true, false, 0), (request.IsDone, request.Succeeded, request.Status));
        Assert.Contains(error, request.Error);
    }
}
