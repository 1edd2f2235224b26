namespace GaleFront.Server.Wire;

/// <summary>Changes the sender's account and gives the reply's "data". The stock changes, the missions and the timers are added to it afterwards.</summary>
internal delegate JsonObject ActionHandler(Account account, Request request);

/// <summary>A request that the server answers, by its "ctr" and "act".</summary>
internal sealed class Route
{
    /// <summary>An action of a signed-in player. It runs as one transaction, and a refusal undoes all of it.</summary>
    public Route(string controller, string action, ActionHandler handler)
        : this((controller, action), (accounts, request) => RunSignedIn(accounts, request, handler))
    {
    }

    private Route((string Controller, string Action) name, Func<AccountStore, Request, JsonObject> answer)
    {
        Name = name;
        Answer = answer;
    }

    public (string Controller, string Action) Name { get; }

    public Func<AccountStore, Request, JsonObject> Answer { get; }

    /// <summary>An action that comes with no token. Its handler must find the sender by a secret in the request.</summary>
    public static Route WithoutToken(string controller, string action, Func<AccountStore, Request, JsonObject> answer) => new((controller, action), answer);

    private static JsonObject RunSignedIn(AccountStore accounts, Request request, ActionHandler handler) =>
        accounts.EditSignedIn(new Session(request.Text("uID"), request.Text("CRC")), account =>
        {
            var data = handler(account, request);
            AddItems(data, "stake", account.Taken);
            AddItems(data, "sbonus", account.Given);
            if (account.HasDeeds)
            {
                data["missions"] = MissionJson.DescribeLists(account, []);
            }

            return data;
        });

    private static void AddItems(JsonObject data, string name, IReadOnlyDictionary<int, int> items)
    {
        if (items.Count > 0)
        {
            data[name] = items.ToJson();
        }
    }
}
