public class OKDialogWithFrame : OkDialog
{
    [Bound] Text _frameMessageText = null!;

    public static OKDialogWithFrame Create(Action<bool>? resultAction, string title, string message, string frameMessage,
        BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, message, frameMessage, defaultButtonText, bgType);

    public static OKDialogWithFrame Create(Action<bool>? resultAction, string title, string message, string frameMessage, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<OKDialogWithFrame>("GELM/Dialog/OKDialogWithFrame", layer, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        dialog._frameMessageText.Value = frameMessage;
        return dialog;
    }
}
