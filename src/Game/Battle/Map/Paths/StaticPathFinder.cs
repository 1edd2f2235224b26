namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>Answers paths from fixed tables and takes no notice of units.</summary>
public sealed class StaticPathFinder : BasePathFinder
{
    public override void Init() => BuildMap();
}
