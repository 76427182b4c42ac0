namespace Engine;

/// <summary>The screen while the world behind a window rests. It is kept, and only the part that changes is painted anew.</summary>
static class RestingScreen
{
    static readonly List<PaintedList> Painted = [];
    static RenderTexture? _picture;
    static bool _isDisturbed, _isKept;

    /// <summary>Where the interface is painted; none is the screen itself.</summary>
    public static RenderTexture? Target { get; private set; }

    /// <summary>Something other than the interface is drawn on the screen, which has to be painted as a whole now and next time.</summary>
    public static void Disturb() => _isDisturbed = true;

    /// <summary>Begins a screen above a world that has not changed.</summary>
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

    /// <summary>Shows what was painted since <see cref="Begin"/>.</summary>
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

    /// <summary>The part of the screen on which any canvas changed, or none if that may be everywhere.</summary>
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
