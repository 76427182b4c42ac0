namespace Engine;

/// <summary>
/// Texture on which the 3D world is drawn before it is shown on the screen. It may be smaller than the screen, have its edges smoothed, or
/// be kept for several frames.
/// </summary>
static class WorldPicture
{
    /// <summary>Material that copies an image unchanged.</summary>
    public static readonly Material Plain = new("Copy");
    static readonly Material Smooth = new("Copy Smooth"), Sharp = new("Copy Sharp"), Enlarged = new("Copy Enlarged");
    static readonly Material Black = MakeBlack();
    static RenderTexture? _drawn, _kept;
    static (Camera Camera, DrawQuality Quality, int Width)? _keptFor;
    static Camera? _camera;
    static bool _isPending;

    /// <summary>Whether any part of the 3D world was drawn in this frame.</summary>
    public static bool IsNew { get; private set; }

    public static void Begin() => IsNew = false;

    /// <summary>
    /// Returns the texture on which a camera draws the 3D world. It is needed because the screen itself has no depth buffer.
    /// </summary>
    public static RenderTexture For(Camera camera)
    {
        IsNew = true;
        RestingScreen.Disturb();
        var scale = Graphics.Quality.Scale * Graphics.RenderScale;
        var (width, height) = Graphics.Device!.Size;
        width = Math.Max(1, (int)(width * scale));
        height = Math.Max(1, (int)(height * scale));
        _drawn ??= new(width, height, "world");
        _drawn.Resize(width, height);
        if (!_isPending && camera.Viewport != Viewport.Whole)
            Graphics.Device.Copy(Texture.White, _drawn, Black);
        // An image on which several cameras draw cannot be kept for one of them.
        _camera = _isPending ? null : camera;
        _isPending = true;
        _keptFor = null;
        return _drawn;
    }

    /// <summary>
    /// Shows the previous image of a camera again if the camera has nothing new to draw. Returns false if it has, or if the image has the
    /// wrong size or quality.
    /// </summary>
    public static bool ShowAgain(Camera camera)
    {
        if (!camera.IsResting || _keptFor != (camera, Graphics.Quality, Graphics.Device!.Size.Width) || _kept!.Height != Graphics.Device.Size.Height)
            return false;
        _isPending = true;
        return true;
    }

    /// <summary>Copies the image of the 3D world to the screen, if it has changed since the last call.</summary>
    public static void Show()
    {
        if (!_isPending)
            return;
        _isPending = false;
        if (_keptFor is null && _camera is { IsResting: true })
            Keep(_camera);
        if (_keptFor is null)
        {
            Finish(RestingScreen.Target);
            return;
        }
        RestingScreen.Begin();
        Graphics.Device!.Copy(_kept, RestingScreen.Target, Plain);
    }

    public static void Reset()
    {
        _drawn?.Destroy();
        _kept?.Destroy();
        _drawn = null;
        _kept = null;
        _keptFor = null;
        _camera = null;
        _isPending = false;
    }

    static Material MakeBlack()
    {
        var black = new Material("Copy Tint");
        black.Set("_Color", Color.Black);
        return black;
    }

    static void Keep(Camera camera)
    {
        var (width, height) = Graphics.Device!.Size;
        _kept ??= new(width, height, "kept world", hasDepth: false);
        _kept.Resize(width, height);
        Finish(_kept);
        _keptFor = (camera, Graphics.Quality, width);
    }

    static void Finish(RenderTexture? target)
    {
        var device = Graphics.Device!;
        if (!Graphics.Quality.Softens || (_drawn!.Width, _drawn.Height) == device.Size)
        {
            device.Copy(_drawn!, target, Graphics.Quality.Softens ? Smooth : Plain);
            return;
        }
        // Smooths the edges before the image is enlarged, because they are harder to find afterwards.
        var soft = RenderTexture.Borrow(_drawn.Width, _drawn.Height);
        device.Copy(_drawn, soft, Sharp);
        device.Copy(soft, target, Enlarged);
        RenderTexture.Return(soft);
    }
}
