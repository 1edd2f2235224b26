namespace GaleFront.Server.Linking;

/// <summary>Signing in, and the transfer code by which a second device finds an account. Whoever shows a device id or a code owns what it opens.</summary>
internal static class LinkingActions
{
    private const int MaxDeviceIdLength = 256;
    private const int SocialIdLength = 64;

    /// <summary>The games service's ids come with no proof, and are not looked at.</summary>
    public static JsonObject Auth(AccountStore accounts, Request request)
    {
        var deviceId = DeviceIdOf(request);
        if (SocialIdOf(request) is not { } socialId)
        {
            return ToJson(accounts.SignIn(deviceId));
        }

        return accounts.Transact(transaction =>
        {
            var owner = new TransferCodes(transaction.Database).OwnerOf(socialId) ?? throw new RefusedException(ReplyCode.UnknownTransferCode);
            if (accounts.PlayerOfDevice(deviceId) is { } current && current != owner)
            {
                throw Conflict(ReplyCode.TwoAccounts, transaction, current, owner);
            }

            return ToJson(accounts.SignInAs(transaction, deviceId, owner));
        });
    }

    /// <summary>Gives the device to one of the two accounts that the request can prove. The code stays where it is, and so does the other account.</summary>
    public static JsonObject ChangeOwner(AccountStore accounts, Request request) => accounts.Transact(transaction =>
    {
        var (deviceId, chosen) = (DeviceIdOf(request), request.Text("uID"));
        var codeOwner = SocialIdOf(request) is { } socialId ? new TransferCodes(transaction.Database).OwnerOf(socialId) : null;
        RefusedException.Unless(chosen == codeOwner || chosen == accounts.PlayerOfDevice(deviceId), ReplyCode.UnknownId);
        return ToJson(accounts.SignInAs(transaction, deviceId, chosen));
    });

    public static JsonObject Link(Account account, Request request)
    {
        var (codes, playerId) = (new TransferCodes(account.Transaction.Database), account.Player.Id);
        var socialId = SocialIdOf(request) ?? throw new RefusedException(ReplyCode.MissingParameter);
        if (codes.OwnerOf(socialId) is { } owner)
        {
            return owner == playerId ? [] : throw Conflict(ReplyCode.CodeOfAnotherAccount, account.Transaction, playerId, owner);
        }

        RefusedException.Unless(!codes.HasOne(playerId), ReplyCode.HasAnotherCode);

        // A client that has left its own tutorial behind can't take up another account's.
        RefusedException.Unless(account.Player.Tutorial.IsFinished, ReplyCode.NotReady);
        codes.Bind(socialId, playerId);
        return [];
    }

    public static JsonObject Unlink(Account account, Request request)
    {
        new TransferCodes(account.Transaction.Database).Revoke(account.Player.Id);
        return [];
    }

    private static string DeviceIdOf(Request request)
    {
        var deviceId = request.Text("deviceID");
        RefusedException.Unless(!string.IsNullOrWhiteSpace(deviceId) && deviceId.Length <= MaxDeviceIdLength, ReplyCode.WrongParameter);
        return deviceId;
    }

    private static string? SocialIdOf(Request request)
    {
        var socialId = request.Optional("socialID");
        RefusedException.Unless(socialId is null or { Length: 0 or SocialIdLength }, ReplyCode.WrongParameter);
        return socialId is "" ? null : socialId;
    }

    private static JsonObject ToJson(Session session) => new() { ["uID"] = session.PlayerId, ["CRC"] = session.Token };

    private static RefusedException Conflict(ReplyCode code, Transaction transaction, string current, string other) => new(code)
    {
        Details = new() { ["currentUser"] = Summary(transaction.Find(current)!), ["otherUsers"] = Summary(transaction.Find(other)!) },
    };

    private static JsonObject Summary(Account account) => new()
    {
        ["ID"] = account.Player.Id,
        ["userName"] = account.Player.Name,
        ["clanName"] = "",
        ["level"] = account.Level,
        ["experience"] = account.Count(Sids.Experience),
        ["battlePass"] = account.Count(account.Rules.Pass.Ticket),
        ["gold"] = account.Count(Sids.Gold),
        ["oren"] = account.Count(Sids.Orens),
        ["rating"] = account.Rating,
    };
}
