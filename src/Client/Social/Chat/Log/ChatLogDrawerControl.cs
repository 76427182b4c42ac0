using Morvik.Context.PlayerPrefsService;

/// <summary>Drawer that contains the chat log. The player can change its height.</summary>
public sealed class ChatLogDrawerControl : DrawerControl
{
    const float LogWindowHeightMin = 110, RoomAbove = 540;

    /// <summary>Height that the layout for touch screens needs above the log and, for the stick, below it.</summary>
    const float RoomForStick = 800;

    [Bound] ChatLogExtensionButton _extensionButton = null!;

    float LogWindowHeightMax = 540;

    /// <summary>
    /// Whether the gamepad selection was on the button that opens or closes the log. This button disappears afterwards, so the selection
    /// moves to the button that replaces it.
    /// </summary>
    bool isLed;

    public void SetDeltaSize(float width, float height)
    {
        var size = height > LogWindowHeightMax ? LogWindowHeightMax : Math.Max(height, LogWindowHeightMin);
        contentRectTra.SetSizeDeltaY(size);
        ApplicationConfig.chatLogSize = size;
    }

    /// <summary>Changes the height of the chat log while the player drags the handle at its edge.</summary>
    public void OnDrag(PointerEvent e)
    {
        var way = e.Delta.Y * CanvasManager.instance.screenToCanvasScale;
        SetDeltaSize(0, contentRectTra.SizeDelta.Y + (contentRectTra.Pivot.Y < 0.5f ? way : -way));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LogWindowHeightMax = CanvasManager.instance.canvasSize.Y - (contentRectTra.Pivot.Y < 0.5f ? RoomAbove : RoomForStick);
        SetDeltaSize(0, ApplicationConfig.chatLogSize);
        _extensionButton.onClick.Add(OnClickButton);
        _extensionButton.onDrag.Add(OnDrag);
    }

    protected override void OnOpenStart()
    {
        isLed = IsSelected(button!);
        base.OnOpenStart();
        button!.Object.Active = false;
    }

    protected override void OnOpenFinish()
    {
        base.OnOpenFinish();
        button!.Object.Active = false;
        LeadTo(_extensionButton);
    }

    protected override void OnCloseStart()
    {
        isLed = IsSelected(_extensionButton);
        base.OnCloseStart();
    }

    protected override void OnCloseFinish()
    {
        base.OnCloseFinish();
        button!.Object.Active = true;
        LeadTo(button);
    }

    void LeadTo(Selectable next)
    {
        if (isLed)
            CanvasManager.instance.LeadTo(next);
        isLed = false;
    }

    static bool IsSelected(Selectable control) => EventSystem.Current?.Selected == control.Object;
}
