/// <summary>
/// Owns the canvases of the interface and their ordered layers, and decides which panel has the focus, the pad's cursor and the back key.
/// </summary>
[HookOrder(Late = 900)]
public sealed partial class CanvasManager : Component
{
    static CanvasManager? _instance;

    /// <summary>
    /// Builds the interface at the first access, and again if the previous manager was destroyed.
    /// </summary>
    public static CanvasManager instance => _instance.Exists() ? _instance : Create();

    [field: Bound] public Canvas canvas { get; } = null!;
    [field: Bound] public Canvas overlayCanvas { get; } = null!;
    [field: Bound] public Camera uiCamera { get; } = null!;
    [field: Bound] public EventSystem eventSystem { get; } = null!;

    public Vector2 canvasSize => canvas.Size;
    /// <summary>
    /// Screen pixels per canvas unit: a screen 3840 wide with a canvas 1920 wide gives 2.
    /// </summary>
    public float canvasToScreenScale => Screen.Main.Width / canvasSize.X;
    public float screenToCanvasScale => canvasSize.X / Screen.Main.Width;
    public float canvasToDeviceScreenScale => canvasToScreenScale;
    public float deviceScreenToCanvasScale => screenToCanvasScale;

    static CanvasManager Create()
    {
        var made = Templates.Create("GELM/GELM")
            ?? throw new InvalidOperationException($"The interface cannot start: '{Templates.Folder}' has no GELM/GELM.xml. Build the content anew.");
        made.KeepAcrossScenes();
        return _instance = made.Get<CanvasManager>()!;
    }

    protected override void OnCreate()
    {
        // Already set here, so that code running before Create returns finds this manager instead
        // of building another.
        _instance = this;
        Scenes.Unloading += OnSceneUnloaded;
        Object.Add<PadInput>();
    }

    protected override void OnDestroy() => Scenes.Unloading -= OnSceneUnloaded;

    protected override void OnLateUpdate()
    {
        UpdateMode();
        // Drops panels that were destroyed without UnregistPanel, before RestWorld searches the
        // same lists for a window that fills the screen.
        foreach (var info in _layerList)
            info.panelList.RemoveAll(static panel => !panel.Exists());
        UpdateBackKey();
        UpdateForwardPanel();
        _focusOrder.Clear();
        UpdateCursor();
        RestWorld();
    }

    /// <summary>
    /// Has to be called after the safe area or the screen size changes, because SafeRect,
    /// IgnoreSafeArea and SafeRectCanvas read them only in Set, not in each frame.
    /// </summary>
    public void UpdateCanvasSize()
    {
        foreach (var part in Object.GetAllBelow<ISafeAreaUser>())
            part.Set();
    }
}
