/*
 * Spawns the effects from the template asset on one grid, each with its name below it, and shoots
 * them together at three moments. Nothing passes a frame while the grid is being built, so the
 * effects start their lives at the same time.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Battle.View.Effects;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Every kind of effect on one sheet, at three moments of its life.</summary>
internal sealed class EffectsChapter : Chapter
{
    private const int Columns = 7;
    private const float Pitch = 52;

    private static readonly Vector2 Spacing = new(6.4f, 6.2f);

    protected override void Play()
    {
        // The size is half the height of the view. Dividing 23.2 by the aspect keeps at least that
        // much on either side of the middle: at 16:9 it gives 13.05, while at 2:1 it gives 11.6
        // and the minimum of 13 applies.
        var camera = new Node("Camera") { LocalEulerAngles = new Vector3(Pitch, 0, 0) }.Spawn()
            .Add(new Camera { Orthographic = true, OrthographicSize = MathF.Max(13, 23.2f / Screen.Aspect), FarClip = 500, BackgroundColor = Color.Hex("#B4C664") });
        // In an orthographic view the distance doesn't change the size, so 400 only has to stay
        // within the far clip of 500.
        camera.Node.Position = new Vector3(0, 0, -11.4f) - camera.Node.Forward * 400;
        var sheet = new RectNode("Sheet").Spawn();
        sheet.Add<CanvasScaler>();
        sheet.Add<Canvas>();

        foreach (var (index, effect) in EffectTemplates.Asset().effects.Index())
        {
            // Centred on column 3: index 0 stands at x = -19.2, z = 0, and index 8 at x = -12.8, z
            // = -6.2.
            var place = new Vector3((index % Columns - Columns / 2) * Spacing.X, 0, -(index / Columns) * Spacing.Y);
            effect.effectsPrefab!().Spawn().Position = place;

            var caption = sheet.AddChild(new RectNode { Size = new Vector2(260, 56) });
            caption.Add(new Label { Text = Spaced(effect.effectType.ToString()), Wrap = true, FontSize = Theme.SmallestSize, Color = Color.Hex("#10161F") });
            caption.Position = camera.WorldToScreenPoint(place - Vector3.UnitZ * 2.2f) with { Z = 0 };
        }

        Frames.Pass(0.1f);
        Shot("1-start");
        Frames.Pass(0.25f);
        Shot("2-height");
        Frames.Pass(0.55f);
        Shot("3-end");
    }

    /// <summary>
    /// Puts a space where a capital follows a small letter and drops an underscore between them:
    /// "BigBlast" and "Big_Blast" both become "Big Blast".
    /// </summary>
    private static string Spaced(string name) => Regex.Replace(name, "(?<=[a-z])_?(?=[A-Z])", " ");
}
