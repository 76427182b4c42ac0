namespace Engine;

/// <summary>
/// Surface on which interface objects are drawn. It is as large as the window, and lies either in front of a camera or on top of
/// everything.
/// </summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> Shown = [];

    readonly CanvasTree _tree;

    public Canvas() => _tree = new(this);

    /// <summary>
    /// All active canvases in drawing order: first those in front of a camera, then the others, each sorted by <see cref="Order"/>.
    /// </summary>
    public static IReadOnlyList<Canvas> All => Shown;

    /// <summary>
    /// Camera in front of which the canvas lies. If null, the canvas lies directly on the screen, and one unit in world coordinates is one
    /// pixel.
    /// </summary>
    [field: Bound]
    public Camera? Camera
    {
        get => field.Exists() ? field : null;
        set
        {
            field = value;
            Sort();
        }
    }

    /// <summary>Distance between the camera and the canvas.</summary>
    [field: Bound]
    public float PlaneDistance { get; set; } = 100;

    /// <summary>Drawing order among canvases of the same type. Canvases with higher numbers are drawn on top.</summary>
    [field: Bound]
    public int Order
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    }

    public LayoutRect Rect => Object.Rect;

    /// <summary>Size of the canvas in canvas units.</summary>
    public Vector2 Size => Rect.SizeDelta;

    /// <summary>Number of pixels in one canvas unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Triangles of the canvas. They are up to date after the layout phase of each frame.</summary>
    public UiDrawList DrawList => _tree.List;

    /// <summary>Number of objects that are drawn or can be clicked.</summary>
    public int GraphicCount => _tree.Count;

    protected override void OnCreate() => Fit();

    protected override void OnEnable()
    {
        if (Shown.Count == 0)
        {
            GameLoop.Add(Phase.Input, FitAll);
            GameLoop.Add(Phase.Layout, UpdateAll);
        }
        Shown.Add(this);
        Sort();
    }

    protected override void OnDisable()
    {
        Shown.Remove(this);
        if (Shown.Count > 0)
            return;
        GameLoop.Remove(Phase.Input, FitAll);
        GameLoop.Remove(Phase.Layout, UpdateAll);
    }

    /// <summary>Updates layout and triangles of all canvases at once. This also happens automatically in each frame.</summary>
    public static void UpdateAll()
    {
        FitAll();
        LayoutPass.Run();
        foreach (var canvas in Shown)
            canvas._tree.Update();
    }

    internal CanvasTree Tree => _tree;

    static void FitAll()
    {
        foreach (var canvas in Shown)
            canvas.Fit();
    }

    static void Sort() => Shown.Sort(static (a, b) =>
        (a.Camera is null).CompareTo(b.Camera is null) is var kind && kind != 0 ? kind : a.Order.CompareTo(b.Order));

    /// <summary>Adapts the canvas to the size of the window and, if it has a camera, to that camera's view.</summary>
    public void Fit()
    {
        Vector2 pixels = new(Screen.Main.Width, Screen.Main.Height);
        var scale = Get<CanvasScaler>()?.PixelsPerUnit ?? 1;
        if (scale != PixelsPerUnit)
        {
            PixelsPerUnit = scale;
            TextChanges.RenewMeshes();
        }
        var rect = Rect;
        var middle = new Vector2(0.5f);
        rect.AnchorMin = middle;
        rect.AnchorMax = middle;
        rect.Pivot = middle;
        rect.SizeDelta = pixels / PixelsPerUnit;
        if (Camera is { } camera)
            FillView(camera, pixels);
        else
            Place(new(pixels / 2, 0), Quaternion.Identity, PixelsPerUnit);
    }

    void FillView(Camera camera, Vector2 pixels)
    {
        var corner = camera.ScreenToWorld(new(0, 0, PlaneDistance));
        var x = camera.ScreenToWorld(new(pixels.X, 0, PlaneDistance)) - corner;
        var y = camera.ScreenToWorld(new(0, pixels.Y, PlaneDistance)) - corner;
        Place(corner + (x + y) / 2, camera.Transform.Rotation, x.Length() / Size.X);
    }

    void Place(Vector3 position, Quaternion rotation, float scale)
    {
        var rect = Rect;
        if (Vector3.DistanceSquared(rect.Position, position) > 1e-10f)
            rect.Position = position;
        if (Math.Abs(Quaternion.Dot(rect.LocalRotation, rotation)) < 0.9999999f)
            rect.LocalRotation = rotation;
        if (rect.LocalScale.X != scale)
            rect.LocalScale = new(scale);
    }
}
