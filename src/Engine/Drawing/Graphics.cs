namespace Engine;

/// <summary>Draws each frame: the cameras in their order, then the canvases that lie over everything.</summary>
public static class Graphics
{
    static readonly DrawView View = new();
    static readonly Material Plain = new("Copy"), Smooth = new("Copy Smooth");
    static RenderTexture? _world;
    static bool _isWorldPending;

    /// <summary>Puts the pictures out; none draws nothing.</summary>
    public static IDrawDevice? Device { get; private set; }

    /// <summary>What drawing the world may cost.</summary>
    public static DrawQuality Quality { get; set; } = DrawQuality.High;

    /// <summary>Share of the screen's height at which the player wants the world drawn; canvases stay sharp.</summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>What the canvases made. Each adds its list once and takes it out when it goes.</summary>
    public static List<UiDrawList> Canvases { get; } = [];

    /// <summary>Draws every frame of the game on this device from now on.</summary>
    public static void Start(IDrawDevice device)
    {
        Device = device;
        GameLoop.Remove(Phase.Draw, DrawFrame);
        GameLoop.Add(Phase.Draw, DrawFrame);
    }

    /// <summary>Forgets device, canvases and settings.</summary>
    public static void Reset()
    {
        RenderTexture.DropSpare();
        _world?.Destroy();
        (Device, Quality, RenderScale, _world, _isWorldPending) = (null, DrawQuality.High, 1, null, false);
        Canvases.Clear();
        SceneSettings.Reset();
    }

    /// <summary>Draws one whole frame.</summary>
    public static void DrawFrame()
    {
        if (Device is null)
            return;
        Device.Begin();
        Camera.Sort();
        Canvases.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        for (var i = 0; i < Camera.Live.Count; i++)
            Render(Camera.Live[i]);
        ShowWorld();
        foreach (var list in Canvases)
        {
            if (list.Camera is null)
                Device.Draw(list);
        }
    }

    /// <summary>Draws what one camera sees.</summary>
    internal static void Render(Camera camera)
    {
        if (Device is null || camera.Target is { IsDestroyed: true })
            return;
        var hasCanvases = HasCanvases(camera);
        if (camera.Target is null && hasCanvases)
            ShowWorld();
        var target = camera.Target ?? (hasCanvases ? null : World(camera));
        ViewBuilder.Build(View, camera, target, Quality);
        foreach (var list in Canvases)
        {
            if (list.Camera == camera)
                View.Canvases.Add(list);
        }
        Device.Draw(View);
        if (target is not null)
            ImagePasses.Run(camera, target);
    }

    static bool HasCanvases(Camera camera)
    {
        foreach (var list in Canvases)
        {
            if (list.Camera == camera)
                return true;
        }
        return false;
    }

    /// <summary>The picture on which the world is drawn before it is shown, or none when it can go to the screen at once.</summary>
    static RenderTexture? World(Camera camera)
    {
        var scale = Quality.Scale * RenderScale;
        if (scale == 1 && Quality is { Samples: 1, Softens: false } && !_isWorldPending && !ImagePasses.Has(camera))
            return null;
        var (width, height) = Device!.Size;
        (width, height) = (Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)));
        _world ??= new(width, height, "world");
        _world.Samples = Quality.Samples;
        _world.Resize(width, height);
        _isWorldPending = true;
        return _world;
    }

    static void ShowWorld()
    {
        if (_isWorldPending)
            Device!.Copy(_world!, null, Quality.Softens ? Smooth : Plain);
        _isWorldPending = false;
    }
}
