/// <summary>Shows an event on a map through a separate camera, and then returns to the player's view.</summary>
public sealed partial class EventCameraComponent : Component
{
    public enum ZoomType { Not, ZoomOut, ZoomIn }

    /// <summary>When the event camera's view ends: after a time, or together with the event.</summary>
    public enum PlayType { Time, Notice }

    const int Waiting = -10, Ended = -5;

    // The event camera shows only the map, without characters.
    static readonly int SeenLayers = Layers.Mask("Default", "Ground", "Background", "MoveFloor", "Water");

    [Bound] public PlayType playType;
    [Bound] public bool isEventEndedDestroy;
    [Bound] public float eventPlayTime = 10;

    /// <summary>Set to true to start the event camera.</summary>
    [Bound] public bool eventStart;

    Camera camera = null!;
    Vector3 camLookAt;
    double eventStartTime;

    /// <summary>Time at which the camera was first started. Zoom and shake run only once, even if the event repeats.</summary>
    double? firstStartTime;
    int? uiCameraBeforeDepth;

    public bool isEventing { get; private set; }

    static Camera? uiCamera => CanvasManager.instance?.uiCamera;

    public void End()
    {
        if (!isEventing)
            return;
        isEventing = false;
        camera.Order = Ended;
        camera.Enabled = false;
        ReturnInterface();
        if (isEventEndedDestroy)
            Object.Destroy();
    }

    protected override void OnCreate()
    {
        camera = Object.GetOrAdd<Camera>();
        camera.Order = Waiting;
        camera.Mask = SeenLayers;
        camera.Enabled = false;
        camLookAt = Transform.Position;
        zoomDefaultValue = camera.FieldOfView;
    }

    protected override void OnFixedStep()
    {
        if (eventStart)
            Begin();
        if (!isEventing)
            return;
        if (playType == PlayType.Time && Clock.Now >= eventStartTime + eventPlayTime)
        {
            End();
            return;
        }
        Zoom();
        if (isCameraShake)
            Shake();
    }

    protected override void OnLateUpdate()
    {
        if (isCameraShake && isEventing)
            ShowShake();
    }

    // Restores the interface, because players can leave a map while its event is playing.
    protected override void OnDestroy() => ReturnInterface();

    void Begin()
    {
        eventStart = false;
        isEventing = true;
        eventStartTime = Clock.Now;
        firstStartTime ??= eventStartTime;
        camLookAt = Transform.Position;
        camera.Order = 1 + (Camera.Main?.Order ?? Math.Max(0, Camera.All.Where(other => other.Object.Tag != "UI").Select(other => other.Order).DefaultIfEmpty().Max()));
        camera.Clear = ClearMode.Sky;
        camera.Enabled = true;
        UIUtil.Visible(UIManager.inst?.overheadRoot, false);
        if (uiCamera is { } canvas && uiCameraBeforeDepth is null)
        {
            uiCameraBeforeDepth = canvas.Order;
            canvas.Order = Math.Max(canvas.Order, camera.Order + 1);
        }
    }

    void ReturnInterface()
    {
        if (uiCameraBeforeDepth is not null)
            UIUtil.Visible(UIManager.inst?.overheadRoot, true);
        if (uiCameraBeforeDepth is { } order && uiCamera.Exists())
            uiCamera.Order = order;
        uiCameraBeforeDepth = null;
    }
}
