/*
 * Stands models in rows on a plain ground, without a running game, and photographs them. LineUp
 * replaces the whole parade and moves the camera to fit it, and Pose then plays one animation
 * state on whatever parade is standing. The order of calls in Play therefore matters: the four
 * motions use the single-colour line-up made just before them.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Every unit in both sides' colours and in each of its motions, then the bases, the big gun and the crates.</summary>
internal sealed class UnitsChapter : Chapter
{
    private const float FieldOfView = 16;
    private const float Pitch = 42;

    private static readonly Color Red = Color.Hex("#E8483C");
    private static readonly Color Blue = Color.Hex("#3A8DF0");

    private Node eye = null!;
    /// <summary>
    /// Null until the first LineUp, which has to run before Pose.
    /// </summary>
    private Node? parade;

    protected override void Play()
    {
        eye = new Node("Camera") { LocalRotation = Rotations.Euler(Pitch, 0, 0) }.Spawn();
        eye.Add(new Camera { FieldOfView = FieldOfView });
        var ground = new Node("Ground") { LocalScale = new Vector3(200) }.Spawn();
        ground.Add(new MeshRenderer { Mesh = Mesh.Ground }).SetColor(ShaderValues.TintColor, Color.Hex("#B5B06A"));

        // False sorts before true, so the reversal puts models taller than 1.9 first and, among
        // equals, those without a torso. LineUp fills from the back, which keeps tall models from
        // hiding short ones.
        var units = ModelsIn("models/units").OrderBy(model => Models.Get(model).Merged.Bounds.Max.Y > 1.9f)
            .ThenBy(model => Models.Build(model).Find("Torso") is null).Reverse().ToList();
        // Ten columns hold five blue and red pairs, so no pair is split between rows.
        LineUp([.. units.SelectMany(model => new[] { (model, Blue), (model, Red) })], columns: 10, spacing: 2.3f);
        Shot("all");

        LineUp([.. units.Select(model => (model, Blue))], columns: 7, spacing: 2.3f);
        Shot("standing");
        Pose("Move", 0.05f, "moving");
        Pose("Fire", 0.05f, "firing");
        Pose("Stun", 0.2f, "stunned");
        Pose("Death", 2, "fallen");

        string[] bases = ["base_0", "base_1", "base_2", "base_3"];
        LineUp([.. bases.Select(model => (model, Blue)), .. bases.Select(model => (model, Red))], columns: 4, spacing: 5.8f);
        Shot("bases");

        LineUp([("big_gun", Blue), ("big_gun", Color.White), ("big_gun", Red), .. ModelsIn("models/crates").Select(model => (model, Color.White))], columns: 4, spacing: 4.8f);
        Frames.Pass(1.5f);
        Shot("gun-and-crates");
    }

    private static IEnumerable<string> ModelsIn(string folder) => Content.List(folder).Select(path => Path.GetFileNameWithoutExtension(path));

    /// <summary>Stands the models in rows from the back to the front, and steps back until all are in view.</summary>
    private void LineUp(IReadOnlyList<(string Model, Color Side)> ranks, int columns, float spacing)
    {
        parade?.Destroy();
        parade = new Node("Parade").Spawn();
        // Rounds up, so that a part-filled row counts: 15 models in 7 columns need 3 rows.
        var rows = (ranks.Count + columns - 1) / columns;
        var rowDepth = spacing * 1.3f;
        foreach (var (index, (model, side)) in ranks.Index())
        {
            var unit = Models.Build(model);
            // Centres the grid on the origin. Four columns at 5.8 stand at -8.7, -2.9, 2.9 and
            // 8.7, and the first of two rows lies half a row depth behind the middle.
            unit.LocalPosition = new Vector3((index % columns - (columns - 1) / 2f) * spacing, 0, ((rows - 1) / 2f - index / columns) * rowDepth);
            unit.LocalRotation = Rotations.Euler(0, side == Red ? -130 : 130, 0);
            unit.GetAllInChildren<MeshRenderer>().ForEach(renderer => renderer.SetColor(ShaderValues.TintColor, side));
            unit.Spawn(parade);
        }

        // The picture must be tall enough for the wider of two needs: the row's width turned into
        // height by the screen's shape, or the depth of the rows as seen at the camera's pitch,
        // with 1.6 added for the models' own height.
        var height = MathF.Max((columns + 1) * spacing * Screen.Height / Screen.Width, rows * rowDepth * MathF.Sin(Pitch * Maths.DegToRad) + 1.6f);
        // Steps back from a point 1.1 above the ground until that height fills the view. A height
        // of 10 at 16 degrees gives 5 / tan 8°, or about 35.6.
        eye.Position = Vector3.UnitY * 1.1f - eye.Forward * (height / 2 / MathF.Tan(FieldOfView / 2 * Maths.DegToRad));
        Frames.Step();
    }

    private void Pose(string state, float seconds, string picture)
    {
        foreach (var unit in parade!.Children)
        {
            unit.Get<Animator>()!.Play(state, seconds);
        }

        Shot(picture);
    }
}
