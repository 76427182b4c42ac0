using System.Runtime.InteropServices;
using Engine.Sdl;
using SkiaSharp;

namespace Morvik;

/// <summary>The game on a desktop: window, sound, devices and the frames that tie them together.</summary>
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
        // A picture out of sight needs no sound.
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

    /// <summary>Whether the game ended because the graphics driver began anew: only a new start can draw again.</summary>
    public bool IsLost { get; private set; }

    /// <summary>Runs until the player quits or the frames asked for are over.</summary>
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
            // Where the processor draws, the world of the next frame is prepared while this one is painted.
            if (isLast || !_device.IsSoftware)
                Show();
            else
                _window.Gl.Flush();
            if (isLast || IsLost)
                return;
            if (_options.IsStepped)
                continue;
            AutoQuality.Note(_drawnFrom - begun, Clock.Real - _drawnFrom, ThreadTime.Now - _preparedFrom);
            // The display keeps the time when it is waited for; waking a little early leaves that to it.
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

    // Some keep what was done in them only when they close, and the server has to hear of it while there is a line.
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

    // The system asks from a thread of its own, and only once: settings are still written.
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
