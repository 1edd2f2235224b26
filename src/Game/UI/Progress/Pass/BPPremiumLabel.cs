/*
 * Builds a heading over a divider and, through SetBPActive, switches both between the look of an
 * owned and an unowned pass.
 */
namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Names the elite track, in gold once its ticket is owned.</summary>
public sealed class BPPremiumLabel : Component
{
    private Image dividerImg = null!;
    private Label activeText = null!;

    public static BPPremiumLabel Build()
    {
        var label = new BPPremiumLabel();
        return Kit.Column(
            Kit.Heading("", Theme.BodySize).GrowWidth().Into(out label.activeText),
            Kit.Image("pass_divider").Into(out label.dividerImg))
            .Gap(4).GrowWidth().As(label);
    }

    /// <summary>
    /// Build leaves the heading empty, so the label says nothing until the first call. Later calls
    /// may go either way.
    /// </summary>
    public void SetBPActive(bool active)
    {
        activeText.Saying(active ? PassTexts.EliteActive : PassTexts.EliteInactive);
        activeText.Gradient = active ? Theme.Brass : Theme.Steel;
        dividerImg.Color = active ? Theme.Gold : Theme.QuietText;
    }
}
