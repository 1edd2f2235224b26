/*
 * Flips its state on a click and shows the matching mark; a change through IsOn raises
 * ValueChanged, while SetWithoutNotice only updates the state and marks.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>A button that is on or off, and shows one of two nodes for it.</summary>
public sealed class Toggle : Button
{
    private bool isOn;

    public event Action<bool>? ValueChanged;

    public Node? OnMark { get; set; }

    public Node? OffMark { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value == isOn)
            {
                return;
            }

            SetWithoutNotice(value);
            ValueChanged?.Invoke(value);
        }
    }

    public void SetWithoutNotice(bool on)
    {
        isOn = on;
        OnMark?.SetActive(on);
        OffMark?.SetActive(!on);
    }

    protected override void WhenEnabled() => SetWithoutNotice(isOn);

    protected override void Clicked()
    {
        // Done before the base handles the click, which therefore finds the new state in place.
        IsOn = !IsOn;
        base.Clicked();
    }
}
