namespace Engine;

/// <summary>
/// Keeps the screen's image while the 3D world behind a window stands still, so that only changed parts of the interface are drawn again.
/// </summary>
static class RestingScreen
{
    static readonly List<PaintedList> Painted = [];
    static RenderTexture? _picture;
    static bool _isDisturbed, _isKept;

    /// <summary>Texture on which the interface is drawn; null if it is drawn directly on the screen.</summary>
    public static RenderTexture? Target { get; private set; }

    /// <summary>Reports that something other than the interface is drawn, so that this frame and the next are drawn completely.</summary>
    public static void Disturb() => _isDisturbed = true;

    /// <summary>Begins to draw the interface on the kept image, whose 3D world has not changed.</summary>
    public static void Begin()
    {
        var mayKeep = !_isDisturbed && Graphics.Quality.Softens;
        _isDisturbed = false;
        if (!mayKeep)
            return;
        var (width, height) = Graphics.Device!.Size;
        _isKept &= _picture is not null && (_picture.Width, _picture.Height) == (width, height);
        _picture ??= new(width, height, "resting screen", hasDepth: false);
        _picture.Resize(width, height);
        _picture.Part = FindChanges() is { } changes && _isKept ? changes.ToPixels(width, height) : null;
        _isKept = true;
        Target = _picture;
    }

    /// <summary>Shows the kept image on the screen.</summary>
    public static void Show()
    {
        if (Target is null)
        {
            _isKept = false;
            return;
        }
        Target = null;
        Graphics.Device!.Copy(_picture, null, WorldPicture.Plain);
    }

    public static void Reset()
    {
        _picture?.Destroy();
        _picture = null;
        Target = null;
        Painted.Clear();
        _isDisturbed = false;
        _isKept = false;
    }

    /// <summary>Returns the part of the screen in which canvases have changed; null if that may be the whole screen.</summary>
    static ScreenPart? FindChanges()
    {
        ScreenPart? changes = new ScreenPart();
        var count = 0;
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (!IsOnScreen(Canvas.All[i]))
                continue;
            if (count == Painted.Count)
                Painted.Add(new());
            changes = Painted[count++].Update(Canvas.All[i].DrawList, changes);
        }
        if (count == Painted.Count)
            return changes;
        Painted.RemoveRange(count, Painted.Count - count);
        return null;
    }

    static bool IsOnScreen(Canvas canvas) => canvas.Camera is not { } camera || camera is { Target: null, IsCovered: false } && Camera.Live.Contains(camera);
}
