using static PadInput;

namespace GELM.Preview;

/// <summary>The panel that shows a previewed model. The player can turn, move and zoom the model by touch, mouse or pad.</summary>
public class PreviewPanel : Component, IDrag
{
    const float SameSize = 1e-10f;

    [Bound] RawImage? _renderImage;
    float moveDelta, zoomDelta, rotateDelta, _scale;

    public RawImage renderImage => _renderImage.Exists() ? _renderImage : _renderImage = Get<RawImage>()!;
    [field: Bound] public Button? resetButton { get; }
    public Engine.LayoutRect layoutRect => renderImage.Rect;

    public RenderTexture? renderTexture { get; private set; }
    public Vector2 renderTexSize { get; private set; }

    public GameEvent<RenderTexture?> onRenderTextureUpdated { get; } = new();
    public GameEvent<float> onRotate { get; } = new();
    public GameEvent<float> onMove { get; } = new();
    public GameEvent<float> onZoom { get; } = new();
    public GameEvent onClickReset { get; } = new();

    protected override void OnCreate()
    {
        resetButton?.OnClick.Add(OnClickResetButton);
        renderImage.Enabled = false;
    }

    protected override void OnDestroy()
    {
        if (renderImage.Exists())
        {
            renderImage.Enabled = false;
            renderImage.Texture = null;
        }
        if (renderTexture.Exists())
        {
            onRenderTextureUpdated.Raise(null);
            renderTexture.Destroy();
        }
        onRenderTextureUpdated.Clear();
        onRotate.Clear();
        onMove.Clear();
        onZoom.Clear();
        onClickReset.Clear();
    }

    public void OnClickResetButton() => onClickReset.Raise();

    protected override void OnUpdate()
    {
        UpdateRenderTexture(renderImage.Rect.Size());
        // Uses keys, wheel and pad only if there is no drag or pinch in this frame.
        if (zoomDelta == 0)
            zoomDelta = GetZoomValueKeyMouse();
        if (rotateDelta == 0)
            rotateDelta = GetRotateValueKeyMouse();
        if (moveDelta == 0)
            moveDelta = GetMoveValueKeyMouse();
        Raise(onMove, ref moveDelta);
        Raise(onZoom, ref zoomDelta);
        Raise(onRotate, ref rotateDelta);
        if (resetButton.Exists() && resetButton.IsActive && GetResetValueKeyMouse())
            onClickReset.Raise();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsPinch())
            zoomDelta = GetPinchDistanceDiff();
        else if (MathF.Abs(e.Delta.X) > MathF.Abs(e.Delta.Y))
            rotateDelta = e.Delta.X / Screen.Main.Width;
        else
            moveDelta = e.Delta.Y / Screen.Main.Height;
    }

    /// <summary>Creates the texture for the preview, with no more pixels than the panel has on the screen.</summary>
    public RenderTexture CreateRenderTexture(Vector2 imageSize)
    {
        var size = SceneManager.inst.Exists() ? SceneManager.inst.graphicConfig.GetImageSize(imageSize) : imageSize;
        size = Vector2.Min(size, imageSize * CanvasManager.instance.canvasToScreenScale);
        return new((int)MathF.Round(size.X), (int)MathF.Round(size.Y), "preview");
    }

    void UpdateRenderTexture(Vector2 size)
    {
        var scale = CanvasManager.instance.canvasToScreenScale;
        if (size.LengthSquared() <= 1 || renderTexture.Exists() && scale == _scale && Vector2.DistanceSquared(size, renderTexSize) < SameSize)
            return;
        _scale = scale;
        renderImage.Texture = null;
        renderTexture?.Destroy();
        renderTexSize = size;
        renderTexture = CreateRenderTexture(size);
        renderImage.Texture = renderTexture;
        renderImage.Enabled = true;
        onRenderTextureUpdated.Raise(renderTexture);
    }

    static void Raise(GameEvent<float> listeners, ref float delta)
    {
        if (delta == 0)
            return;
        listeners.Raise(delta);
        delta = 0;
    }

    public bool IsPinch() => Input.Touches.Count > 1 && IsInRange(Input.Touches[0].Position) && IsInRange(Input.Touches[1].Position);

    /// <summary>Change of the distance between two fingers since the last frame, as a fraction of the screen's height.</summary>
    public float GetPinchDistanceDiff()
    {
        if (Input.Touches.Count < 2)
            return 0;
        var a = Input.Touches[0];
        var b = Input.Touches[1];
        return (Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Movement, b.Position - b.Movement)) / Screen.Main.Height;
    }

    public bool IsInRange(Vector2 screenPoint) => ScreenSpace.IsOn(renderImage.Rect, screenPoint, CanvasManager.instance.uiCamera);

    // Zoom speed from keys and mouse wheel. A wheel step has the same effect at every frame rate. Outside the panel, the wheel is ignored,
    // because it scrolls lists there. A stick that selects rows does not zoom as well.
    public float GetZoomValueKeyMouse() => Input.Scroll != Vector2.Zero && !IsInRange(Input.MousePosition) ? 0
        : CanvasManager.instance.isStickInList && PadInput.GetValue(ActionStickType.Move) != Vector2.Zero ? 0
        : PadInput.GetValue(ActionAxisType.PreviewZoom) * -10 * (Input.Scroll != Vector2.Zero ? PreviewSpace.GestureTime : (float)Clock.Delta);

    public float GetRotateValueKeyMouse() => -PadInput.GetValue(ActionAxisType.PreviewRotateX) * (float)Clock.Delta;

    public float GetMoveValueKeyMouse() => PadInput.GetValue(ActionAxisType.PreviewMoveY) * (float)Clock.Delta;

    public bool GetResetValueKeyMouse() => GetButtonUp(ActionType.PreviewReset);
}
