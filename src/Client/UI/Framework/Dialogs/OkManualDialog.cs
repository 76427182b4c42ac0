/// <summary>
/// A dialog about a process that is still running, with a button to stop that process. After the press the dialog stays open until the
/// caller closes it.
/// </summary>
public class OkManualDialog : OkDialogBase
{
    const string Path = "GELM/Dialog/OkManualDialog";

    public OkManualDialog() => showsProgress = true;

    public virtual string messageStr
    {
        set => messageText.Value = value;
    }

    public static OkManualDialog Create(Action<bool>? resultAction, string title, string message, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<OkManualDialog>(Path, layer, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        return dialog;
    }

    protected override void OnClick()
    {
        button.Interactable = false;
        resultAction?.Invoke(DefaultResult);
    }
}
