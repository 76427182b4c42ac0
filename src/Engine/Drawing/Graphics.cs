namespace Engine;

/// <summary>Draws each frame: the cameras in their order, then the canvases that lie over everything.</summary>
public static class Graphics
{
    const int SamplesOfPictures = 4;

    /// <summary>Larger pictures within windows are softened with less work, as a whole.</summary>
    const int MostSampledPixels = 400_000;

    static readonly DrawView View = new();
    static readonly Material Plain = new("Copy"), Smooth = new("Copy Smooth"), Enlarged = new("Copy Enlarged");
    static RenderTexture? _world;
    static bool _isWorldPending;

    /// <summary>Puts the pictures out; none draws nothing.</summary>
    public static IDrawDevice? Device { get; private set; }

    /// <summary>What drawing the world may cost.</summary>
    public static DrawQuality Quality { get; set; } = DrawQuality.High;

    /// <summary>Share of the screen's height at which the player wants the world drawn; canvases stay sharp.</summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>Draws every frame of the game on this device from now on.</summary>
    public static void Start(IDrawDevice device)
    {
        Device = device;
        GlyphAtlas.Renew();
        GameLoop.Remove(Phase.Draw, DrawFrame);
        GameLoop.Add(Phase.Draw, DrawFrame);
    }

    /// <summary>Forgets device and settings.</summary>
    public static void Reset()
    {
        RenderTexture.DropSpare();
        _world?.Destroy();
        (Device, Quality, RenderScale, _world, _isWorldPending) = (null, DrawQuality.High, 1, null, false);
        AutoQuality.Reset();
        SceneSettings.Reset();
    }

    /// <summary>Draws one whole frame.</summary>
    public static void DrawFrame()
    {
        if (Device is null)
            return;
        Device.Begin();
        Camera.Sort();
        for (var i = 0; i < Camera.Live.Count; i++)
        {
            if (!Camera.Live[i].IsCovered)
                Render(Camera.Live[i]);
        }
        ShowWorld();
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i].Camera is null)
                Device.Draw(Canvas.All[i].DrawList);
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
        var isPicture = Quality.Softens && camera.Target is not null;
        var isLarge = isPicture && target!.Width * target.Height > MostSampledPixels;
        if (target is not null)
            target.Samples = isPicture && !isLarge ? SamplesOfPictures : Quality.Samples;
        ViewBuilder.Build(View, camera, target, Quality);
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i].Camera == camera)
                View.Canvases.Add(Canvas.All[i].DrawList);
        }
        Device.Draw(View);
        if (isLarge)
            Soften(target!);
        if (target is not null)
            ImagePasses.Run(camera, target);
    }

    static void Soften(RenderTexture picture)
    {
        var soft = RenderTexture.Borrow(picture.Width, picture.Height);
        Device!.Copy(picture, soft, Smooth);
        Device.Copy(soft, picture, Plain);
        RenderTexture.Return(soft);
    }

    static bool HasCanvases(Camera camera)
    {
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i].Camera == camera)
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
        _world.Resize(width, height);
        _isWorldPending = true;
        return _world;
    }

    static void ShowWorld()
    {
        if (!_isWorldPending)
            return;
        _isWorldPending = false;
        if (!Quality.Softens || (_world!.Width, _world.Height) == Device!.Size)
        {
            Device!.Copy(_world!, null, Quality.Softens ? Smooth : Plain);
            return;
        }
        // Edges are found in the picture as it was drawn, not between its enlarged pixels.
        var soft = RenderTexture.Borrow(_world.Width, _world.Height);
        Device.Copy(_world, soft, Smooth);
        Device.Copy(soft, null, Enlarged);
        RenderTexture.Return(soft);
    }
}
