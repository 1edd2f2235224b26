/*
 * Turns a route and named parameters into the form body the game server expects, posts it, and
 * splits the JSON reply into an error code and data. SignIn fills PlayerId and Token, which the
 * routed requests then carry, so call it first or set both by hand. Try returns a refusal as a
 * code, while Do throws on it.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace GaleFront.Harness;

/// <summary>A bare client of the game server: the request format and nothing of the game.</summary>
public sealed class WireClient(HttpClient http, string url, string checkSalt)
{
    // Any time will do: the server must not trust it.
    private const string Pid = "1000000000";

    public string Url { get; set; } = url;

    public string PlayerId { get; set; } = "";

    public string Token { get; set; } = "";

    public async Task<WireClient> SignIn(string deviceId)
    {
        // Uses the private Form, since there is no player or token to send yet.
        var data = (await Post(Form([("ctr", "user"), ("act", "auth"), ("deviceID", deviceId), ("androidID", null)]))).Accepted();
        (PlayerId, Token) = ((string)data["uID"]!, (string)data["CRC"]!);
        return this;
    }

    /// <summary>Sends "controller/action" as the signed-in player, and gives the reply's data. A refusal throws.</summary>
    public async Task<JsonObject> Do(string route, params (string Name, object? Value)[] parameters) => (await Try(route, parameters)).Accepted();

    public Task<WireReply> Try(string route, params (string Name, object? Value)[] parameters) => Post(Form(route, parameters));

    /// <summary>
    /// "Battle/BattleEnd" becomes ctr=Battle and act=BattleEnd; a route without a slash throws. A
    /// parameter that repeats one of the four leading names replaces its value.
    /// </summary>
    public string Form(string route, params (string Name, object? Value)[] parameters) =>
        Form([("ctr", route.Split('/')[0]), ("act", route.Split('/')[1]), ("uID", PlayerId), ("CRC", Token), .. parameters]);

    public async Task<WireReply> Post(string body)
    {
        using var response = await http.PostAsync(Url, new StringContent(body, Encoding.UTF8, "application/x-www-form-urlencoded"));
        var reply = JsonNode.Parse(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
        // The code is read as a JSON string, such as "0", and the data has to be an object;
        // another shape throws here, as an HTTP error status does one line earlier.
        return new WireReply(int.Parse((string)reply["error"]!, CultureInfo.InvariantCulture), reply["data"]!.AsObject());
    }

    /// <summary>Registers a battle against the bot and reports its end.</summary>
    public async Task<JsonObject> Fight(bool win) => (await EndBattle(await StartBattle(), win)).Accepted();

    public async Task<string> StartBattle(string battleId = "") =>
        (string)(await Do("Battle/BattleStart", ("BattleMode", "PvP"), ("battleID", battleId)))["battleID"]!;

    /// <summary>
    /// Gives the reply unchecked, so that a test can look at the code of a refused ending.
    /// </summary>
    public Task<WireReply> EndBattle(string battleId, bool win) =>
        Try("Battle/BattleEnd", ("BattleType", "Rating"), ("battleID", battleId), ("Result", win ? "WIN" : "LOOSE"), ("duration", 90));

    private string Form(IEnumerable<(string Name, object? Value)> parameters)
    {
        var data = new JsonObject();
        foreach (var (name, value) in parameters)
        {
            // Numbers travel as culture-independent text, 90 as "90"; null stays a JSON null and
            // adds nothing to the check below.
            data[name] = value is null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);
        }

        // Hashes the salt, then the values without their names in the order they were added, then
        // Pid. Reordering parameters therefore changes the check.
        var check = MD5.HashData(Encoding.UTF8.GetBytes(checkSalt + string.Concat(data.Select(entry => (string?)entry.Value)) + Pid));
        // The JSON is escaped because an ampersand or plus sign in a value would otherwise break
        // up the form.
        return $"data={Uri.EscapeDataString(data.ToJsonString())}&crc={Convert.ToHexStringLower(check)}&pid={Pid}&index=1";
    }
}

/// <summary>A reply's "error" and "data".</summary>
public sealed record WireReply(int Error, JsonObject Data)
{
    public JsonObject Accepted() => Error == 0 ? Data : throw new InvalidOperationException($"The server refused the request with code {Error}.");
}
