namespace GaleFront.Server.Friends;

/// <summary>A player's friends, who all list them in turn, and the players who have asked to become one.</summary>
public sealed class FriendRecord
{
    public const int MostFriends = 100;
    public const int MostRequests = 50;

    public List<string> Ids { get; set; } = [];

    /// <summary>The oldest comes first.</summary>
    public List<string> Requests { get; set; } = [];
}
