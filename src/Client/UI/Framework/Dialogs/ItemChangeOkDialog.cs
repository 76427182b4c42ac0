using static InventoryListResponsePacket;

public class ItemChangeOkDialog : OkDialog
{
    [Bound] SceneObject _beforeItemContainer = null!;
    [Bound] SceneObject _afterItemContainer = null!;

    public static ItemChangeOkDialog Create(Action<bool>? resultAction, string title, string message, Bag before, Bag after,
        BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, message, defaultButtonText, before, after, bgType);

    public static ItemChangeOkDialog Create(Action<bool>? resultAction, string title, string message, string buttonText, Bag before, Bag after,
        BackgroundType bgType = BackgroundType.TintButton, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<ItemChangeOkDialog>("GELM/Dialog/ItemChangeOkDialog", layer, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        ShowItem(dialog._beforeItemContainer, before);
        ShowItem(dialog._afterItemContainer, after);
        return dialog;
    }

    internal static void ShowItem(SceneObject container, Bag item)
    {
        var data = new ItemCellDispData(item, null, 0, false);
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, container);
        cell.Object.Rect.Fill();
        cell.SetInfo(data);
    }
}
