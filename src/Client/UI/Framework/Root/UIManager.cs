/// <summary>Root of the interface. It owns the main screen and controls its visibility.</summary>
public sealed partial class UIManager : Component
{
    public static UIManager inst { get; private set; } = null!;

    public TapEffect tapEffect { get; set; } = null!;
    public PauseFilter pauseFilter { get; set; } = null!;

    /// <summary>
    /// Whether the player is assigning a slot of the shortcut bar. The character neither moves nor fights during that time.
    /// </summary>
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

    /// <summary>Returns whether a touch (or a mouse click on desktops) began in this frame, and its position.</summary>
    public static bool GetTouchBegan(out Vector2 pos)
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase != TouchPhase.Began)
                continue;
            pos = touch.Position;
            return true;
        }
        pos = Input.MousePosition;
        return !CommonUtilBase.IsTouchDevice && Input.WentDown(KeyCode.Mouse0);
    }

    static void OnPauseClick() => visibleForPause = !visibleForPause;

    // Pauses the game when the pad is disconnected, since the player could not react in a fight.
    static void OnPadConnectedChanged(bool isAttached)
    {
        if (!isAttached && visibleForPause)
            OnPauseClick();
    }
}
