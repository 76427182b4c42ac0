/// <summary>A message without buttons, for example during a wait. Only the caller can close it.</summary>
public class WindowDialog : TextDialogBase
{
    /// <summary>
    /// The constructor sets this, so it already holds when CreatePanelUI returns the dialog.
    /// </summary>
    public WindowDialog() => showsProgress = true;

    public static WindowDialog Create(string title, string message,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create(title, bgType, layer);
        dialog.SetMessage(message);
        return dialog;
    }

    public static WindowDialog Create(string title, string[] messages,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create(title, bgType, layer);
        dialog.SetMessage(messages);
        return dialog;
    }

    /// <summary>
    /// Replaces the current text, so the caller can use it again while the dialog is open.
    /// </summary>
    public virtual void SetMessage(string message) => messageText.Value = message;

    public virtual void SetMessage(string[] messages) => SetMessageBlocks(messages);

    /// <summary>
    /// Does nothing, so the back key leaves the dialog open.
    /// </summary>
    protected override void OnBack() { }

    /// <summary>
    /// First step of both public overloads, chosen by the BackgroundType in second place. It sets
    /// no message, so each overload must do that afterwards.
    /// </summary>
    static WindowDialog Create(string title, BackgroundType bgType, CanvasManager.Layer layer)
    {
        var dialog = UIUtil.CreatePanelUI<WindowDialog>("GELM/Dialog/WindowDialog", layer);
        dialog.titleText.Value = title;
        dialog.SetBackgroundType(bgType);
        return dialog;
    }
}
