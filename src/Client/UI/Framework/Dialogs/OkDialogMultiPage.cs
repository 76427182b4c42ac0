/// <summary>
/// Shows an OK dialog whose message is spread over pages. The Create overloads feed one another: a
/// single string is split into an array, the array gets the default button text with "&lt;" and
/// "&gt;" as page labels, and the last overload builds the panel.
/// </summary>
public class OkDialogMultiPage : OkDialog
{
    [Bound] MessagePager _pager = null!;

    public static OkDialogMultiPage Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, MessageLines.Split(message), bgType);

    public static new OkDialogMultiPage Create(Action<bool>? resultAction, string title, string[] messages, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, messages, defaultButtonText, "<", ">", bgType);

    public static OkDialogMultiPage Create(Action<bool>? resultAction, string title, string[] messages, string closeText, string prevText, string nextText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<OkDialogMultiPage>("GELM/Dialog/OkDialogMultiPage", layer, resultAction, title, closeText, bgType);
        // The pager is bound to the panel, so it can take the pages only after the panel exists.
        dialog._pager.SetPages(messages, prevText, nextText);
        return dialog;
    }
}
