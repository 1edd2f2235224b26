namespace GaleFront.Server.Features;

/// <summary>The state reply, which every feature writes its own blocks into.</summary>
internal sealed class StateJson
{
    private StateJson() => Data = new JsonObject { ["user"] = User };

    /// <summary>The reply's "data".</summary>
    public JsonObject Data { get; }

    /// <summary>The "user" block of <see cref="Data"/>.</summary>
    public JsonObject User { get; } = [];

    public static JsonObject Of(Account account)
    {
        var state = new StateJson();
        foreach (var feature in Feature.All)
        {
            feature.Describe(account, state);
        }

        return state.Data;
    }

    /// <summary>The "user" block alone, for the replies that bring it whole. It is for the account's owner only.</summary>
    public static JsonNode UserOf(Account account) => Of(account)["user"]!.DeepClone();
}
