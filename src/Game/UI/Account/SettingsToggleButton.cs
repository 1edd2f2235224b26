/*
 * Button with a title that flips between two captions and two faces. Build makes the layout, and
 * Init then supplies the texts and the starting state without calling onClick. Each tap goes
 * through Toggle, which flips the state, redraws and reports the new value.
 */
namespace GaleFront.Game.UI.Account;

/// <summary>A titled button that is on or off, and says which.</summary>
public sealed class SettingsToggleButton : Component
{
    private Label toggleButtonText = null!;
    private Label titleText = null!;
    private Node onImage = null!;
    private Node offImage = null!;
    private string onText = "";
    private string offText = "";
    private bool state;

    public Action<bool>? onClick { get; set; }

    public static SettingsToggleButton Build()
    {
        var toggle = new SettingsToggleButton();
        // Both faces fill the same box and ReloadButton activates one of them; the caption comes
        // last so that it lies above either.
        var face = Kit.Box(
            Kit.Image("ui_button_good").Fill().Into(out toggle.onImage),
            Kit.Image("ui_button_locked").Fill().Into(out toggle.offImage),
            Kit.Heading("", Theme.LeadSize).Fill(new Insets(16, 0, 16, 9)).Into(out toggle.toggleButtonText));
        return Kit.Column(Kit.Label().Into(out toggle.titleText), Kit.Tappable(face.Size(280, Theme.ButtonHeight), toggle.Toggle)).Gap(8).As(toggle);
    }

    public void Init(string onText, string offText, string titleText, bool startingState)
    {
        this.onText = onText;
        this.offText = offText;
        this.titleText.Text = titleText;
        state = startingState;
        ReloadButton();
    }

    public void ReloadButton()
    {
        onImage.SetActive(state);
        offImage.SetActive(!state);
        toggleButtonText.Text = state ? onText : offText;
    }

    public void Toggle()
    {
        state = !state;
        ReloadButton();
        // Called after the redraw, so the listener finds the button already showing the value it
        // receives.
        onClick?.Invoke(state);
    }
}
