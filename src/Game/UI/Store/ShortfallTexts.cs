namespace GaleFront.Game.UI.Store;

/// <summary>The keys of the texts of the dialog for missing orens.</summary>
internal static class ShortfallTexts
{
    public const string Title = "velmar:missing_orens_title";
    public const string Text = "velmar:missing_orens_text";
    public const string Buy = "velmar:missing_orens_buy";
}
