public static partial class UIUtil
{
    public enum DockType { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

    public const float DefaultFadeSec = 0.25f;

    public static readonly Color
        DefaultTintColor = Color.Rgb(0x131A33, 0.62f),
        DefaultSelectColor = new(1, 1, 1),
        DefaultNonSelectColor = new(0.8f, 0.8f, 0.8f),
        DefaultAvailableColor = new(1, 1, 1),
        DefaultUnavailableColor = new(0.5f, 0.5f, 0.5f),
        DefaultBlurColor = new(0.55f, 0.55f, 0.55f);

    /// <summary>
    /// GetTextWithEllipsis includes its width when it measures what fits.
    /// </summary>
    public static readonly string ellipsis = "...";

    /// <summary>
    /// Shared buffer for the four corners of a rectangle. IsPointInsideRect overwrites it for each
    /// rectangle it tests, so don't keep values in it between calls.
    /// </summary>
    public static readonly Vector3[] localCorners = new Vector3[4];

    public static Vector2 minCanvasSize => new(1920, 1080);
}
