/// <summary>Names of the object layers that the game uses.</summary>
public sealed class MorvikLayerMask
{
    public static readonly MorvikLayerMask inst = new();

    public readonly int DEFAULT = Layers.Find("Default");
    public readonly int GELM = Layers.Find("UI");
    public readonly int UI = Layers.Find("2D UI");
    public readonly int FULLSCREEN_UI = Layers.Find("FullScreen UI");
    public readonly int OVERLAY_UI = Layers.Find("Overlay UI");
    public readonly int PREVIEW = Layers.Find("Preview");
    public readonly int UI_EFFECT = Layers.Find("UIEffect");
    public readonly int GROUND = Layers.Find("Ground");
    public readonly int MOVE_FLOOR = Layers.Find("MoveFloor");
    public readonly int BACKGROUND = Layers.Find("Background");
    public readonly int WORK = Layers.Find("Work");
    public readonly int WATER = Layers.Find("Water");
    public readonly int PLAYER = Layers.Find("Player");
    public readonly int RECEIVE_LIGHT = Layers.Find("ReceiveLight");
    public readonly int ENEMY = Layers.Find("Enemy");
}
