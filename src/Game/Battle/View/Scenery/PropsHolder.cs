namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>The scenery of a map in three groups, each of which can be switched off.</summary>
public sealed class PropsHolder : Component
{
    public List<Node> treesAndBushes = [];
    public List<Node> groundTiles = [];
    public List<Node> buildingsAndOther = [];

    public void ToggleTreesAndBushes() => Toggle(treesAndBushes);

    public void ToggleGroundTiles() => Toggle(groundTiles);

    public void ToggleBuildingsAndOther() => Toggle(buildingsAndOther);

    private static void Toggle(List<Node> props) => props.ForEach(prop => prop.SetActive(!prop.ActiveSelf));
}
