using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.DevTools.Paths;

/// <summary>Shows on a cell the id of the unit that holds it.</summary>
public sealed class OccupationIndicator : Component
{
    private Label text = null!;

    public string Text => text.Text;

    public static OccupationIndicator Build()
    {
        var indicator = new Node(nameof(OccupationIndicator)).Add<OccupationIndicator>();
        var number = Kit.Heading("", Theme.BannerSize).Tinted(Theme.Gold).Into(out indicator.text);

        // Above the cell, where neither the unit nor its badge hides it.
        indicator.Node.AddChild(Kit.WorldCanvas(1, number).Node).LocalPosition = new Vector3(0.7f, 2, 0);
        return indicator;
    }

    public void Init(int unitId) => text.Text = unitId.Digits();

    public void Init() => text.Text = "";
}
