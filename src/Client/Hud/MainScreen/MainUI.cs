namespace GELM;

/// <summary>Layout of the main screen for touch screens.</summary>
public sealed class MainUI : MainUIAbstract
{
    public const string Path = "GELM/MainUI/MainUI";

    [Bound] SceneObject _topUiRoot = null!;

    // With a pad, the selection always starts at the first button, not at the button that was selected last.
    public override bool enableSelectableHistory => false;

    public static MainUI Create() => UIUtil.CreatePanelUI<MainUI>(Path, CanvasManager.Layer.MainUI);

    protected override void ShowParts(bool isShown)
    {
        _topUiRoot.Active = isShown;
        mainMenuPanel.Object.Active = isShown;
    }

    protected override void ShowChatMenu(bool isShown)
    {
        var menu = (MainMenuCategory)category;
        if (!isShown)
            menu.ChangeToMemu(immediate: true);
        menu.menuPage.mainMenuButton.Object.Active = isShown;
    }

    protected override void ScaleParts(MainUIConfig setting)
    {
        UpdateControlScale(setting.padScaleType);
        var width = CanvasManager.instance.canvasSize.X / MainUIConfig.padScaleTable[(int)setting.padScaleType];
        controlPad.touchStick.Object.Rect.AnchoredPosition = new(MainUIConfig.padOffsetTable[(int)setting.padLeftOffset] * width, 0);
        controlPad.skillRoot.Rect.AnchoredPosition = new(-MainUIConfig.padOffsetTable[(int)setting.padRightOffset] * width, 0);
    }
}
