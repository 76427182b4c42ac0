namespace Engine;

/// <summary>Lets a canvas grow with the window: it always has at least the reference size.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The canvas units that must fit into the window.</summary>
    [field: Bound]
    public Vector2 ReferenceResolution
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = new(1920, 1080);

    /// <summary>How much larger than usual everything is.</summary>
    [field: Bound]
    public float UiScale
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = 1;

    /// <summary>Pixels for one canvas unit.</summary>
    public float PixelsPerUnit =>
        Math.Max(1e-3f, Math.Min(Screen.Main.Width / ReferenceResolution.X, Screen.Main.Height / ReferenceResolution.Y) * UiScale);

    void Fit()
    {
        if (Object is not null)
            Get<Canvas>()?.Fit();
    }
}
