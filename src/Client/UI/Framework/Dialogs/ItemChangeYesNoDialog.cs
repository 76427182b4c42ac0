using static InventoryListResponsePacket;

public class ItemChangeYesNoDialog : YesNoDialog
{
    [Bound] SceneObject _beforeItemContainer = null!;
    [Bound] SceneObject _afterItemContainer = null!;

    public static ItemChangeYesNoDialog Create(Action<bool>? resultAction, string title, string message, Bag before, Bag after,
        BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, message, defaultYesText, defaultNoText, before, after, bgType);

    public static ItemChangeYesNoDialog Create(Action<bool>? resultAction, string title, string message, string yesButtonText, string noButtonText,
        Bag before, Bag after, BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<ItemChangeYesNoDialog>("GELM/Dialog/ItemChangeYesNoDialog", layer, resultAction, title, message, yesButtonText, noButtonText, bgType);
        ItemChangeOkDialog.ShowItem(dialog._beforeItemContainer, before);
        ItemChangeOkDialog.ShowItem(dialog._afterItemContainer, after);
        return dialog;
    }
}
