namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>The keys of the texts that several chest screens show.</summary>
internal static class ChestTexts
{
    public const string Opened = "velmar:180";
    public const string SpeedUp = "velmar:195";
    public const string Free = "velmar:chestFree";
}
