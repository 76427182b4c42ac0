public class YesNoDialog : TextDialogBase<bool>
{
    [Bound] private Button _yesButton = null!;
    [Bound] private Text _yesText = null!;
    [Bound] private Button _noButton = null!;
    [Bound] private Text _noText = null!;

    protected static string defaultYesText => StringTable.GetStringTable(StringTable.TableData.YesNoUI1);
    protected static string defaultNoText => StringTable.GetStringTable(StringTable.TableData.YesNoUI2);

    public static YesNoDialog Create(Action<bool>? resultAction, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, defaultYesText, defaultNoText, bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<YesNoDialog>("GELM/Dialog/YesNoDialog", layer, resultAction, title, message, yesText, noText, bgType);

    public override void SelectFirstObject() => _yesButton.Select();

    public override void SelectCancelObject() => _noButton.Select();

    protected static T Create<T>(string path, CanvasManager.Layer layer, Action<bool>? resultAction, string title, string message,
        string yesText, string noText, BackgroundType bgType) where T : YesNoDialog
    {
        var dialog = UIUtil.CreatePanelUI<T>(path, layer);
        dialog.titleText.Value = title;
        dialog.messageText.Value = message;
        dialog._yesText.Value = yesText;
        dialog._noText.Value = noText;
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(bgType);
        return dialog;
    }

    protected override void RegistEvent()
    {
        Wire(_yesButton, OnClickYes);
        Wire(_noButton, OnClickNo);
        Wire(backgroundButton, OnClickNo);
    }

    protected override void OnBack() => OnClickNo();

    protected virtual void OnClickYes() => Answer(true);

    protected virtual void OnClickNo() => Answer(false);
}
