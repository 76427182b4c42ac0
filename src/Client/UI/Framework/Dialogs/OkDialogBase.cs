/// <summary>
/// Base class for dialogs with one button. A click on the background and the back key have the same effect as the button.
/// </summary>
public abstract class OkDialogBase : TextDialogBase<bool>
{
    public const bool DefaultResult = true;

    [Bound] Text _buttonText = null!;

    [field: Bound] public Button button { get; } = null!;

    protected static string defaultButtonText => StringTable.GetStringTable(StringTable.TableData.CloseUI1);

    public virtual void SetMessage(string[] messages) => SetMessageBlocks(messages);

    public override void SelectFirstObject() => button.Select();

    protected static T Create<T>(string path, CanvasManager.Layer layer, Action<bool>? resultAction, string title, string buttonText, BackgroundType bgType)
        where T : OkDialogBase
    {
        var dialog = UIUtil.CreatePanelUI<T>(path, layer);
        dialog.titleText.Value = title;
        dialog.resultAction = resultAction;
        dialog._buttonText.Value = buttonText;
        dialog.SetBackgroundType(bgType);
        return dialog;
    }

    protected override void RegistEvent()
    {
        Wire(button, OnClick);
        Wire(backgroundButton, OnClick);
    }

    protected override void OnBack() => OnClick();

    protected virtual void OnClick() => Answer(DefaultResult);
}
