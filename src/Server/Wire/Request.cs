using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.WebUtilities;

namespace GaleFront.Server.Wire;

/// <summary>The parameters of one request whose check value is right. Reading a missing or ill-formed one refuses the request.</summary>
internal sealed class Request
{
    private static readonly JsonSerializerOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly OrderedDictionary<string, string?> parameters;

    private Request(OrderedDictionary<string, string?> parameters) => this.parameters = parameters;

    /// <summary>Reads the form body "data=…&amp;crc=…&amp;pid=…". The "pid" is the sender's wall clock: it only salts the check value.</summary>
    public static Request Parse(string body, string checkSalt)
    {
        var form = QueryHelpers.ParseQuery(body);
        var parameters = ParseJson<OrderedDictionary<string, string?>>(Field("data"), ReplyCode.MalformedRequest);

        var digest = MD5.HashData(Encoding.UTF8.GetBytes(checkSalt + string.Concat(parameters.Values) + Field("pid")));
        var expected = Encoding.UTF8.GetBytes(Convert.ToHexStringLower(digest));
        RefusedException.Unless(CryptographicOperations.FixedTimeEquals(expected, Encoding.UTF8.GetBytes(Field("crc"))), ReplyCode.WrongCheckValue);
        return new Request(parameters);

        string Field(string name) => form.GetValueOrDefault(name) is [{ } value] ? value : throw new RefusedException(ReplyCode.MalformedRequest);
    }

    public string Text(string name) => Optional(name) ?? throw new RefusedException(ReplyCode.MissingParameter);

    public string? Optional(string name) => parameters.GetValueOrDefault(name);

    /// <summary>A whole number from 0 to <paramref name="max"/>.</summary>
    public int Number(string name, int max = int.MaxValue) =>
        int.TryParse(Text(name), NumberStyles.None, CultureInfo.InvariantCulture, out var value) && value <= max
            ? value
            : throw new RefusedException(ReplyCode.WrongParameter);

    /// <summary>A parameter whose text is JSON.</summary>
    public T Json<T>(string name) => ParseJson<T>(Text(name), ReplyCode.WrongParameter);

    private static T ParseJson<T>(string text, ReplyCode refusal)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Strict) ?? throw new RefusedException(refusal);
        }
        catch (JsonException)
        {
            throw new RefusedException(refusal);
        }
    }
}
