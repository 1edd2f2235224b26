namespace GaleFront.Server.Players;

/// <summary>Proposing a name, and changing it.</summary>
internal static class NameActions
{
    public static string InventName(Account account) =>
        FormattableString.Invariant($"{account.Random.Pick(account.Rules.House.Start.Names)}{account.Random.Next(100, 1000)}");

    public static JsonObject Propose(Account account, Request request) => new() { ["aka"] = InventName(account) };

    /// <summary>Keeping the name costs nothing, and leaves the free change for later. In the tutorial an empty name asks for that.</summary>
    public static JsonObject Rename(Account account, Request request)
    {
        var (player, rules) = (account.Player, account.Rules.Names);
        var name = request.Text("aka").Trim(' ');
        var keeps = name == player.Name || (name == "" && !player.Tutorial.IsFinished);
        if (!keeps)
        {
            var price = player.Renames > 0 ? rules.Price : 0;
            RefusedException.Unless(rules.Allow(name), ReplyCode.NameNotAllowed);
            RefusedException.Unless(account.Count(rules.PriceSid) >= price, ReplyCode.NotEnoughItems);
            account.Pay(rules.PriceSid, price);
            player.Name = name;
            player.Renames++;
        }

        return new JsonObject { ["user"] = StateJson.UserOf(account) };
    }
}
