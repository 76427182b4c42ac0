public class YesNoDialog : TextDialogBase<bool>
{
    [Bound] private Button _yesButton = null!;
    [Bound] private Text _yesText = null!;
    [Bound] private Button _noButton = null!;
    [Bound] private Text _noText = null!;
    [Bound] private ScrollView? _scrollRect;

    public static YesNoDialog Create(Action<bool>? resultAction, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message,
            StringTable.GetStringTable(StringTable.TableData.YesNoUI1), StringTable.GetStringTable(StringTable.TableData.YesNoUI2), bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<YesNoDialog>("GELM/Dialog/YesNoDialog", layer);
        dialog.Set(resultAction, title, message, yesText, noText);
        dialog.SetBackgroundType(bgType);
        return dialog;
    }

    protected void Set(Action<bool>? resultAction, string title, string message, string yesText, string noText)
    {
        titleText.Value = title;
        messageText.Value = message;
        _yesText.Value = yesText;
        _noText.Value = noText;
        this.resultAction = resultAction;
    }

    public override bool OnBackKey()
    {
        if (acceptsInput)
            OnClickNo();
        return true;
    }

    public override void SelectFirstObject() => _yesButton.Select();

    public override void SelectCancelObject() => _noButton.Select();

    protected override void RegistEvent()
    {
        _yesButton.OnClick.Add(OnClickYes);
        _noButton.OnClick.Add(OnClickNo);
        backgroundButton.OnClick.Add(OnClickNo);
    }

    protected override void UnregistEvent()
    {
        _yesButton.OnClick.Remove(OnClickYes);
        _noButton.OnClick.Remove(OnClickNo);
        backgroundButton.OnClick.Remove(OnClickNo);
    }

    protected override void OnStart()
    {
        if (_scrollRect.Exists())
            _scrollRect.VerticalNormalizedPosition = 1;
    }

    protected virtual void OnClickYes() => Answer(true);

    protected virtual void OnClickNo() => Answer(false);
}
