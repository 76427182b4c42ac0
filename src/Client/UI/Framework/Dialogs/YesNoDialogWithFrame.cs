/// <summary>
/// Adds a second text, shown in a frame, to a yes-or-no question. Create builds the dialog as
/// YesNoDialog does and then sets the frame text.
/// </summary>
public class YesNoDialogWithFrame : YesNoDialog
{
    [Bound] Text _frameMessage = null!;

    public string frameMessage { set => _frameMessage.Value = value; }

    /// <summary>
    /// A call without a frame text binds to an inherited overload and returns a plain YesNoDialog.
    /// </summary>
    public static YesNoDialogWithFrame Create(Action<bool>? resultAction, string title, string message, string frameMessage,
        BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, frameMessage, defaultYesText, defaultNoText, bgType);

    public static YesNoDialogWithFrame Create(Action<bool>? resultAction, string title, string message, string frameMessage, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<YesNoDialogWithFrame>("GELM/Dialog/YesNoDialogWithFrame", layer, resultAction, title, message, yesText, noText, bgType);
        dialog.frameMessage = frameMessage;
        return dialog;
    }
}
