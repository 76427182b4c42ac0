namespace Config.Window;

/// <summary>A dialog with a single page of settings. Changes take effect at once.</summary>
public sealed class ConfigDialog : TextDialogBase<bool>
{
    [Bound] Text _titleLabel = null!;
    [Bound] Text _closeButtonLabel = null!;
    [Bound] Button _closeButton = null!;
    [Bound] Button _helpbookButton = null!;
    [Bound] ConfigWindow_Page _page = null!;

    public ConfigPage? pageSetting { get; private set; }
    public HelpBookElement? helpbookElement { get; private set; }

    public static ConfigDialog Create(Action<bool>? resultAction, ConfigPage page, string closeButtonLabel,
        UiWindowNameEnum helpbook = UiWindowNameEnum.Unknown, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<ConfigDialog>("GELM/Config/ConfigDialog", layer);
        dialog.resultAction = resultAction;
        dialog.SetSetting(page);
        dialog.SetHelpbook(helpbook);
        dialog.SetBackgroundType(BackgroundType.Invisible);
        dialog._closeButtonLabel.Value = closeButtonLabel;
        return dialog;
    }

    public void SetSetting(ConfigPage page)
    {
        pageSetting = page;
        _page.DeletePage();
        _page.SetInfo(page);
        _page.ActivePage();
        _titleLabel.Value = page.titleLabel;
    }

    public void SetHelpbook(UiWindowNameEnum helpbook)
    {
        helpbookElement = GlobalResources.instance.helpBookData.Find(helpbook);
        _helpbookButton.Object.Active = helpbookElement is not null;
    }

    public override void SelectFirstObject() => _closeButton.Select();
    public override void SelectCancelObject() => _closeButton.Select();

    // Keeps notices off the title of this dialog, because the dialog is as high as a window.
    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable()
    {
        base.OnDisable();
        NoticeEdge.windowCount--;
    }

    protected override void RegistEvent()
    {
        Wire(_closeButton, OnClick);
        Wire(backgroundButton, OnClick);
        Wire(_helpbookButton, () => HelpContentExec.Create(null, helpbookElement!));
    }

    protected override void OnBack() => OnClick();

    void OnClick() => Answer(true);
}
