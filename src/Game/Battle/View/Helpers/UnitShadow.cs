namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Sizes the blob of shade under a unit.</summary>
public sealed class UnitShadow : Component
{
    public required Node shadow { get; init; }

    public float shadowSize { get; init; } = 1;

    protected override void WhenCreated() => shadow.LocalScale = new Vector3(shadowSize);
}
