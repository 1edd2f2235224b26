using GaleFront.Platform.Billing;

namespace GaleFront.Server.Store;

/// <summary>The billing service's receipts. Only the sandbox's are known, which stand for no money and so need no proof.</summary>
internal static class Receipts
{
    public const string Table = "CREATE TABLE receipts (id TEXT PRIMARY KEY, player TEXT NOT NULL, time INTEGER NOT NULL) STRICT";

    private const int MaxLength = 128;

    /// <summary>Spends a receipt, or refuses the request when any account has spent it before.</summary>
    public static void Redeem(Account account, string? receipt)
    {
        RefusedException.Unless(
            receipt is { Length: <= MaxLength } && receipt.StartsWith(SandboxBilling.TransactionPrefix, StringComparison.Ordinal), ReplyCode.WrongParameter);
        var added = account.Transaction.Database.Execute("INSERT OR IGNORE INTO receipts (id, player, time) VALUES (?1, ?2, ?3)", receipt, account.Player.Id, account.Now);
        RefusedException.Unless(added > 0, ReplyCode.AlreadyTaken);
    }
}
