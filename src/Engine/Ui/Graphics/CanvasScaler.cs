namespace Engine;

/// <summary>Scales a canvas with the window, so that the reference size always fits into it.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>Size in canvas units that always fits into the window.</summary>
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

    /// <summary>Additional factor by which the whole interface is enlarged.</summary>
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

    /// <summary>Number of pixels in one canvas unit.</summary>
    public float PixelsPerUnit =>
        Math.Max(1e-3f, Math.Min(Screen.Main.Width / ReferenceResolution.X, Screen.Main.Height / ReferenceResolution.Y) * UiScale);

    void Fit()
    {
        if (Object is not null)
            Get<Canvas>()?.Fit();
    }
}
