namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>Lets an owner forbid sideways scrolling, as while a card is dragged.</summary>
public sealed class ScrollFreeControl : Component
{
    public bool horizontalSwipingAllowed = true;
    public ScrollView? scrollRect;

    private ScrollView View => scrollRect ??= Require<ScrollView>();

    protected override void FirstFrame() => View.Horizontal = false;

    protected override void Update()
    {
        if (Input.PointerHeld)
        {
            View.Horizontal = horizontalSwipingAllowed;
        }
    }
}
