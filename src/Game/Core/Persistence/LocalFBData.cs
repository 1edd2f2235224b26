using GaleFront.Game.Services.SignIn;

namespace GaleFront.Game.Core.Persistence;

/// <summary>The social network login. The token is a credential, so this record goes to the protected storage.</summary>
public sealed class LocalFBData : LocalDataBase
{
    public string? TokenString;
    public string? UserId;

    public void SaveFBData(SignType type, SignIDData data) => (TokenString, UserId) = (data.socialToken, data.socialID);

    public void ClearFBData(SignType type) => TokenString = UserId = null;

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
