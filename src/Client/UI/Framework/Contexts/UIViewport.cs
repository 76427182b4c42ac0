namespace GELM;

/// <summary>Shows the picture of a camera in a rectangle of the interface.</summary>
public class UIViewport : Component
{
    [Bound] Camera? viewCamera;
    [Bound] Camera? canvasCamera;
    [Bound] Transform? topLeft;
    [Bound] Transform? bottomRight;
    [Bound] float fullSize = 1;

    public Camera? ViewCamera
    {
        get => viewCamera;
        set => viewCamera = value;
    }

    public Camera? CanvasCamera
    {
        get => canvasCamera;
        set => canvasCamera = value;
    }

    public Transform? TopLeft
    {
        get => topLeft;
        set => topLeft = value;
    }

    public Transform? BottomRight
    {
        get => bottomRight;
        set => bottomRight = value;
    }

    /// <summary>
    /// Half the height of the area that the camera shows in a rectangle as high as the screen. A smaller rectangle shows a proportionally
    /// smaller area.
    /// </summary>
    public float FullSize
    {
        get => fullSize;
        set => fullSize = value;
    }

    protected override void OnStart()
    {
        viewCamera ??= Get<Camera>();
        canvasCamera ??= CanvasManager.instance.uiCamera;
    }

    protected override void OnLateUpdate()
    {
        if (topLeft is null || bottomRight is null || !viewCamera.Exists())
            return;
        var screen = new Vector2(Screen.Main.Width, Screen.Main.Height);
        var upper = ScreenSpace.FromWorld(topLeft.Position, canvasCamera) / screen;
        var lower = ScreenSpace.FromWorld(bottomRight.Position, canvasCamera) / screen;
        viewCamera.Viewport = new(upper.X, lower.Y, lower.X - upper.X, upper.Y - lower.Y);
        viewCamera.OrthographicSize = fullSize * viewCamera.Viewport.Height;
    }
}
