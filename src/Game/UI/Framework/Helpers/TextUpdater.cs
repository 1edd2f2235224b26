namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Turns each "/n" in its node's label into a line break, a frame after the label is shown and has its text.</summary>
public sealed class TextUpdater : Component
{
    protected override void WhenEnabled()
    {
        var text = Require<Label>();
        After(Wait.Frame, () => text.Text = text.Text.Replace("/n", "\n"));
    }
}
