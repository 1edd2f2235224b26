/*
 * Picks the server action from the mission type and fetches the player's state after success,
 * which brings in the change.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>A service action: gives the player a chosen mission.</summary>
public sealed class SetMissionResponce(int missionId, MissionType missionType) : CallbackResponse(_ => User.GetUserState())
{
    /// <summary>
    /// A type other than Mission or Contract goes to "setChallenge".
    /// </summary>
    private string Action => missionType switch
    {
        MissionType.Mission => "setDailyQuest",
        MissionType.Contract => "setDaylic",
        _ => "setChallenge",
    };

    public override RequestMap Request() => Signed("util", Action).With("id", missionId);
}
