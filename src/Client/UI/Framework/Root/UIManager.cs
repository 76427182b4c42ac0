// The root of the interface: it owns the main screen and decides when that is seen.
public sealed partial class UIManager : Component
{
    public static UIManager inst { get; private set; } = null!;

    public TapEffect tapEffect { get; set; } = null!;
    public PauseFilter pauseFilter { get; set; } = null!;

    // While a shortcut is being set, the own character neither walks nor fights.
    public bool isShortcutRegist { get; set; }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        inst = this;
        tapEffect = TapEffect.Create();
        pauseFilter = PauseFilter.Create(OnPauseClick);
        pauseFilter.Object.Active = false;
        PadInput.inst.pauseFilterAction = OnPadConnectedChanged;
    }

    protected override void OnUpdate()
    {
        CheckMenuKey();
        if (!tapEffect.effectActive && GetTouchBegan(out var tapPos))
            tapEffect.Emit(tapPos);
        if (mainUI is not null && NetManager.inst is { isLogin: true } && PadInput.GetButtonUp(PadInput.ActionType.Pause))
            OnPauseClick();
    }

    // Where a finger, or on a desktop the mouse, went down in this frame.
    public static bool GetTouchBegan(out Vector2 pos)
    {
        pos = default;
        if (!CommonUtilBase.IsTouchDevice)
        {
            if (!Input.WentDown(KeyCode.Mouse0))
                return false;
            pos = Input.MousePosition;
            return true;
        }
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase != TouchPhase.Began)
                continue;
            pos = touch.Position;
            return true;
        }
        return false;
    }

    private static void OnPauseClick() => visibleForPause = !visibleForPause;

    // Whoever loses the pad in a fight needs a moment.
    private static void OnPadConnectedChanged(bool isAttached)
    {
        if (!isAttached && visibleForPause)
            OnPauseClick();
    }
}
