using PlatformUtil = Morvik.PlatformUtil;

/// <summary>
/// The battery saver: covers the game and lowers its frame rate while auto-play hunts. A swipe to the right returns to the game.
/// </summary>
public sealed partial class ButterySafeModeWindow : UIPanel, IPointerDown, IDrag, IPointerUp
{
    const float darkScreenBrightnessValue = 0.01f;
    const int LowFrameRate = 15;

    [Bound] float _dragRatioThreshold = 0.2f;
    [Bound] float _changeToDarkScreenBrightnessTime = 10;
    [Bound] float _disableSwipeImageTime = 5;
    [Bound] Tween _animation = null!;
    [Bound] SceneObject? _swipeImage;

    Camera[] saveMainCameras = [];
    int[] saveMainCameraMasks = [];
    int saveFramerate;
    float saveAudioValume, saveScreenBrightness;
    float totalDragDelta;
    double screenBrightnessProgressTime;

    /// <summary>Raised when the player closes the battery saver and returns to the game.</summary>
    public GameEvent onFinishEvent { get; } = new();

    public bool isCurrentDarkScreenBrightness { get; private set; }

    float Dragged => totalDragDelta / (_dragRatioThreshold * Screen.Main.Width);

    public static ButterySafeModeWindow Create() =>
        UIUtil.CreatePanelUI<ButterySafeModeWindow>("GELM/MainUI/ButterySafeModeWindow", CanvasManager.Layer.Overlay);

    public override bool OnBackKey()
    {
        Object.Destroy();
        return true;
    }

    public override void SelectCancelObject() => Object.Destroy();

    public void OnPointerDown(PointerEvent e)
    {
        ChangeToNormalMode();
        totalDragDelta = 0;
    }

    public void OnDrag(PointerEvent e)
    {
        totalDragDelta = Math.Clamp(totalDragDelta + e.Delta.X, 0, _dragRatioThreshold * Screen.Main.Width);
        _animation.Sample(Dragged);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (Dragged >= 1)
            Object.Destroy();
        else
            _animation.Sample(0);
        ChangeToLowpowerMode();
    }

    protected override void OnCreate() => ShowTitles();

    protected override void OnStart()
    {
        _swipeImage?.Destroy(_disableSwipeImageTime);
        BackupSettings();
        UpdateButteryState();
        UpdateDate();
        ChangeToLowpowerMode();
        SceneManager.inst.graphicConfig.SetBatterySafeSetting();
    }

    protected override void OnUpdate()
    {
        UpdateScreenBrightness();
        UpdateButteryState();
        UpdateDate();
    }

    // Restores the normal brightness while the player uses another program.
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            ChangeToNormalMode();
            return;
        }
        saveScreenBrightness = PlatformUtil.Context.systemScreenBrightness;
        ChangeToLowpowerMode();
    }

    protected override void OnDestroy()
    {
        RestoreSettings();
        onFinishEvent.Raise();
    }

    void BackupSettings()
    {
        saveMainCameras = [.. Camera.All];
        saveMainCameraMasks = Array.ConvertAll(saveMainCameras, camera => camera.Mask);
        foreach (var camera in saveMainCameras)
            camera.Mask = 0;
        saveFramerate = Clock.TargetFrameRate;
        saveAudioValume = AudioMixer.Volume;
        saveScreenBrightness = PlatformUtil.Context.systemScreenBrightness;
        AudioMixer.Volume = 0;
    }

    void RestoreSettings()
    {
        // Restores nothing if the window was closed before its first frame, because the frame rate has not been changed yet.
        if (saveFramerate == 0)
            return;
        for (var i = 0; i < saveMainCameras.Length; i++)
        {
            if (saveMainCameras[i].Exists())
                saveMainCameras[i].Mask = saveMainCameraMasks[i];
        }
        AudioMixer.Volume = saveAudioValume;
        Clock.TargetFrameRate = saveFramerate;
        PlatformUtil.Context.screenBrightness = saveScreenBrightness;
        if (GameSystem.inst.Exists())
            SceneManager.inst.graphicConfig.RevertBatterySafeSetting();
    }

    void ChangeToLowpowerMode()
    {
        ShowSwipeImage(true);
        Clock.TargetFrameRate = LowFrameRate;
    }

    void ChangeToNormalMode()
    {
        ShowSwipeImage(false);
        Clock.TargetFrameRate = saveFramerate;
        SetDarkScreenBrightness(false);
    }

    void ShowSwipeImage(bool isShown)
    {
        if (_swipeImage.Exists())
            _swipeImage.Active = isShown;
    }

    void UpdateScreenBrightness()
    {
        if (isCurrentDarkScreenBrightness)
            return;
        screenBrightnessProgressTime += Clock.Delta;
        if (screenBrightnessProgressTime < _changeToDarkScreenBrightnessTime)
            return;
        SetDarkScreenBrightness(true);
        screenBrightnessProgressTime = 0;
    }
}
