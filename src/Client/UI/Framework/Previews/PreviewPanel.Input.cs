/*
 * Measures pinch, zoom, turn and move input for a single frame. Axis values are multiplied by the
 * frame time, so a held key or stick acts at the same speed at every frame rate.
 */
using static PadInput;

namespace GELM.Preview;

public partial class PreviewPanel
{
    /// <summary>
    /// Both of the first two fingers must be on the image.
    /// </summary>
    public bool IsPinch() => Input.Touches.Count > 1 && IsInRange(Input.Touches[0].Position) && IsInRange(Input.Touches[1].Position);

    /// <summary>How much farther apart two fingers are than before, in heights of the screen.</summary>
    public float GetPinchDistanceDiff()
    {
        if (Input.Touches.Count < 2)
            return 0;
        var (a, b) = (Input.Touches[0], Input.Touches[1]);
        // Position minus movement is the earlier position. Fingers now 508 pixels apart and 400
        // before give 0.1 on a screen 1080 high; closing fingers give a negative value.
        return (Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Movement, b.Position - b.Movement)) / Screen.Main.Height;
    }

    public bool IsInRange(Vector2 screenPoint) => ScreenSpace.IsOn(renderImage.Rect, screenPoint, CanvasManager.instance.uiCamera);

    public float GetZoomValueKeyMouse() => PadInput.GetValue(ActionAxisType.PreviewZoom) * -10 * (float)Clock.Delta;

    public float GetRotateValueKeyMouse() => -PadInput.GetValue(ActionAxisType.PreviewRotateX) * (float)Clock.Delta;

    public float GetMoveValueKeyMouse() => PadInput.GetValue(ActionAxisType.PreviewMoveY) * (float)Clock.Delta;

    public bool GetResetValueKeyMouse() => GetButtonUp(ActionType.PreviewReset);
}
