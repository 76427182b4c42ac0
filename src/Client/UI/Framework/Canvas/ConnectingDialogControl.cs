/// <summary>
/// Counts the coroutines that wait for the server, and shows an overlay while there are any. A single call of Delete hides the overlay,
/// even if several coroutines are still waiting.
/// </summary>
public sealed partial class ConnectingDialogControl : Component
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

    /// <summary>
    /// Whether the window below the overlay can be used during the wait for the server. Such a window must delay all actions until the wait
    /// is over.
    /// </summary>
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
}
