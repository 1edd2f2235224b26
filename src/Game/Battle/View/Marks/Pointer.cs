namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The aim mark of a card drag. Its colour tells what a drop would do.</summary>
public sealed class Pointer : Component
{
    private const float Radius = 0.85f;

    public required SpriteRenderer PointerAproximate { get; init; }

    /// <summary>The end marker of the way, turned to look back along its last step.</summary>
    public required Node lastPointHolder { get; init; }

    /// <summary>Where the line of the way ends: on the rim of the mark.</summary>
    public required Node lastPointForApproximatePath { get; init; }

    public static Pointer Build()
    {
        var root = new Node("Pointer");
        var holder = root.AddChild("LastPointHolder");
        return root.Add(new Pointer
        {
            PointerAproximate = root.AddDecal("mark_ring", Radius * 2.3f, height: 0.1f),
            lastPointHolder = holder,
            lastPointForApproximatePath = holder.AddChild(new Node("LastPoint") { LocalPosition = Vector3.UnitZ * Radius }),
        });
    }

    public void SetColor(Color colour) => PointerAproximate.Color = colour;
}
