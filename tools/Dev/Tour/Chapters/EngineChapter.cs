namespace GaleFront.Dev.Tour.Chapters;

/// <summary>One model in the sun, at two moments of its motion.</summary>
internal sealed class EngineChapter : Chapter
{
    protected override void Play()
    {
        var eye = new Node("Camera") { Position = new Vector3(-3, 5.5f, -10) }.Spawn();
        eye.LookAt(new Vector3(0.4f, 1.9f, 0));
        eye.Add(new Camera { FieldOfView = 32, BackgroundColor = Color.Hex("#CFE3F0") });
        var ground = new Node("Ground") { LocalScale = new Vector3(200) }.Spawn();
        ground.Add(new MeshRenderer { Mesh = Mesh.Ground }).SetColor(ShaderValues.TintColor, Color.Hex("#9DB356"));
        Models.Build("windmill").Spawn().Rotate(new Vector3(0, 215, 0));

        Frames.Step();
        Shot("model");
        Frames.Pass(1);
        Shot("model-a-second-later");
    }
}
