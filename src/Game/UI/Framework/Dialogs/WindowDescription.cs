/*
 * Shows a title and a description that the caller supplies. ShowDescription packs both into the
 * parameters, and OpenWindow, called with them as the window opens, unpacks them into the labels.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>The name and the description of an item.</summary>
public sealed class WindowDescription : Window
{
    private const string TitleKey = "title";
    private const string DescriptionKey = "description";
    private const string Missing = "error";

    private Label titleText = null!;
    private Label descriptionText = null!;

    public static WindowDescription Build() => Kit.Dialog<WindowDescription>(DialogSize.Small, window =>
    [
        Kit.Header(Kit.Title().Into(out window.titleText), window.CloseWindow),
        Kit.Paragraph("", Theme.LeadSize).Into(out window.descriptionText),
    ]);

    /// <summary>
    /// Both strings go to the labels as they are, with no lookup here, so pass finished text and
    /// not a key.
    /// </summary>
    public static void ShowDescription(string title, string description) =>
        ManagerUtility.WindowManager.OpenWindow<WindowDescription>(new() { [TitleKey] = title, [DescriptionKey] = description });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // A missing entry shows the word "error" in place of an empty label.
        titleText.Text = contentParams.ReadText(TitleKey) ?? Missing;
        descriptionText.Text = contentParams.ReadText(DescriptionKey) ?? Missing;
    }
}
