namespace Engine;

/// <summary>What one camera sees, ready for the drawing device. Used again for every camera.</summary>
public sealed class DrawView
{
    /// <summary>Times the rows of pixels, by the slope of sight: the distance from which on a dark edge is thinner than half a pixel, and falls into dots.</summary>
    const float OutlineReach = 0.0125f;

    /// <summary>Up to here edges look equally wide. Pictures too coarse for that have none.</summary>
    const float EvenOutlines = 18.75f;

    /// <summary>Nor is an edge drawn farther off, however fine the picture.</summary>
    const float LongestOutlineReach = 45;

    internal readonly DrawQueue Queue = new(), ShadowQueue = new();

    /// <summary>Grows with every view, so that bones are written once for each.</summary>
    internal int Number { get; private set; }

    /// <summary>Where it is drawn; none is the screen.</summary>
    public RenderTexture? Target { get; private set; }

    /// <summary>The part of the target: left, bottom, width and height in pixels.</summary>
    public (int X, int Y, int Width, int Height) Pixels { get; private set; }

    public ClearMode Clear { get; private set; }
    public Color Background { get; private set; }

    /// <summary>Whether outlined things get their dark edge.</summary>
    public bool HasOutlines { get; private set; }

    /// <summary>Whether the shadow map of an earlier frame is used again.</summary>
    public bool KeepsShadows { get; internal set; }

    public ViewLight Light;

    /// <summary>Interface lists that lie behind the objects.</summary>
    public List<UiDrawList> Canvases { get; } = [];

    /// <summary>The draw calls in their order, and those that fill the shadow map.</summary>
    public List<DrawBatch> Batches { get; } = [];
    public List<DrawBatch> Shadows { get; } = [];

    /// <summary>Records and bones, in units of four floats.</summary>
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

    /// <summary>Makes room in the data and says where it begins.</summary>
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
