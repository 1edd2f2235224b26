namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>Keeps the cards of the hand in their slots, and slides them left to close a gap.</summary>
public sealed class CardRow(float pitch) : UiComponent
{
    private const float SlideRate = 14f;

    /// <summary>The middle of a slot, measured from the middle of the row.</summary>
    public Vector2 SlotAt(int index) => new((index - (BaseHand.MAXCARDINHAND - 1) / 2f) * pitch, 0f);

    public void Add(RectNode card)
    {
        card.AnchoredPosition = SlotAt(Node.Children.Count(child => child.ActiveSelf));
        Node.AddChild(card);
    }

    protected override void LateUpdate()
    {
        for (int i = 0, slot = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i] is RectNode { ActiveSelf: true } card && SlotAt(slot++) is var place && card.AnchoredPosition != place)
            {
                var isThere = Vector2.DistanceSquared(card.AnchoredPosition, place) < 0.25f;
                card.AnchoredPosition = isThere ? place : Maths.Lerp(card.AnchoredPosition, place, SlideRate * Clock.RealDeltaTime);
            }
        }
    }
}
