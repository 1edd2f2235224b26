namespace GaleFront.Game.Battle.View.Marks;

/// <summary>Marks the cell where the squad of a dragged card would enter the map.</summary>
public sealed class StartPointSign : Component
{
    public required SpriteRenderer pointSprite { get; init; }

    public Node rootTransform => Node;

    public static StartPointSign Build()
    {
        var root = new Node("StartPointSign");
        var sprite = root.AddDecal("mark_start", 2, height: 0.1f);
        sprite.Color = ManagerUtility.Sprite.selectedUnitColor;
        sprite.Throb(0.88f, 0.5f).Enabled = true;
        return root.Add(new StartPointSign { pointSprite = sprite });
    }

    public void SetColor(Color colour) => pointSprite.Color = colour;

    public void Toggle(bool isOn) => SetActive(isOn);
}
