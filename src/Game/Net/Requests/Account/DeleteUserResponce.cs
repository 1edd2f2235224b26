/*
 * Sends a signed request without further fields; the caller's callback gets no reply data.
 */
using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Deletes the account.</summary>
public sealed class DeleteUserResponce(Action? onUserDeleted) : CallbackResponse(_ => onUserDeleted?.Invoke())
{
    public override RequestMap Request() => Signed("user", "deleteUser");
}
