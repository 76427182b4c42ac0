/// <summary>Counts who waits for the server and shows the overlay as long as somebody does. One delete ends all of them.</summary>
public sealed class ConnectingDialogControl : Component
{
    const float UI_UPDATE_INTERVAL = 0.7f;

    static ConnectingDialogControl? _inst;

    ConnectingDialog? uiInstance;
    double uiNextUpdate, imageChangeTime;
    int count;

    public static ConnectingDialogControl inst
    {
        get
        {
            if (_inst.Exists())
                return _inst;
            var holder = new SceneObject(nameof(ConnectingDialogControl));
            holder.KeepAcrossScenes();
            return _inst = holder.Add<ConnectingDialogControl>();
        }
    }

    public bool exist => count > 0;

    /// <summary>The window below takes presses and keeps them until this wait is over.</summary>
    public bool letsPress { get; set; }

    bool isShown => uiInstance.Exists() && uiInstance.Object.Active;

    public void Create(float? imageDelay = null)
    {
        if (count < 1)
            imageChangeTime = Clock.Now + (imageDelay ?? ConstData.connectDialogShowDelay);
        count++;
    }

    public void Delete()
    {
        count = 0;
        letsPress = false;
    }

    public void Reset()
    {
        Delete();
        if (isShown)
            SetUiActive(false);
    }

    public void SetUiActive(bool active)
    {
        if (!uiInstance.Exists())
            uiInstance = UIUtil.CreateUI<ConnectingDialog>("GELM/Common/ConnectingDialog", CanvasManager.Layer.ConnectDialog);
        uiInstance.Object.Active = active;
        if (!active)
            return;
        uiNextUpdate = Clock.Now + UI_UPDATE_INTERVAL;
        uiInstance.ResetText();
        uiInstance.SetImageEnable(false);
        uiInstance.FadeIn();
        uiInstance.GroupState.BlocksInput = !letsPress;
    }

    protected override void OnUpdate()
    {
        var shown = isShown;
        if (shown != exist)
            SetUiActive(exist);
        LeaveAfterTheAnswer();
        if (shown && Clock.Now >= uiNextUpdate)
        {
            uiInstance!.UpdateText();
            uiNextUpdate = Clock.Now + UI_UPDATE_INTERVAL;
        }
        if (Clock.Now >= imageChangeTime && uiInstance.Exists())
            uiInstance.SetImageEnable(true);
    }

    // Leaving a window while the server is asked takes effect as soon as the answer is there. Any other press could mean something else by then.

    const double Patience = 0.6;

    readonly List<PointerHit> _hits = [];
    Button? _wayOut;
    Vector2 _place;
    double _forgottenAt;

    /// <summary>Remembers a press that the overlay took, if it was meant for the way out of a window.</summary>
    public void Press(Vector2 place)
    {
        CanvasManager.instance.eventSystem.FindHits(place, _hits);
        var below = _hits.FindIndex(hit => hit.Object.GetAbove<ConnectingDialog>() is null);
        var pressed = below < 0 ? null : _hits[below].Object.GetAbove<Button>();
        _wayOut = pressed is not null && pressed == pressed.Object.GetAbove<FrameWindowAbstract>()?.backButton ? pressed : null;
        _place = place;
    }

    /// <summary>Remembers the back key in the same way.</summary>
    public void PressBack()
    {
        if (CanvasManager.instance.focusedUIPanel is FrameWindowAbstract { backButton.Object.Rect: var way })
            Press(ScreenSpace.FromWorld(way.ToWorld(new(way.Area.Center, 0)), CanvasManager.instance.uiCamera));
    }

    void LeaveAfterTheAnswer()
    {
        if (exist)
            _forgottenAt = Clock.Now + Patience;
        else if (!_wayOut.Exists() || Clock.Now > _forgottenAt)
            _wayOut = null;
        else if (CanvasManager.instance.eventSystem.FindHit(_place)?.Object.GetAbove<Button>() == _wayOut)
            _wayOut.OnClick.Raise();
    }
}
