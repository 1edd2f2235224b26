using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Draws the engine's frames with OpenGL 3.3. Colours are premultiplied throughout, so one blend rule serves smoke and fire alike.</summary>
public sealed class GlDevice : IGraphicsDevice
{
    private const int DrawsBetweenSweeps = 120;
    private const int MostWorldBuffers = 4;
    private const int TrianglesPerHandover = 14000;

    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "Software", "SwiftShader", "Basic Render"];

    private readonly GL gl;
    private readonly TextureBinder textures;
    private readonly MeshPainter meshes;
    private readonly QuadPainter quads;
    private readonly InkPainter ink;
    private readonly ShadowMap shadowMap;
    private readonly List<WorldBuffer> worldBuffers = [];
    private readonly int mostSamples;
    private readonly bool isSoftware;
    private int draws;
    private int trianglesHeld;

    /// <param name="quality">Null chooses by the driver.</param>
    internal GlDevice(GL gl, Quality? quality)
    {
        this.gl = gl;
        Driver = gl.GetStringS(StringName.Renderer);
        isSoftware = SoftwareDrivers.Any(Driver.Contains);
        Quality = quality ?? (isSoftware ? Quality.Fast : Quality.High);
        mostSamples = gl.GetInteger((GetPName)GLEnum.MaxSamples);
        textures = new TextureBinder(gl, Quality);
        meshes = new MeshPainter(gl, Quality, textures, Statistics);
        quads = new QuadPainter(gl, textures, Statistics);
        ink = new InkPainter(gl, Statistics);
        shadowMap = new ShadowMap(gl, Quality.ShadowMapSize, Statistics);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);

        // Lets marks lie on the very surface that they mark.
        gl.PolygonOffset(-1, -2);
    }

    public string Driver { get; }

    public Quality Quality { get; }

    /// <summary>Counts on until it is reset.</summary>
    public FrameStatistics Statistics { get; } = new();

    /// <summary>What the copies of the engine's textures take on the graphics card.</summary>
    public long TextureBytes => textures.Bytes;

    public void Draw(Frame frame, RenderTexture? target)
    {
        // Before anything new is made, so that two scenes' pictures are never held at once.
        if (target is null)
        {
            textures.Sweep();
        }

        var surface = target is null ? new Surface(0, Screen.Width, Screen.Height) : SurfaceOf(target);
        var passes = frame.Passes[Math.Max(LastThatClears(frame.Passes), 0)..];
        var background = passes.IsEmpty ? Color.Black : passes[0].Background ?? Color.Black;
        var worldPasses = passes.Length;
        while (worldPasses > 0 && !passes[worldPasses - 1].ShowsWorld)
        {
            worldPasses--;
        }

        if (worldPasses == 0)
        {
            Clear(surface, background);
        }
        else
        {
            // A picture is taken only once, so it can afford the best edges on any driver.
            var samples = Math.Min((target is ModelShot ? Quality.High : Quality).Samples, mostSamples);

            // The window has a depth buffer of its own, which saves a copy where nothing is multisampled.
            var buffer = target is null && samples == 0 ? null : WorldBufferFor(surface, samples);
            var world = buffer?.Surface ?? surface;
            Clear(world, background);
            for (var i = 0; i < worldPasses; i++)
            {
                DrawWorld(frame, passes[i], world);
                if (i < worldPasses - 1)
                {
                    quads.DrawOnScreen(passes[i].ScreenCanvases, frame.ScreenSize, world);
                }
            }

            buffer?.CopyTo(surface);
            surface.Bind(gl);
        }

        foreach (var pass in passes[Math.Max(worldPasses - 1, 0)..])
        {
            quads.DrawOnScreen(pass.ScreenCanvases, frame.ScreenSize, surface);
        }

        quads.DrawOnScreen(frame.Overlays, frame.ScreenSize, surface);
        if (++draws % DrawsBetweenSweeps == 0)
        {
            Sweep();
        }
    }

    public void Upload(Texture texture) => textures.Bind(texture);

    /// <summary>Frees the copies of whatever the game has let go of. Drawing does so now and then.</summary>
    public void Sweep()
    {
        textures.Sweep();
        meshes.Sweep();
        while (worldBuffers is [var oldest, ..] && draws - oldest.LastDraw >= DrawsBetweenSweeps)
        {
            oldest.Dispose();
            worldBuffers.RemoveAt(0);
        }
    }

    public byte[] ReadPixels(RenderTexture texture)
    {
        var pixels = new byte[texture.Width * texture.Height * 4];
        SurfaceOf(texture).Bind(gl);
        gl.ReadPixels(0, 0, (uint)texture.Width, (uint)texture.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        return pixels;
    }

    /// <summary>Waits until everything is drawn, and fails if the driver refused any of it.</summary>
    public void Finish()
    {
        gl.Finish();
        if (gl.GetError() is var error and not GLEnum.NoError)
        {
            throw new InvalidOperationException($"OpenGL reported {error}.");
        }
    }

    private static int LastThatClears(ReadOnlySpan<CameraPass> passes)
    {
        var index = passes.Length - 1;
        while (index >= 0 && passes[index].Background is null)
        {
            index--;
        }

        return index;
    }

    private Surface SurfaceOf(RenderTexture texture) => new(textures.FramebufferOf(texture), texture.Width, texture.Height, TopRowFirst: true);

    private void Clear(in Surface surface, Color color)
    {
        surface.Bind(gl);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    private void DrawWorld(Frame frame, CameraPass pass, in Surface surface)
    {
        if (!pass.Shadows.Casters.IsEmpty)
        {
            shadowMap.Draw(pass.Shadows);
        }

        surface.Bind(gl);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        BlockOut(pass.ScreenCanvases, frame.ScreenSize, surface);
        BlockOut(frame.Overlays, frame.ScreenSize, surface);
        meshes.Begin(pass);
        quads.Begin(pass.Quads.Vertices, pass.ViewProjection);

        var meshBatches = pass.Meshes.Batches;
        for (; !meshBatches.IsEmpty && !meshBatches[0].Blended; meshBatches = meshBatches[1..])
        {
            meshes.Draw(pass, meshBatches[0]);
            HandOver(meshBatches[0].Mesh.TriangleCount * meshBatches[0].Count);
        }

        ink.Draw(pass);
        HandOver(pass.Ink.Indices.Length / 3);

        // Both lists are in order already; the blended batches only need merging.
        var quadBatches = pass.Quads.Batches;
        foreach (ref readonly var batch in meshBatches)
        {
            for (; !quadBatches.IsEmpty && quadBatches[0].Order < batch.Order; quadBatches = quadBatches[1..])
            {
                quads.Draw(quadBatches[0]);
            }

            meshes.Draw(pass, batch);
        }

        foreach (ref readonly var batch in quadBatches)
        {
            quads.Draw(batch);
        }

        foreach (var canvas in pass.WorldCanvases)
        {
            quads.DrawInWorld(canvas, pass.ViewProjection);
        }
    }

    /// <summary>Fills in the nearest depth wherever the interface will hide the world, so that no pixel is shaded there.</summary>
    private void BlockOut(List<UiDrawList> canvases, Vector2 screenSize, in Surface surface)
    {
        var scale = new Vector2(surface.Width, surface.Height) / screenSize;
        gl.Enable(EnableCap.ScissorTest);
        gl.ClearDepth(0.0);
        foreach (var canvas in canvases)
        {
            foreach (var cover in canvas.Covers)
            {
                var min = Vector2.Round(cover.Min * scale, MidpointRounding.ToPositiveInfinity);
                var size = Vector2.Max(Vector2.Round(cover.Max * scale, MidpointRounding.ToNegativeInfinity) - min, Vector2.Zero);
                gl.Scissor((int)min.X, (int)min.Y, (uint)size.X, (uint)size.Y);
                gl.Clear(ClearBufferMask.DepthBufferBit);
            }
        }

        gl.ClearDepth(1.0);
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>
    /// A software driver places triangles on this thread and fills them on others, which idle until it is flushed. Flushing now and then
    /// lets both work at once.
    /// </summary>
    private void HandOver(int triangles)
    {
        trianglesHeld += triangles;
        if (isSoftware && trianglesHeld >= TrianglesPerHandover)
        {
            gl.Flush();
            trianglesHeld = 0;
        }
    }

    /// <summary>Keeps the buffers of the last few sizes, the latest last.</summary>
    private WorldBuffer WorldBufferFor(in Surface target, int samples)
    {
        WorldBuffer? found = null;
        foreach (var buffer in worldBuffers)
        {
            if (buffer.Surface.Width == target.Width && buffer.Surface.Height == target.Height && buffer.Samples == samples)
            {
                found = buffer;
            }
        }

        found ??= new WorldBuffer(gl, target.Width, target.Height, samples);
        found.LastDraw = draws;
        worldBuffers.Remove(found);
        worldBuffers.Add(found);
        if (worldBuffers.Count > MostWorldBuffers)
        {
            worldBuffers[0].Dispose();
            worldBuffers.RemoveAt(0);
        }

        return found;
    }
}
