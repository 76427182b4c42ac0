/// <summary>The part of the screen behind everything, where fingers turn the camera.</summary>
public sealed partial class TouchScreen : UIPanel
{
    /// <summary>Raised with the place of the screen that was tapped.</summary>
    public GameEvent<Vector2> onTap { get; } = new();

    public static TouchScreen Create() => UIUtil.CreatePanelUI<TouchScreen>("GELM/MainUI/TouchPanel", CanvasManager.Layer.TouchPanel);

    public override bool SetFocus(bool isOn) => false;
}
