using System.Collections;
using static StringTable;

public class OkDialog : OkDialogBase
{
    const string Path = "GELM/Dialog/OkDialog";

    /// <summary>Shows a message that needs no answer.</summary>
    public static OkDialog Tell(TableData title, TableData message, params object?[] values) => Tell(title, GetStringTable(message, values));

    public static OkDialog Tell(TableData title, string message) => Create(null, GetStringTable(title), message);

    public static OkDialog Tell(TableData message) => Create(null, "", GetStringTable(message));

    public static OkDialog Create(Action<bool>? resultAction, string title, string message,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create(resultAction, title, message, defaultButtonText, bgType, layer);

    public static OkDialog Create(Action<bool>? resultAction, string title, string message, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<OkDialog>(Path, layer, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        return dialog;
    }

    public static OkDialog Create(Action<bool>? resultAction, string title, string[] messages, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, messages, defaultButtonText, bgType);

    public static OkDialog Create(Action<bool>? resultAction, string title, string[] messages, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<OkDialog>(Path, layer, resultAction, title, buttonText, bgType);
        dialog.SetMessage(messages);
        return dialog;
    }

    /// <summary>Shows the dialog inside a coroutine. The coroutine continues when the dialog has closed.</summary>
    public static IEnumerator ShowDialog(Action<bool>? resultAction, string title, string message,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        yield return Create(resultAction, title, message, bgType, layer);
    }
}
