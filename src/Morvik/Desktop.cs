using System.Runtime.InteropServices;
using Engine.Sdl;
using SkiaSharp;

namespace Morvik;

/// <summary>The game on a desktop: window, sound, devices and frames.</summary>
sealed class Desktop : IDisposable
{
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
        // Nobody listens to a game that runs off-screen.
        _sound = _window.IsOffscreen ? null : new SdlSound();
        _events = new SdlEvents(_window, _sound);
        _signals = [PosixSignalRegistration.Create(PosixSignal.SIGINT, Interrupt), PosixSignalRegistration.Create(PosixSignal.SIGTERM, Interrupt)];
        Screen.Main = _window;
        Device.Main = new SdlDevice(_window, _device, options.Language);

        GameLoop.Add(Phase.Input, ReadDevices);
        GameLoop.Add(Phase.Draw, () => (_drawnFrom, _preparedFrom) = (Clock.Real, ThreadTime.Now));
        Graphics.Start(_device);
        _device.ScreenBegins = Show;
        if (!options.IsStepped)
            AutoQuality.Start(hasGraphicsCard: !_device.IsSoftware);
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
        GameLoop.Add(Phase.EndOfFrame, Preferences.SaveSoon);
    }

    /// <summary>Whether the game ended because the graphics driver was reset: only a new start can draw again.</summary>
    public bool IsLost { get; private set; }

    /// <summary>Runs until the player quits or the requested number of frames is over.</summary>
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
            _isPainting = true;
            // Without a graphics card, the next frame's world is prepared while this one is painted.
            if (isLast || !_device.IsSoftware)
                Show();
            else
                _window.Gl.Flush();
            if (isLast || IsLost)
                return;
            if (_options.IsStepped)
                continue;
            AutoQuality.Note(_drawnFrom - begun, Clock.Real - _drawnFrom, ThreadTime.Now - _preparedFrom);
            // With vertical sync the display sets the pace, so the wait ends a little early.
            _window.Wait(Clock.UntilNextFrame() - (_window.VerticalSync ? 0.003 : 0));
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

    // Some windows save their changes only when they close, and the server has to receive them while the connection lasts.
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

    // Runs on a thread of the system, so the game only notes it: settings are saved before it ends.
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
