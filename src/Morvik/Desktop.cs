using System.Runtime.InteropServices;
using Engine.Sdl;
using SkiaSharp;

namespace Morvik;

/// <summary>Runs the game on a desktop computer: window, sound, input devices and frames.</summary>
sealed class Desktop : IDisposable
{
    /// <summary>Shortest length of a frame in seconds while the window is minimised, even if the player has set no limit.</summary>
    const double HiddenFrame = 1 / 30.0;

    readonly Options _options;
    readonly SdlWindow _window;
    readonly GlDevice _device;
    readonly SdlEvents _events;
    readonly SdlSound? _sound;
    readonly PosixSignalRegistration[] _signals;
    volatile bool _isInterrupted;
    double _drawnFrom, _preparedFrom;
    bool _isPainting;

    public Desktop(Options options)
    {
        _options = options;
        _window = new SdlWindow("Morvik", options.Size, options.IsOffscreen) { IsFullScreen = options.IsFullScreen };
        SetIcon();
        _device = new GlDevice(_window.Gl, _window);
        // No sound is needed for a game that runs off-screen.
        _sound = _window.IsOffscreen ? null : new SdlSound();
        _events = new SdlEvents(_window, _sound);
        // SIGHUP arrives when the player closes the terminal from which the game was started.
        PosixSignal[] endings = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        _signals = [.. endings.Select(signal => PosixSignalRegistration.Create(signal, Interrupt))];
        Screen.Main = _window;
        Device.Main = new SdlDevice(_window, _device, options.Language);

        GameLoop.Add(Phase.Input, ReadDevices);
        GameLoop.Add(Phase.Draw, () => (_drawnFrom, _preparedFrom) = (Clock.Real, ThreadTime.Now));
        Graphics.Start(_device);
        _device.ScreenBegins = BeginPainting;
        if (!options.IsStepped)
            AutoQuality.Start(hasGraphicsCard: !_device.IsSoftware);
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
        GameLoop.Add(Phase.EndOfFrame, Preferences.SaveSoon);
    }

    /// <summary>Whether the game ended because the graphics driver was reset. The program must be restarted to draw again.</summary>
    public bool IsLost { get; private set; }

    /// <summary>Runs the game until the player quits or the requested number of frames has been drawn.</summary>
    public void Run()
    {
        while (!GameLoop.IsQuitting && !_isInterrupted)
        {
            var delta = _options.IsStepped ? 1 / 60.0 : Clock.NextDelta();
            var begun = Clock.Real;
            GameLoop.Step(delta);

            var isLast = Clock.Frame == _options.Frames;
            if (isLast && _options.Shot is { } path)
                SavePicture(path);
            // Without a graphics card, prepares the next frame's 3D world while this frame is still being drawn.
            if (_device.IsSoftware)
                _window.Gl.Flush();
            // Some drivers keep the processor busy while they wait for the graphics card. That is no work of the drawing thread.
            var prepared = ThreadTime.Now;
            if (isLast || !_device.IsSoftware || _window.IsMinimised)
                Show();
            if (isLast || IsLost)
                return;
            if (_options.IsStepped)
                continue;
            AutoQuality.Note(_drawnFrom - begun, Clock.Real - _drawnFrom, prepared - _preparedFrom);
            var rest = Clock.UntilNextFrame();
            // Waits a little less with vertical sync, because the display then decides when the frame is shown.
            _window.Wait(_window.IsMinimised ? Math.Max(rest, begun + HiddenFrame - Clock.Real) : rest - (_window.VerticalSync ? 0.003 : 0));
        }
    }

    public void Dispose()
    {
        foreach (var signal in _signals)
            signal.Dispose();
        CloseWindows();
        GameLoop.Reset();
        Preferences.Save();
        Preferences.Finish();
        _sound?.Dispose();
        _events.Dispose();
        _device.Dispose();
        _window.Dispose();
    }

    // Closes all windows while the connection to the server is still open, because some windows save their changes only when they close.
    static void CloseWindows()
    {
        if (!UIManager.inst.Exists())
            return;
        UIManager.inst.AllUIDelete();
        GameLoop.Step();
    }

    void SavePicture(string path)
    {
        try
        {
            Picture.Save(path, _device.Read(null), _window.Width, _window.Height);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new DeviceException($"The picture cannot be written: {e.Message}");
        }
    }

    void BeginPainting()
    {
        Show();
        _isPainting = true;
    }

    void Show()
    {
        if (!_isPainting)
            return;
        _isPainting = false;
        _window.Show();
        if (!_window.IsLost)
            return;
        Log.Warning("window", "The graphics driver began anew.");
        IsLost = true;
    }

    // Only marks the game as ending, because this runs on a thread of the system. The game then saves its settings before it ends.
    void Interrupt(PosixSignalContext context)
    {
        context.Cancel = true;
        _isInterrupted = true;
    }

    void SetIcon()
    {
        using var codec = SKCodec.Create(typeof(Desktop).Assembly.GetManifestResourceStream("icon.png"));
        using var icon = SKBitmap.Decode(codec, codec.Info with { ColorType = SKColorType.Rgba8888, AlphaType = SKAlphaType.Unpremul });
        _window.SetIcon(icon.GetPixelSpan(), icon.Width, icon.Height);
    }

    void ReadDevices()
    {
        _events.Poll();
        SdlDevice.Poll();
        Input.Sample();
    }
}
