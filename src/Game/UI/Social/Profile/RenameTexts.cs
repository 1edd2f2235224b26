/*
 * Holds the keys of the rename window; Placeholder is formatted with the least and the greatest
 * name length, TooLong with the greatest alone and TooShort with the least.
 */
namespace GaleFront.Game.UI.Social.Profile;

/// <summary>The keys of the texts of the rename window.</summary>
internal static class RenameTexts
{
    public const string Title = "velmar:rename:title";
    public const string Welcome = "velmar:rename:welcome";
    public const string Confirm = "velmar:rename:confirm";
    public const string FirstIsFree = "velmar:rename:free";
    public const string Placeholder = "flash:1597827201485";
    public const string TooLong = "flash:1591613815690";
    public const string TooShort = "flash:1591793699345";
    public const string Refused = "flash:1579536558470";
}
