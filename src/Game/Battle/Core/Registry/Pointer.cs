namespace GaleFront.Game.Battle.Core.Registry;

/// <summary>The aim mark of a card drag. Its colour tells what a drop would do.</summary>
public sealed class Pointer : Component
{
    public required Renderer PointerAproximate { get; init; }

    /// <summary>The end marker of the way, turned to look back along its last step.</summary>
    public required Node lastPointHolder { get; init; }

    /// <summary>Where the line of the way ends: on the rim of the mark.</summary>
    public required Node lastPointForApproximatePath { get; init; }

    public static Pointer Build()
    {
        const float radius = 0.62f;
        var mark = OrderMarks.Ring("Pointer", radius);
        var holder = mark.Node.AddChild("LastPointHolder");
        var lineEnd = holder.AddChild(new Node("LastPoint") { LocalPosition = Vector3.UnitZ * radius });
        return mark.Node.Add(new Pointer { PointerAproximate = mark, lastPointHolder = holder, lastPointForApproximatePath = lineEnd });
    }

    public void SetColor(Color colour) => PointerAproximate.SetColor(ShaderValues.TintColor, colour);
}
