namespace GaleFront.Game.UI;

/// <summary>A count of things that wait for the player.</summary>
public sealed class Badge(Label number) : UiComponent
{
    private const int Most = 99;

    public Label Number => number;

    public int Count
    {
        get;
        set
        {
            field = value;
            number.Text = value > Most ? $"{Most}+" : $"{value}";
            SetActive(value > 0);
        }
    }
}
