using Newtonsoft.Json;

namespace GaleFront.Game.Core.Sprites;

/// <summary>The pictures of cards and heroes. Each is taken from the model of its name when it is first drawn, as portraits.json poses it.</summary>
public static class CardArt
{
    private static readonly InkPen Ink = new(InkPen.Field.Color, Width: 0.0105f);
    private static readonly Color Red = Color.Hex("#E8483C");
    private static readonly Color Blue = Color.Hex("#3A8DF0");
    private static readonly Vector2 CardSize = new(320, 384);
    private static readonly Vector2 FigureSize = new(640, 800);
    private static readonly Vector2 UnitSize = new(512, 512);
    private static readonly Vector2 FaceSize = new(256, 256);

    // Models look past the viewer's right, so the sun comes from there and lights their faces.
    internal static readonly Lighting Lamps = Lighting.Studio with
    {
        SunDirection = new Vector3(-0.44f, -0.56f, 0.7f),
        SunColor = new Color(0.62f, 0.54f, 0.36f),
        SkyColor = new Color(0.62f, 0.65f, 0.80f),
        BounceColor = new Color(0.46f, 0.42f, 0.52f),
    };

    private static readonly Sittings All = JsonConvert.DeserializeObject<Sittings>(Content.ReadText("data/portraits.json"))!;

    /// <summary>The face of every card, on the backdrop of its class.</summary>
    public static IReadOnlyList<Sprite> Cards { get; } = Take([.. All.Units, .. All.Supports, .. All.Heroes], "", CardSize, Blue, pose => pose);

    /// <summary>Units and supports, cut out.</summary>
    public static IReadOnlyList<Sprite> Units { get; } = Take([.. All.Units, .. All.Supports], "", UnitSize, Blue, Whole);

    /// <summary>Units in the enemy's colour, facing the others.</summary>
    public static IReadOnlyList<Sprite> EnemyUnits { get; } = Take(All.Units, "", UnitSize, Red, pose => Whole(pose) with { Yaw = -pose.Yaw });

    /// <summary>The heroes from head to foot, cut out.</summary>
    public static IReadOnlyList<Sprite> Heroes { get; } = Take(All.Heroes, "_full", FigureSize, Blue, Whole);

    /// <summary>The same in each side's colour, turned to face each other with blue on the left.</summary>
    public static IReadOnlyList<Sprite> ColoredHeroes { get; } =
    [
        .. Take(All.Heroes, "_full_blue", FigureSize, Blue, Whole),
        .. Take(All.Heroes, "_full_red", FigureSize, Red, pose => Whole(pose) with { Yaw = -pose.Yaw }),
    ];

    /// <summary>The heroes' faces in blue, and for the red side.</summary>
    public static IReadOnlyList<Sprite> HeroAvatars { get; } =
        [.. Take(All.Heroes, "_small", FaceSize, Blue, Face), .. Take(All.Heroes, "_small_red", FaceSize, Red, Face)];

    /// <summary>The heroes' faces, cut out.</summary>
    public static IReadOnlyList<Sprite> HeroLinks { get; } = Take(All.Heroes, "_cut", FaceSize, Blue, Face);

    /// <summary>The store's packs of gold and orens, cut out.</summary>
    public static IReadOnlyList<Sprite> Goods { get; } = Take(All.Goods, "", UnitSize, Blue, Whole);

    public static Sprite EnemyBase { get; } = Take([All.EnemyBase], "", UnitSize, Red, Whole)[0];

    public static Sprite HeldSpot { get; } = Take([All.HeldSpot], "", UnitSize, Blue, Whole)[0];

    private static Pose Whole(Pose pose) => pose with { Backdrop = null, Focus = null, Fill = 0.94f, Offset = null };

    private static Pose Face(Pose pose) => pose with { Backdrop = null, Focus = "Head", Fill = 0.88f, Offset = [0, 0.04f] };

    private static Sprite[] Take(Pose[] poses, string suffix, Vector2 size, Color side, Func<Pose, Pose> adjust) =>
    [
        .. from pose in poses.Select(adjust)
           from model in pose.Models
           select new ModelPicture(model + suffix, size, () => Read(model))
           {
               Dress = node => Dress(node, side),
               Lighting = Lamps,
               Ink = Ink,
               Yaw = pose.Yaw,
               Pitch = pose.Pitch,
               Fill = pose.Fill,
               Focus = pose.Focus,
               Offset = pose.Offset is [var x, var y] ? new Vector2(x, y) : Vector2.Zero,
               Scenery = pose.Backdrop is null ? null : Pictures.Get(pose.Backdrop),
           },
    ];

    // Card art is built in: the collection shows the cards of leagues whose bundles the player has yet to earn.
    private static Model Read(string model) => Content.ReadWithheld($"{model}.model") is { } source ? Models.Parse(model, source) : Models.Get(model);

    private static void Dress(Node node, Color side)
    {
        node.Get<Animator>()?.Play("Portrait");
        node.GetAllInChildren<MeshRenderer>(includeInactive: true).ForEach(renderer => renderer.SetColor(ShaderValues.TintColor, side));
    }

    private sealed record Sittings(Pose[] Units, Pose[] Supports, Pose[] Heroes, Pose[] Goods, Pose EnemyBase, Pose HeldSpot);

    private sealed record Pose(string[] Models, string? Backdrop, float Yaw, float Pitch, float Fill, string? Focus, float[]? Offset);
}
