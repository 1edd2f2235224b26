/*
 * Keeps a starting number and a pending one for a row, and turns typed text into the pending one.
 * Show sets both alike; selecting the field empties it, and ending the edit parses the text, asks
 * the subclass through IsChange whether it differs, and redraws. The owner reads newValue, which
 * equals startingValue as long as nothing counts as changed.
 */
using System.Globalization;

namespace GaleFront.Game.DevTools.Range;

/// <summary>A row of the card editor: one number, and what it is about to become.</summary>
public abstract class PolygonNumberItem<T> : Component where T : struct, INumber<T>
{
    private TextInput inputField = null!;
    private Image statIcon = null!;
    private Label statName = null!;
    private string shown = "";

    public T startingValue { get; private set; }

    public T newValue { get; private set; }

    public void EditFinished() => EditFinished(inputField.Text);

    /// <summary>Text that is no finite number changes nothing.</summary>
    public void EditFinished(string resultText)
    {
        // The finite check is needed because float parsing accepts NaN and infinity. When the text
        // is refused, an earlier pending value survives and ShowValue puts it back in the field.
        if (T.TryParse(resultText, NumberStyles.Float, CultureInfo.InvariantCulture, out var typed) && T.IsFinite(typed))
        {
            newValue = IsChange(typed) ? typed : startingValue;
        }

        ShowValue();
    }

    protected static TRow Build<TRow>() where TRow : PolygonNumberItem<T>, new() => Kit.Widget<TRow>(row =>
    [
        Kit.Row(
            Kit.Icon((Sprite?)null, 48).Into(out row.statIcon),
            Kit.Label("", Theme.CaptionSize).Aligned(Anchor.Left).GrowWidth().Into(out row.statName),
            Kit.Input(characterLimit: 40).Size(264, Theme.SmallButtonHeight).Into(out row.inputField)).Gap(12).Fill(new Insets(Theme.Gap, 0, 0, 0)),
    ]).Set(row =>
    {
        // The handlers are attached after the content is built, because inputField is null until
        // then.
        row.inputField.Selected += row.StartEdit;
        row.inputField.EditEnded += row.EditFinished;
    });

    protected abstract bool IsChange(T typed);

    protected void Show(Sprite icon, string name, T value)
    {
        statIcon.Sprite = icon;
        statName.Text = name;
        startingValue = newValue = value;
        ShowValue();
    }

    /// <summary>Typing replaces the value, which stays in sight until then.</summary>
    private void StartEdit()
    {
        inputField.Placeholder!.Text = shown;
        inputField.Text = "";
    }

    private void ShowValue()
    {
        var isChanged = newValue != startingValue;
        // With 5 and 7 the field reads "5 -> 7"; with 5 and 5 it reads "5".
        inputField.Text = shown = string.Format(CultureInfo.InvariantCulture, isChanged ? "{0} -> {1}" : "{0}", startingValue, newValue);
        inputField.Label.Color = isChanged ? Theme.Gold : Theme.Text;
    }
}
