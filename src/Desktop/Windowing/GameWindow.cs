using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace GaleFront.Desktop.Windowing;

/// <summary>The window and its OpenGL context. While it is open, the engine draws with its <see cref="Device"/>.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const string Title = "Gale Front";
    private const int IconSize = 128;
    private const float DpiAtScaleOne = 96;

    // Leaves room for the window's frame.
    private const float LargestShareOfDesktop = 0.9f;

    // A scene's first frames are its longest. By this one it is at rest, and still covered.
    private const int ReleaseFrame = 5;
    private const int ScenesOfAStart = 2;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private int framesToRelease;
    private int scenesLoaded;

    private GameWindow(WindowSize? wantedSize, SDL_WindowFlags flags, Quality? quality)
    {
        NativeHeap.KeepSmall();
        StartVideo();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        var size = wantedSize ?? SizeForDesktop();
        window = SDL_CreateWindow(Title, size.Width, size.Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        context = window is null ? null : SDL_GL_CreateContext(window);
        if (context is null)
        {
            var reason = SDL_GetError();
            SDL_Quit();
            throw new StartupException($"The graphics driver does not offer OpenGL 3.3 ({reason}).");
        }

        SDL_SetWindowMinimumSize(window, WindowSize.Smallest.Width, WindowSize.Smallest.Height);
        SDL_GL_SetSwapInterval(1);
        Graphics.Device = Device = new GlDevice(GL.GetApi(name => SDL_GL_GetProcAddress(name)), quality);
        App.IsDrawing = true;
        Scenes.Loaded += NoteLoading;
    }

    public GlDevice Device { get; }

    /// <summary>False while the window is minimised or wholly covered.</summary>
    public bool CanBeSeen =>
        (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0;

    /// <param name="size">Null chooses one that suits the desktop.</param>
    /// <exception cref="StartupException">There is no display, or no OpenGL 3.3.</exception>
    public static GameWindow Open(WindowSize? size)
    {
        var opened = new GameWindow(size, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY, Quality.FromSettings());
        opened.ReportSize();
        Clipboard.Connect(() => SDL_GetClipboardText() ?? "", text => SDL_SetClipboardText(text));
        return opened;
    }

    /// <summary>For tools that only draw into textures: the engine's screen has the given size, whatever the display's.</summary>
    public static GameWindow OpenHidden(WindowSize size, Quality quality)
    {
        var opened = new GameWindow(WindowSize.Smallest, SDL_WindowFlags.SDL_WINDOW_HIDDEN, quality);
        Screen.Resize(size.Width, size.Height);
        return opened;
    }

    /// <summary>Draws the game as it stands and shows it.</summary>
    public void Present()
    {
        Graphics.DrawFrame();
        SDL_GL_SwapWindow(window);
        if (framesToRelease > 0 && --framesToRelease == 0)
        {
            MemoryRelease.Run(Device);
        }
    }

    public void Dispose()
    {
        Scenes.Loaded -= NoteLoading;
        (Graphics.Device, App.IsDrawing) = (null, false);
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    internal void SetIcon(string picture)
    {
        if (Pictures.Get(picture) is not SvgSprite icon)
        {
            return;
        }

        using var raster = icon.Rasterise(IconSize, IconSize);
        fixed (byte* pixels = raster.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, IconSize * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    internal void ReportSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var dpi = SDL_GetWindowDisplayScale(window) * DpiAtScaleOne;
        if ((width, height, dpi) != (Screen.Width, Screen.Height, Screen.Dpi))
        {
            Screen.Resize(width, height, dpi);
        }
    }

    /// <summary>From the system's window coordinates, y down, to the engine's pixels, y up.</summary>
    internal Vector2 ToScreen(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window) is > 0 and var known ? known : 1;
        return new Vector2(x * density, Screen.Height - y * density);
    }

    /// <summary>Passes on what the game asks of the system: typed text, and a screen that stays on.</summary>
    public void FollowRequests()
    {
        if (Input.WantsText != SDL_TextInputActive(window))
        {
            _ = Input.WantsText ? SDL_StartTextInput(window) : SDL_StopTextInput(window);
        }

        if (App.KeepScreenAwake == SDL_ScreenSaverEnabled())
        {
            _ = App.KeepScreenAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        }
    }

    /// <summary>Windows and X11 measure a window in pixels, however dense they are; elsewhere the content scale is 1.</summary>
    private static WindowSize SizeForDesktop()
    {
        var (display, usual) = (SDL_GetPrimaryDisplay(), WindowSize.Default);
        var scale = MathF.Max(SDL_GetDisplayContentScale(display), 1);
        SDL_Rect room;
        if (SDL_GetDisplayUsableBounds(display, &room))
        {
            scale = MathF.Min(scale, LargestShareOfDesktop * MathF.Min((float)room.w / usual.Width, (float)room.h / usual.Height));
        }

        return new WindowSize(Maths.RoundToInt(usual.Width * scale), Maths.RoundToInt(usual.Height * scale));
    }

    private static void StartVideo()
    {
        SDL_SetHint(SDL_HINT_APP_NAME, Title);

        // The window's class, by which docks know it. Left alone, it would be the name of the process.
        SDL_SetHint(SDL_HINT_APP_ID, "galefront");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");

        // Wayland's library complains aloud when it is tried where there is no session of its kind.
        if (OperatingSystem.IsLinux() && Array.TrueForAll(["WAYLAND_DISPLAY", "XDG_RUNTIME_DIR"], name => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name))))
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        }

        // Without a display SDL falls back on drivers that show nothing.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || SDL_GetCurrentVideoDriver() is "offscreen" or "dummy")
        {
            SDL_Quit();
            throw new StartupException("There is no display to open a window on.");
        }
    }

    // Each scene is left the one before it, and a map heaps of scratch meshes. The title screen leaves little, and the player is waiting.
    private void NoteLoading(Scene scene, LoadMode mode) => framesToRelease = ++scenesLoaded > ScenesOfAStart ? ReleaseFrame : 0;
}
