using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.SignIn;

namespace GaleFront.Game.Core.Persistence;

/// <summary>The social network login. The token is a credential, so this record goes to the protected storage.</summary>
public sealed class LocalFBData : LocalDataBase
{
    public string? TokenString;
    public string? UserId;

    /// <summary>The account that the login opens. Each server has its own.</summary>
    public string? PlayerId;

    public void SaveFBData(SignType type, SignIDData data) => (TokenString, UserId, PlayerId) = (data.socialToken, data.socialID, ServerBridge.UID);

    public void ClearFBData(SignType type) => TokenString = UserId = PlayerId = null;

    public override void AddListener()
    {
        SocialManager.Instance?.FBManager.OnLogIn += SaveFBData;
        SocialManager.Instance?.FBManager.OnLogOut += ClearFBData;
    }

    public override void RemoveListener()
    {
        SocialManager.Instance?.FBManager.OnLogIn -= SaveFBData;
        SocialManager.Instance?.FBManager.OnLogOut -= ClearFBData;
    }
}
