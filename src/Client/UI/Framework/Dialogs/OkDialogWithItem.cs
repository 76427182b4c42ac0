/// <summary>
/// Shows an OK dialog about one item. Create sets only the title, the message and the button; the
/// caller then passes the name, number and picture of the item to SetItem.
/// </summary>
public class OkDialogWithItem : OkDialog
{
    [Bound] Text _itemNameText = null!;
    [Bound] Text _numText = null!;
    [Bound] AtlasImage _iconImage = null!;

    public static OkDialogWithItem Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.TintButton) =>
        Create(resultAction, title, message, defaultButtonText, bgType);

    public static OkDialogWithItem Create(Action<bool>? resultAction, string title, string message, string buttonText,
        BackgroundType bgType = BackgroundType.TintButton)
    {
        var dialog = Create<OkDialogWithItem>("GELM/Dialog/OkDialogWithItem", CanvasManager.Layer.Dialog, resultAction, title, buttonText, bgType);
        dialog.messageText.Value = message;
        dialog.SelectFirstObject();
        return dialog;
    }

    public void SetItem(string sptiteName, string name, int num)
    {
        UIUtil.SetTextWithMultiLineBestFit(_itemNameText, name);
        _numText.Value = StringTable.GetStringTable(StringTable.TableData.ACShopMainUI6, num);
        // An empty sprite name hides the icon and skips the atlas. The active state is set either
        // way, so a later call with a sprite name shows the icon again.
        _iconImage.Object.Active = sptiteName.Length > 0;
        if (sptiteName.Length > 0)
            AtlasResources.inst.SetItemSpriteAtlas(_iconImage, sptiteName);
    }
}
