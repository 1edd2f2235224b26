/*
 * Shows or hides a given node on each tap of its arrow button, and turns the arrow to match.
 */
namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>Folds the summary's list away, and out again.</summary>
public sealed class QuestsToggle : Component
{
    private Node togglePart = null!;
    private RectNode toggleImg = null!;
    /// <summary>
    /// Starts true because WhenCreated calls Toggle once: that flips it to false, so the part
    /// begins shown, with the arrow at 180 degrees.
    /// </summary>
    private bool questsHidden = true;

    public static QuestsToggle Build(Node part)
    {
        var toggle = new QuestsToggle { togglePart = part };
        var button = Kit.IconButton("icon_arrow_down", ButtonStyle.Secondary, toggle.Toggle, Theme.SmallButtonHeight);
        toggle.toggleImg = button.Icon.RectNode;
        return button.Named(nameof(QuestsToggle)).As(toggle);
    }

    public void Toggle()
    {
        questsHidden = !questsHidden;
        togglePart.SetActive(!questsHidden);
        toggleImg.LocalEulerAngles = new Vector3(0, 0, questsHidden ? 0 : 180);
    }

    protected override void WhenCreated() => Toggle();
}
