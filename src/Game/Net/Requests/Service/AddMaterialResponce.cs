/*
 * Picks one of three server actions from the sid and fetches the player's state after success.
 */
using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>A service action: grants an item or rating points.</summary>
public sealed class AddMaterialResponce(int sidToAdd, int amountToAdd) : CallbackResponse(_ => User.GetUserState())
{
    /// <summary>
    /// The sid is read as a MaterialType; one that is neither rating goes to "addMaterial".
    /// </summary>
    private string Action => (MaterialType)sidToAdd switch
    {
        MaterialType.GlobalRating => "addUserGlobalRating",
        MaterialType.SeasonRating => "addUserCurrentRating",
        _ => "addMaterial",
    };

    public override RequestMap Request() => Signed("service", Action).With("sid", sidToAdd).With("count", amountToAdd);
}
