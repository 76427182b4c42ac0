/// <summary>One line at the foot of the screen, with the world in full view.</summary>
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
