namespace GaleFront.Platform.Rooms;

/// <summary>
/// How a line to the room service opens. Its first message is one of the three requests, whose fields begin with the user id and
/// the token. The answer is <see cref="Granted"/> or <see cref="Refused"/>, and only a granted join keeps the line open.
/// </summary>
public static class RoomWire
{
    public const string Path = "/rooms";

    public const string SignIn = "signIn";

    /// <summary>Then the room type. The answer has three fields for each room: id, users, data.</summary>
    public const string List = "list";

    /// <summary>Then the room type, the room's id or "", and the room's data.</summary>
    public const string Join = "join";

    public const string Granted = "granted";

    /// <summary>Its one field says why.</summary>
    public const string Refused = "refused";
}
