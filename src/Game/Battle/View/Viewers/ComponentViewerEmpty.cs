namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>The viewer of a unit that shows nothing.</summary>
public sealed class ComponentViewerEmpty : ComponentViewerBase
{
    public override void Init()
    {
    }
}
