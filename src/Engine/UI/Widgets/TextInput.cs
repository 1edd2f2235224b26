/*
 * Edits one string with the keyboard while the field has focus, which the static field gives to
 * one input at a time. Focus and Blur move it and switch Input.WantsText along with it. Each frame
 * Update reads the keys, blinks and places the caret, and slides the label to keep the caret in
 * view. Typing, deleting, caret moves and the Text setter all go through Change, which keeps text,
 * caret, label and placeholder in step.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>A field that takes the keyboard when pressed, until Enter or a press elsewhere.</summary>
public sealed class TextInput : UiComponent, IPointerDownHandler
{
    private const float BlinkPeriod = 1;

    private static TextInput? focused;

    private string text = "";
    private int caret;
    private float typedAt;

    public event Action? Selected;

    public event Action<string>? ValueChanged;

    public event Action<string>? EditEnded;

    /// <summary>Fills a clipped parent, inside which it slides to keep the caret in sight. If it wraps, Enter starts a new line.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>A child of the label.</summary>
    public Graphic Caret { get; set; } = null!;

    public Label? Placeholder { get; set; }

    public int CharacterLimit { get; set; } = int.MaxValue;

    public bool Interactable { get; set; } = true;

    public bool IsFocused => focused == this;

    public string Text
    {
        get => text;
        // Raises ValueChanged like typing does, and puts the caret at the end.
        set => Change(value, value.Length);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable)
        {
            return;
        }

        var point = Label.RectNode.ToLocal(pointer.Position);
        // Tries every gap, including the one after the last letter, and takes the nearest to the
        // press.
        caret = Enumerable.Range(0, text.Length + 1).MinBy(index => Vector2.DistanceSquared(Label.CaretPosition(index), point));
        Focus();
    }

    public void Focus()
    {
        typedAt = Clock.RealTime;
        if (IsFocused)
        {
            return;
        }

        // The other field has to blur first, because its Blur clears the two values set next.
        focused?.Blur();
        (focused, Input.WantsText) = (this, true);
        Selected?.Invoke();
    }

    public void Blur()
    {
        if (!IsFocused)
        {
            return;
        }

        (focused, Input.WantsText) = (null, false);
        // Focus is already gone here, so a handler may focus another field, and a Blur from within
        // it does nothing.
        EditEnded?.Invoke(text);
    }

    protected override void Update()
    {
        if (IsFocused)
        {
            ReadKeys();
        }

        // Shown for the first half of each period since the last edit or move: after typing at
        // 10.0 it is visible at 10.3, hidden at 10.7 and back at 11.2.
        Caret.Enabled = IsFocused && (Clock.RealTime - typedAt) % BlinkPeriod < BlinkPeriod / 2;
        // Asked again because ReadKeys may have blurred the field.
        if (!IsFocused)
        {
            Label.RectNode.AnchoredPosition = Vector2.Zero;
            return;
        }

        var (place, box, size) = (Label.CaretPosition(caret), Label.RectNode.Rect, Caret.RectNode.Size);
        Caret.Node.LocalPosition = new Vector3(place, 0);
        // Slides only as far as needed: with the right edge at 200, a caret 2 wide at 250 moves
        // the label by -52. A caret above the lower edge needs no lift.
        Label.RectNode.AnchoredPosition = new Vector2(MathF.Min(box.XMax - size.X - place.X, 0), MathF.Max(box.Y + size.Y / 2 - place.Y, 0));
    }

    protected override void WhenDisabled() => Blur();

    private void ReadKeys()
    {
        // There is no selection, so a copy takes the whole text.
        if (Input.KeyPressed(Key.Copy) && text.Length > 0)
        {
            Clipboard.Text = text;
        }

        // A paste takes the place of what was typed in the same frame.
        var typed = Printable(Input.KeyPressed(Key.Paste) ? Clipboard.Text : Input.TypedText);
        if (Input.KeyPressed(Key.Enter) && Label.Wrap)
        {
            typed += '\n';
        }

        // Cut to the room left: a limit of 10 with 8 present lets 2 characters in.
        typed = typed[..Math.Clamp(CharacterLimit - text.Length, 0, typed.Length)];

        if (typed.Length > 0)
        {
            Change(text.Insert(caret, typed), caret + typed.Length);
        }

        if (Input.KeyPressed(Key.Backspace) && caret > 0)
        {
            Change(text.Remove(caret - 1, 1), caret - 1);
        }

        if (Input.KeyPressed(Key.Delete) && caret < text.Length)
        {
            Change(text.Remove(caret, 1), caret);
        }

        if (Input.KeyPressed(Key.Left) || Input.KeyPressed(Key.Right))
        {
            // The text is unchanged, so only the caret moves and its blink restarts; Change keeps
            // it within the ends.
            Change(text, caret + (Input.KeyPressed(Key.Left) ? -1 : 1));
        }

        if (Input.KeyPressed(Key.Home) || Input.KeyPressed(Key.End))
        {
            Change(text, Input.KeyPressed(Key.Home) ? 0 : text.Length);
        }

        // A press over no element at all also counts as elsewhere.
        if ((Input.KeyPressed(Key.Enter) && !Label.Wrap) || (Input.PointerPressed && UiPointer.Hovered?.IsUnder(Node) != true))
        {
            Blur();
        }
    }

    /// <summary>
    /// Surrogates are dropped because the caret counts single chars and could otherwise split a
    /// pair. Line breaks pass only in a wrapping label.
    /// </summary>
    private string Printable(string given) =>
        given.Length > 0 ? string.Concat(given.Where(c => (!char.IsControl(c) || (c == '\n' && Label.Wrap)) && !char.IsSurrogate(c))) : "";

    private void Change(string newText, int newCaret)
    {
        var before = text;
        // Cutting and removing carriage returns can shorten the text, hence the caret is clamped
        // to the result.
        text = newText[..Math.Min(newText.Length, CharacterLimit)].Replace("\r", "");
        (caret, typedAt) = (Math.Clamp(newCaret, 0, text.Length), Clock.RealTime);
        Label.Text = text;
        Placeholder?.Enabled = text.Length == 0;
        if (text != before)
        {
            ValueChanged?.Invoke(text);
        }
    }
}
