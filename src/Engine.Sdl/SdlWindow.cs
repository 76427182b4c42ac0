using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>The window and its OpenGL 3.3 context; without a display both exist off-screen.</summary>
public sealed unsafe class SdlWindow : Screen, IDisposable
{
    const int StandardWidth = 1280, StandardHeight = 720, SmallestWidth = 640, SmallestHeight = 360;

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;
    readonly delegate* unmanaged<uint> _resetStatus;
    bool _isFullScreen, _verticalSync;

    /// <summary>Opens a window of the given or the usual size. It is off-screen if requested or if there is no display.</summary>
    public SdlWindow(string title, (int Width, int Height)? size = null, bool offscreen = false)
    {
        StartVideo(offscreen);
        var (width, height) = size ?? FindSize();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, (int)SDL_GLContextResetNotification.SDL_GL_CONTEXT_RESET_LOSE_CONTEXT);
        // The window needs no depth buffer: the game world is drawn on textures that have their own, and the interface needs none. An
        // unused depth buffer would cost a tenth of the time without a graphics card.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0);

        _window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (IsOffscreen ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0));
        _context = _window is null ? null : SDL_GL_CreateContext(_window);
        if (_context is null)
        {
            var reason = SDL_GetError();
            Dispose();
            throw new DeviceException($"The graphics driver offers no OpenGL 3.3 ({reason}). A newer driver for the graphics card usually helps.");
        }
        SDL_SetWindowMinimumSize(_window, SmallestWidth, SmallestHeight);
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        _resetStatus = (delegate* unmanaged<uint>)(SDL_GL_ExtensionSupported("GL_KHR_robustness"u8) ? SDL_GL_GetProcAddress("glGetGraphicsResetStatus"u8)
            : SDL_GL_ExtensionSupported("GL_ARB_robustness"u8) ? SDL_GL_GetProcAddress("glGetGraphicsResetStatusARB"u8) : 0);
        VerticalSync = !IsOffscreen;
        Measure();
    }

    /// <summary>OpenGL functions, usable on the thread that opened the window.</summary>
    public GL Gl { get; } = null!;

    /// <summary>Whether the window is invisible.</summary>
    public bool IsOffscreen { get; private set; }

    /// <summary>Whether the graphics driver was reset. All textures and other graphics data are lost then.</summary>
    public bool IsLost => _resetStatus is not null && _resetStatus() != 0;

    public override bool IsFullScreen
    {
        get => _isFullScreen;
        set => SDL_SetWindowFullscreen(_window, value);
    }

    public override bool VerticalSync
    {
        get => _verticalSync;
        set => _verticalSync = SDL_GL_SetSwapInterval(value ? 1 : 0) && value;
    }

    public override bool KeepsAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set
        {
            if (value)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    }

    internal SDL_Window* Handle => _window;

    public override void Resize(int width, int height)
    {
        SDL_SetWindowSize(_window, (int)(width / Density), (int)(height / Density));
        SDL_SyncWindow(_window);
        Measure();
    }

    /// <summary>Shows the finished frame.</summary>
    public void Show() => SDL_GL_SwapWindow(_window);

    /// <summary>
    /// Sleeps for the given number of seconds, more precisely than the runtime can. That keeps the processor busy, so a minimised window
    /// sleeps less precisely.
    /// </summary>
    public void Wait(double seconds)
    {
        if (seconds <= 0)
            return;
        if (IsMinimised)
            SDL_DelayNS((ulong)(seconds * 1e9));
        else
            SDL_DelayPrecise((ulong)(seconds * 1e9));
    }

    /// <summary>Sets the icon in the task bar from rows of RGBA pixels.</summary>
    public void SetIcon(ReadOnlySpan<byte> pixels, int width, int height)
    {
        fixed (byte* first = pixels)
        {
            var surface = SDL_CreateSurfaceFrom(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)first, width * 4);
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void Dispose()
    {
        if (_context is not null)
            SDL_GL_DestroyContext(_context);
        if (_window is not null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Converts a position from the system's window units (y points down) to pixels (y points up).</summary>
    internal Vector2 ToPixels(float x, float y) => new(x * Density, Height - y * Density);

    /// <summary>Converts a rectangle from pixels (y points up) to the system's window units.</summary>
    internal SDL_Rect ToWindow(Vector2 corner, Vector2 size) => new()
    {
        x = (int)(corner.X / Density), y = (int)((Height - corner.Y - size.Y) / Density),
        w = (int)(size.X / Density), h = (int)(size.Y / Density),
    };

    /// <summary>Reads size, focus and safe area again after a window event.</summary>
    internal void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        SetSize(width, height);
        Density = Math.Max(0.1f, SDL_GetWindowPixelDensity(_window));

        var flags = SDL_GetWindowFlags(_window);
        _isFullScreen = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        IsFocused = IsOffscreen || flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        IsMinimised = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

        SDL_Rect safe;
        if (SDL_GetWindowSafeArea(_window, &safe))
            Insets = new((int)(safe.x * Density), Math.Max(0, height - (int)((safe.y + safe.h) * Density)),
                Math.Max(0, width - (int)((safe.x + safe.w) * Density)), (int)(safe.y * Density));

        var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(_window));
        if (mode is null)
            return;
        Display = ((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density));
        RefreshRate = mode->refresh_rate > 0 ? mode->refresh_rate : 60;
    }

    /// <summary>Default size of a window: it looks equally large on every display, as long as it fits.</summary>
    /// <param name="width">Width that the desktop leaves free.</param>
    /// <param name="height">Height that the desktop leaves free.</param>
    /// <param name="scale">Scale that is set for the system's interface.</param>
    public static (int Width, int Height) SizeFor(int width, int height, float scale)
    {
        // Leaves a tenth of the display free for the window's border, its title bar and some of the desktop.
        var most = 0.9f * Math.Min((float)width / StandardWidth, (float)height / StandardHeight);
        var fitting = Math.Min(Math.Max(scale, 1), most);
        return (Math.Max((int)MathF.Round(StandardWidth * fitting), SmallestWidth), Math.Max((int)MathF.Round(StandardHeight * fitting), SmallestHeight));
    }

    (int Width, int Height) FindSize()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect free;
        // An off-screen window can have any size.
        return IsOffscreen || !SDL_GetDisplayUsableBounds(display, &free) ? (StandardWidth, StandardHeight)
            : SizeFor(free.w, free.h, SDL_GetDisplayContentScale(display));
    }

    void StartVideo(bool offscreen)
    {
        // Touches must not be reported as mouse events too. Otherwise, code that reads both would count each touch twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        // Text fields show unfinished text of an input method themselves. Otherwise the input method would show it in a separate box
        // somewhere above the game.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);

        if (!offscreen && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            return;
        if (!offscreen)
        {
            Console.Out.TryWriteLine($"No display was found ({SDL_GetError()}): the game runs without a visible window.");
            if (Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 })
                Console.Out.TryWriteLine("For Wayland, install 'libwayland-egl1' and 'libxkbcommon0'.");
        }

        IsOffscreen = true;
        // Only Linux can draw without a display. Elsewhere the window is hidden.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new DeviceException($"Neither a display nor drawing without one is available ({SDL_GetError()}).");
    }
}
