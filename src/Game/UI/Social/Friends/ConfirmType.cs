namespace GaleFront.Game.UI.Social.Friends;

/// <summary>The answer to a friend request.</summary>
public enum ConfirmType
{
    No,
    Yes,
}
