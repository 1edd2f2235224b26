namespace GaleFront.Game.Core.Sprites;

/// <summary>The kind of an inbox message.</summary>
public enum FilterType
{
    FriendInvite,
    ClanMessage,
    LevelUpMessage,
}
