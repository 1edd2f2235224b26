namespace GaleFront.Server.Friends;

/// <summary>Friends and the requests to become one.</summary>
internal sealed class FriendFeature : Feature;
