/// <summary>
/// A dialog about something that is still running, with a button to stop it. It stays open after the press until the caller closes it.
/// </summary>
public class OkManualDialog : OkDialogBase
{
    const string Path = "GELM/Dialog/OkManualDialog";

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
