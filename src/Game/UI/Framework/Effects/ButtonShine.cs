namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>A shine that can be lent to any button, and goes home when it is switched off.</summary>
public sealed class ButtonShine : Component
{
    private Node? originalParent;

    protected override void WhenCreated() => originalParent = Node.Parent;

    protected override void WhenDisabled()
    {
        if (originalParent.IsAlive())
        {
            Node.SetParent(originalParent);
        }
    }
}
