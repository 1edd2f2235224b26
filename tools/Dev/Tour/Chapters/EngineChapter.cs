/*
 * Builds a landscape with one tank and two riflemen in it, without a game session, and shoots them
 * from a fixed camera. The second shot comes 1.2 seconds after the first, so the two can be
 * compared for motion.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.View.Scenery;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Models in the sun, close up, at two moments of their motion.</summary>
internal sealed class EngineChapter : Chapter
{
    /// <summary>
    /// The camera is both placed from this point and turned to it, so moving it moves the whole
    /// view. The units' places are separate and have to be moved with it.
    /// </summary>
    private static readonly Vector3 Subject = new(11.2f, 0.9f, 6.4f);

    protected override void Play()
    {
        Landscape.Build(MapLayout.Read("Map_Steppe_Windmills")).Spawn();
        var eye = new Node("Camera") { Position = Subject + new Vector3(-2, 5.5f, -8.5f) }.Spawn();
        eye.LookAt(Subject);
        eye.Add(new Camera { FieldOfView = 30 });
        March("tank", new Vector3(12.8f, 0, 5.4f));
        March("rifleman", new Vector3(9.9f, 0, 5.3f));
        March("rifleman", new Vector3(9, 0, 6.1f));

        Frames.Pass(0.5f);
        Shot("model");
        Frames.Pass(1.2f);
        Shot("model-later");
    }

    /// <summary>
    /// Sets the Move animation going and tints the meshes. The model must have an Animator.
    /// </summary>
    private static void March(string model, Vector3 place)
    {
        var unit = Models.Build(model).Spawn();
        (unit.Position, unit.EulerAngles) = (place, new Vector3(0, 125, 0));
        unit.GetAllInChildren<MeshRenderer>().ForEach(renderer => renderer.SetColor(ShaderValues.TintColor, Color.Hex("#3A8DF0")));
        unit.Require<Animator>().SetBool("Move", true);
    }
}
