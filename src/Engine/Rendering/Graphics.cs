using System.Collections.Concurrent;

namespace GaleFront.Engine.Rendering;

/// <summary>Gathers what the cameras and canvases show and hands it to the host's device. Without a device nothing is gathered.</summary>
public static class Graphics
{
    private static readonly Frame MainFrame = new();
    private static readonly Frame PictureFrame = new();
    private static readonly List<Camera> Cameras = [];
    private static readonly ConcurrentQueue<Texture> Uploads = [];

    public static IGraphicsDevice? Device { get; set; }

    /// <summary>False if the last frame for the window had to show a rough stand-in for some picture, or leave one out.</summary>
    public static bool LastFrameWasWhole => !PaintBudget.FellShort;

    /// <summary>
    /// Draws the present state of the game into the window, after the cameras that have a texture of their own. It does not wait for
    /// pictures that take long to make: they follow in later frames.
    /// </summary>
    public static void DrawFrame()
    {
        PaintBudget.Begin();
        try
        {
            DrawAll(null);
            if (Uploads.TryDequeue(out var texture))
            {
                Device?.Upload(texture);
            }
        }
        finally
        {
            PaintBudget.End();
        }
    }

    /// <summary>Hands a large texture to the device in one of the next frames, ahead of the frame that first shows it. Any thread may ask.</summary>
    public static void UploadAhead(Texture texture) => Uploads.Enqueue(texture);

    /// <summary>Draws the whole frame as it stands, with every picture finished, into a texture of any size.</summary>
    public static void Capture(RenderTexture target) => DrawAll(target);

    /// <summary>The whole frame with its pixels at hand, top row first. Without a window it is a single black pixel.</summary>
    public static Texture Screenshot()
    {
        if (Device is null)
        {
            return new Texture(1, 1, [0, 0, 0, 255]);
        }

        using var target = new RenderTexture(Screen.Width, Screen.Height);
        Capture(target);
        return new Texture(target.Width, target.Height, Device.ReadPixels(target));
    }

    internal static void Render(Camera camera, RenderTexture target)
    {
        if (Device is not null)
        {
            Render(camera, target, Canvas.DrawAll());
        }
    }

    internal static void TakeIfNew(Texture? texture)
    {
        if (texture is not ModelShot { IsTaken: false } shot)
        {
            return;
        }

        try
        {
            PictureFrame.Clear();
            shot.Compose(PictureFrame);
            Device!.Draw(PictureFrame, shot);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "A model's picture");
        }
    }

    private static void Render(Camera camera, RenderTexture target, IReadOnlyList<UiDrawList> canvases)
    {
        MainFrame.Clear();
        AddPass(camera, canvases);
        Draw(target);
    }

    private static void DrawAll(RenderTexture? target)
    {
        if (Device is null)
        {
            return;
        }

        var canvases = Canvas.DrawAll();
        SortCameras();
        foreach (var camera in Cameras)
        {
            if (camera.TargetTexture is { } texture)
            {
                Render(camera, texture, canvases);
            }
        }

        MainFrame.Clear();
        foreach (var camera in Cameras)
        {
            if (camera.TargetTexture is null)
            {
                AddPass(camera, canvases);
            }
        }

        // A canvas whose camera is off still shows, over everything.
        for (var i = 0; i < canvases.Count; i++)
        {
            if (canvases[i] is { InWorld: false, Camera: null or { IsActiveAndEnabled: false } } canvas)
            {
                MainFrame.Overlays.Add(canvas);
            }
        }

        Draw(target);
    }

    private static void SortCameras()
    {
        Cameras.Clear();
        for (var i = 0; i < Camera.All.Count; i++)
        {
            var place = Cameras.Count;
            while (place > 0 && Cameras[place - 1].Depth > Camera.All[i].Depth)
            {
                place--;
            }

            Cameras.Insert(place, Camera.All[i]);
        }
    }

    private static void AddPass(Camera camera, IReadOnlyList<UiDrawList> canvases)
    {
        var background = camera.ClearMode == ClearMode.Color ? camera.BackgroundColor : (Color?)null;
        var pass = MainFrame.AddPass(camera.Viewpoint, camera.Lighting ?? SceneLight.Current, background);
        foreach (var renderer in Renderer.Shown)
        {
            if (camera.CullingMask.Contains(renderer.Node.Layer))
            {
                Submit(renderer, pass);
            }
        }

        pass.Finish();
        for (var i = 0; i < canvases.Count; i++)
        {
            if (canvases[i].InWorld ? camera.CullingMask.Contains(canvases[i].Layer) : canvases[i].Camera == camera)
            {
                (canvases[i].InWorld ? pass.WorldCanvases : pass.ScreenCanvases).Add(canvases[i]);
            }
        }
    }

    private static void Submit(Renderer renderer, CameraPass pass)
    {
        try
        {
            renderer.Submit(pass);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, renderer.ToString());
        }
    }

    private static void Draw(RenderTexture? target)
    {
        foreach (var pass in MainFrame.Passes)
        {
            foreach (var batch in pass.Meshes.Batches)
            {
                TakeIfNew(batch.Material.Texture);
            }

            foreach (var batch in pass.Quads.Batches)
            {
                TakeIfNew(batch.Texture);
            }

            TakeNewShots(pass.WorldCanvases);
            TakeNewShots(pass.ScreenCanvases);
        }

        TakeNewShots(MainFrame.Overlays);
        Device!.Draw(MainFrame, target);
    }

    private static void TakeNewShots(List<UiDrawList> canvases)
    {
        foreach (var canvas in canvases)
        {
            foreach (var batch in canvas.Batches)
            {
                TakeIfNew(batch.Texture);
            }
        }
    }
}
