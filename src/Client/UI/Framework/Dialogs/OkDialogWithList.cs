/// <summary>
/// Shows an OK dialog with two separate texts, a message and a list. The list is one string, so the
/// caller must join the entries beforehand.
/// </summary>
public class OkDialogWithList : OkDialog
{
    [Bound] Text _listMessage = null!;

    /// <summary>
    /// Both texts are plain strings: swapping them compiles but shows each in the other's place.
    /// </summary>
    public static OkDialogWithList Create(Action<bool>? resultAction, string title, string message, string listMessage,
        BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, message, listMessage, defaultButtonText, bgType);

    public static OkDialogWithList Create(Action<bool>? resultAction, string title, string message, string listMessage, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton)
    {
        var dialog = Create<OkDialogWithList>("GELM/Dialog/OkDialogWithList", CanvasManager.Layer.Dialog, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        dialog._listMessage.Value = listMessage;
        dialog.SelectFirstObject();
        return dialog;
    }
}
