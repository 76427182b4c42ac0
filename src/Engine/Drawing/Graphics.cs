namespace Engine;

/// <summary>Draws each frame: first the cameras in their order, then the canvases that lie on top of everything.</summary>
public static class Graphics
{
    const int SamplesOfPictures = 4;

    /// <summary>
    /// Number of pixels above which the edges of an image inside a window are smoothed afterwards. For large images, this takes half as
    /// long as drawing several samples for each pixel.
    /// </summary>
    const int MostSampledPixels = 70_000;

    static readonly DrawView View = new();
    static readonly Material Smooth = new("Copy Smooth");

    /// <summary>Device that draws the frames; null if none is in use.</summary>
    public static IDrawDevice? Device { get; private set; }

    /// <summary>Current quality of the 3D world. <see cref="AutoQuality"/> adapts it to the speed of the machine.</summary>
    public static DrawQuality Quality { get; set; } = DrawQuality.High;

    /// <summary>
    /// Resolution of the 3D world as a share of the screen's height, chosen by the player. The interface is always drawn at full
    /// resolution.
    /// </summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>Draws every frame of the game on this device from now on.</summary>
    public static void Start(IDrawDevice device)
    {
        Device = device;
        GlyphAtlas.Renew();
        GameLoop.Remove(Phase.Draw, DrawFrame);
        GameLoop.Add(Phase.Draw, DrawFrame);
    }

    /// <summary>Removes the device and restores the initial settings.</summary>
    public static void Reset()
    {
        RenderTexture.DropSpare();
        WorldPicture.Reset();
        RestingScreen.Reset();
        Device = null;
        Quality = DrawQuality.High;
        RenderScale = 1;
        AutoQuality.Reset();
        SceneSettings.Reset();
    }

    /// <summary>Draws a frame. Nothing is drawn while the window is minimised, unless a coroutine needs the frame.</summary>
    public static void DrawFrame()
    {
        if (Device is null)
            return;
        Device.Begin();
        WorldPicture.Begin();
        if (Screen.Main.IsMinimised && !TaskRunner.IsFrameAwaited)
            return;
        Camera.Sort();
        for (var i = 0; i < Camera.Live.Count; i++)
        {
            if (!Camera.Live[i].IsCovered && !WorldPicture.ShowAgain(Camera.Live[i]))
                Render(Camera.Live[i]);
        }
        WorldPicture.Show();
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i].Camera is null)
                Device.Draw(Canvas.All[i].DrawList, RestingScreen.Target);
        }
        RestingScreen.Show();
    }

    /// <summary>Draws the image of one camera.</summary>
    internal static void Render(Camera camera)
    {
        if (Device is null || camera.Target is { IsDestroyed: true })
            return;
        var hasCanvases = HasCanvases(camera);
        if (camera.Target is null && hasCanvases)
            WorldPicture.Show();
        var target = camera.Target ?? (hasCanvases ? RestingScreen.Target : WorldPicture.For(camera));
        // Smooths the edges of images inside windows too.
        var isSoftened = Quality.Softens && camera is { Target: not null, Clear: ClearMode.Sky or ClearMode.Color } && target!.Width * target.Height > MostSampledPixels;
        var drawn = isSoftened ? RenderTexture.Borrow(target!.Width, target.Height, hasDepth: true) : target;
        drawn?.Samples = Quality.Softens && camera.Target is not null && !isSoftened ? SamplesOfPictures : Quality.Samples;
        ViewBuilder.Build(View, camera, drawn, Quality);
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i].Camera == camera)
                View.Canvases.Add(Canvas.All[i].DrawList);
        }
        if (camera.Target is null && View.Batches.Count > 0)
            RestingScreen.Disturb();
        Device.Draw(View);
        if (isSoftened)
        {
            Device.Copy(drawn, target, Smooth);
            RenderTexture.Return(drawn!);
        }
        if (target is not null && target != RestingScreen.Target)
            ImagePasses.Run(camera, target);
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
}
