public class OkDialog : TextDialogBase<bool>
{
    public const bool DefaultResult = true;

    [Bound] private Button _button = null!;
    [Bound] private Text _buttonText = null!;
    [Bound] private ScrollView? _scrollRect;

    protected Button button => _button;
    protected Text buttonText => _buttonText;
    protected ScrollView? scrollRect => _scrollRect;

    public static OkDialog Create(Action<bool>? resultAction, string title, string message,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create(resultAction, title, message, StringTable.GetStringTable(StringTable.TableData.CloseUI1), bgType, layer);

    public static OkDialog Create(Action<bool>? resultAction, string title, string message, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<OkDialog>("GELM/Dialog/OkDialog", layer);
        dialog.titleText.Value = title;
        dialog.messageText.Value = message;
        dialog.resultAction = resultAction;
        dialog._buttonText.Value = buttonText;
        dialog.SetBackgroundType(bgType);
        return dialog;
    }
}
