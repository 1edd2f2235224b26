/*
 * Builds the stage that the preview films and the picture that shows it. Below holder stand a
 * camera and an anchor; the anchor carries the turntable, and the turntable carries the plinth and
 * modelsHolder, under which soldiers are spawned. The camera draws into film, which the picture
 * displays, and ModelRotator turns the turntable when the picture is dragged.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Previews;

public sealed partial class UnitsPreview
{
    private const int StageLayer = 20;
    /// <summary>
    /// Caps the side of the film: a screen 1440 high gives 1024, one 720 high gives 720.
    /// </summary>
    private const int LargestFilm = 1024;

    /// <summary>Far under the league map, whose camera must not see it.</summary>
    private static readonly Vector3 StagePlace = new(0, -500, 0);

    private static readonly Dictionary<UnitClassType, float> scales = new()
    {
        [UnitClassType.Infantry] = 2.15f,
        [UnitClassType.Vechicles] = 1.45f,
        [UnitClassType.Airforces] = 1.65f,
        [UnitClassType.Building] = 1.5f,
    };

    private readonly RenderTexture film = new(FilmSize, FilmSize);
    private readonly Node holder = new("UnitsPreviewStage") { LocalPosition = StagePlace };
    private Node pointOnCanvas = null!;
    private Node modelsHolder = null!;
    private Image picture = null!;
    private ModelRotator modelsRotator = null!;

    public Material metalMaterialToChangeOn { get; init; } = new() { Name = "Metal", Color = Theme.Normal };

    /// <summary>The picture is never higher than the screen.</summary>
    private static int FilmSize => Math.Min(Screen.Height, LargestFilm);

    /// <summary>A square picture of a stage that has a camera of its own.</summary>
    public static UnitsPreview Build(float size) => Kit.Widget<UnitsPreview>(preview =>
    {
        // BuildStage comes first because the rotator needs the turntable; it also sets
        // pointOnCanvas and modelsHolder.
        preview.modelsRotator = new ModelRotator(preview.BuildStage());
        preview.picture = Kit.Image(Color.White).Named("Model").Fill().Blocking().With(preview.modelsRotator).Hidden();
        preview.picture.Show(preview.film);
        return [preview.picture];
    }).Size(size, size);

    /// <returns>The turntable.</returns>
    private Node BuildStage()
    {
        holder.AddChild(new Node("Camera") { LocalPosition = new(0, 3.1f, -7.4f), LocalEulerAngles = new(16.5f, 0, 0) }).Add(new Camera
        {
            FieldOfView = 27,
            FarClip = 14,
            TargetTexture = film,
            BackgroundColor = Color.Clear,
            CullingMask = LayerMask.Of(StageLayer),
            Lighting = CardArt.Lamps,
        });
        pointOnCanvas = holder.AddChild("Anchor");
        var turntable = pointOnCanvas.AddChild(new Node("Turntable") { LocalEulerAngles = new(0, 145, 0) });
        turntable.AddChild(Models.Build("preview_plinth"));
        // Scales a unit's local units down to world units, so positions set below this node, such
        // as FlyerDrop, are in local units.
        modelsHolder = turntable.AddChild(new Node("Models") { LocalScale = new Vector3(1f / UnitBase.LocalUnitsPerWorldUnit) });
        // Reaches only nodes already in place, so AddPreview sets the layer on each soldier
        // itself; on another layer the stage's camera would not draw it.
        holder.SetLayerRecursively(StageLayer);
        return turntable;
    }
}
