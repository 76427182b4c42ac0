namespace Engine;

/// <summary>
/// Everything that one camera sees, prepared for the drawing device. The same object is used for one camera after another.
/// </summary>
public sealed class DrawView
{
    /// <summary>
    /// Greatest distance in metres at which outlines are drawn, for each row of pixels in the image and a field of view of 90 degrees.
    /// Farther away, outlines would be less than half a pixel wide and break into dots.
    /// </summary>
    const float OutlineReach = 0.0125f;

    /// <summary>
    /// Distance in metres up to which outlines keep an even width. If the resolution is too low to draw outlines up to this distance, there
    /// are none at all.
    /// </summary>
    const float EvenOutlines = 18.75f;

    /// <summary>Greatest distance in metres at which outlines are drawn, however high the resolution is.</summary>
    const float LongestOutlineReach = 45;

    internal readonly DrawQueue Queue = new(), ShadowQueue = new();

    /// <summary>Number that increases with each view, so that the bones of each model are written only once for a view.</summary>
    internal int Number { get; private set; }

    /// <summary>Texture on which the view is drawn; null for the screen.</summary>
    public RenderTexture? Target { get; private set; }

    /// <summary>Part of the target on which the view is drawn: left, bottom, width and height in pixels.</summary>
    public (int X, int Y, int Width, int Height) Pixels { get; private set; }

    public ClearMode Clear { get; private set; }
    public Color Background { get; private set; }

    /// <summary>Whether meshes get their dark outlines in this view.</summary>
    public bool HasOutlines { get; private set; }

    /// <summary>Whether the shadow map of an earlier frame is used again.</summary>
    public bool KeepsShadows { get; internal set; }

    public ViewLight Light;

    /// <summary>Canvases that are drawn behind the objects of this view.</summary>
    public List<UiDrawList> Canvases { get; } = [];

    /// <summary>Draw calls in order: for the image, and for the shadow map.</summary>
    public List<DrawBatch> Batches { get; } = [];
    public List<DrawBatch> Shadows { get; } = [];

    /// <summary>Data of all meshes and bones for the graphics card, in units of four floats.</summary>
    public Vector4[] Data { get; private set; } = new Vector4[4096];
    public int DataCount { get; private set; }

    internal void Start(Camera camera, RenderTexture? target, DrawQuality quality)
    {
        Number++;
        DataCount = 0;
        Target = target;
        var (width, height) = target is null ? (Screen.Main.Width, Screen.Main.Height) : (target.Width, target.Height);
        var part = camera.Viewport;
        var left = (int)MathF.Round(part.X * width);
        var bottom = (int)MathF.Round(part.Y * height);
        Pixels = (left, bottom, (int)MathF.Round((part.X + part.Width) * width) - left, (int)MathF.Round((part.Y + part.Height) * height) - bottom);
        Clear = camera.Clear;
        Background = camera.Background;
        HasOutlines = quality.Outlines && !camera.IsOrthographic;
        var reach = Pixels.Height * OutlineReach / Projections.Slope(camera.FieldOfView);
        Queue.OutlineReach = reach < EvenOutlines ? 0 : MathF.Min(LongestOutlineReach, reach);
        Canvases.Clear();
    }

    /// <summary>Reserves space in the data and returns the index where it begins.</summary>
    internal int Reserve(int units)
    {
        if (DataCount + units > Data.Length)
        {
            var larger = new Vector4[Math.Max(Data.Length * 2, DataCount + units)];
            Data.AsSpan(0, DataCount).CopyTo(larger);
            Data = larger;
        }
        DataCount += units;
        return DataCount - units;
    }

    internal void Finish()
    {
        ShadowQueue.Finish(Shadows, this);
        Queue.Finish(Batches, this);
    }
}
