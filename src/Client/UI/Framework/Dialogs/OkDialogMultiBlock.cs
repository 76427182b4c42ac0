public class OkDialogMultiBlock : MultiBlockDialogBase
{
    [Bound] Button _button = null!;
    [Bound] Text _buttonText = null!;

    public static OkDialogMultiBlock Create(Action<bool>? resultAction, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, bgType);

    public static OkDialogMultiBlock Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, StringTable.GetStringTable(StringTable.TableData.YesNoUI1), "", bgType);

    /// <summary>
    /// Creates the dialog. The text for a second button is ignored, because there is no second button; the parameter exists only so that
    /// calls look the same as for the dialog with two buttons.
    /// </summary>
    public static OkDialogMultiBlock Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<OkDialogMultiBlock>("GELM/Dialog/OkDialogMultiBlock", layer);
        dialog.titleText.Value = title;
        dialog._buttonText.Value = yesText;
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(bgType);
        dialog.CreateTextBlock(message);
        return dialog;
    }

    public override void SelectFirstObject() => _button.Select();

    protected override void RegistEvent()
    {
        Wire(_button, OnClick);
        Wire(backgroundButton, OnClick);
    }

    protected override void OnBack() => OnClick();

    protected virtual void OnClick() => Answer(true);
}
