/// <summary>The root of the interface: it owns the main screen and decides when that is seen.</summary>
public sealed partial class UIManager : Component
{
    public static UIManager inst { get; private set; } = null!;

    public TapEffect tapEffect { get; set; } = null!;
    public PauseFilter pauseFilter { get; set; } = null!;

    /// <summary>While a shortcut is being set, the own character neither walks nor fights.</summary>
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
        CheckWindowKeys();
        if (!tapEffect.effectActive && GetTouchBegan(out var tapPos))
            tapEffect.Emit(tapPos);
        if (mainUI is not null && NetManager.inst is { isLogin: true } && PadInput.GetButtonUp(PadInput.ActionType.Pause))
            OnPauseClick();
    }

    /// <summary>Where a finger, or on a desktop the mouse, went down in this frame.</summary>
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

    static void OnPauseClick() => visibleForPause = !visibleForPause;

    // Losing the pad in a fight takes a moment to get over.
    static void OnPadConnectedChanged(bool isAttached)
    {
        if (!isAttached && visibleForPause)
            OnPauseClick();
    }
}
