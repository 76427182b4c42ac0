/// <summary>A dialog with a single line at the bottom of the screen, so that it does not cover the game world.</summary>
public class FooterDialog : TextDialogBase
{
    public static FooterDialog Create(string message, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<FooterDialog>("GELM/Dialog/FooterDialog", layer);
        dialog.messageText.Value = message;
        dialog.SetBackgroundType(BackgroundType.Invisible);
        return dialog;
    }
}
