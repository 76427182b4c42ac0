/// <summary>
/// Asks a yes-or-no question whose message is spread over pages. Each Create overload adds what its
/// caller left out: a string is split into an array, then come the default answers, then "&lt;" and
/// "&gt;" as page labels. The last overload builds the panel, and the answers work as in
/// YesNoDialog.
/// </summary>
public class YesNoDialogMultiPage : YesNoDialog
{
    [Bound] MessagePager _pager = null!;

    public static new YesNoDialogMultiPage Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, MessageLines.Split(message), bgType);

    public static YesNoDialogMultiPage Create(Action<bool>? resultAction, string title, string[] messages, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, messages, defaultYesText, defaultNoText, bgType);

    public static YesNoDialogMultiPage Create(Action<bool>? resultAction, string title, string[] messages, string yesText, string noText,
        BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, messages, yesText, noText, "<", ">", bgType);

    public static YesNoDialogMultiPage Create(Action<bool>? resultAction, string title, string[] messages, string yesText, string noText,
        string prevText, string nextText, BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<YesNoDialogMultiPage>("GELM/Dialog/YesNoDialogMultiPage", layer, resultAction, title, "", yesText, noText, bgType);
        // The pages go to the pager, not through the message argument above. It is bound to the
        // panel, so the panel must exist first.
        dialog._pager.SetPages(messages, prevText, nextText);
        return dialog;
    }
}
