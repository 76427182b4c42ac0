/*
 * Reacts to the choice of an item in the list by updating the count, the preview, the commands and
 * the description. OnSelectItem starts the chain; SetDescription shows what is known locally and
 * starts a task that replaces it once the server has answered. Windows change the behaviour by
 * overriding CreateCommand, SetDescription or FetchDescription.
 */
using System.Collections;
using static ItemDescription;
using Bag = InventoryListResponsePacket.Bag;

// What there is to know and to do about the chosen item.
public partial class ItemListController
{
    protected ItemDescInfo itemDescInfo = new();
    protected float attDeltaTime;
    TaskHandle? setDescriptionTaskHandle;
    Action<string>? showDescription;

    /// <summary>Offers what can be done with an item. Windows add their buttons here.</summary>
    protected virtual void CreateCommand(Bag item) => currentContent!.ResetButtonList();

    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive = true, bool isMain = false) =>
        currentContent!.AddButton(name, item, action, isActive, isMain);

    public SceneObject? AddCommandBlank() => currentContent!.AddCommandBlank();

    protected virtual void SetDescription(Bag item)
    {
        if (!itemList.ContainsItem(item.itemUniqueNo))
            return;
        CreateCommand(item);
        currentContent!.ChosenCell?.Object.Active = true;
        currentContent.ChosenCell?.SetInfo(new(item, equipChecker, itemList.styleBonusRate, isCloneItem: false), item, itemList.infoType);
        currentContent.DescScrollBar.Value = 1;
        // Stopped before the dummy check, so that an earlier item's pending answer cannot
        // overwrite a dummy's text either.
        setDescriptionTaskHandle?.Stop();
        if (!item.isDummy)
        {
            setDescriptionTaskHandle = StartTask(SetDescriptionTask(item));
            return;
        }
        // A dummy is described from its table record alone, without a request to the server.
        var element = item.itemElement!;
        ShowDescription(GetLocalDescription(item) with { desc = element.isVoice || element.isEmotion ? element.jpDescription : CreateDescription(element) });
    }

    /// <summary>Tells at once what is known here, and all the rest when the server has answered.</summary>
    protected virtual IEnumerator SetDescriptionTask(Bag item)
    {
        ShowDescription(GetLocalDescription(item));
        yield return FetchDescription(info =>
        {
            // The choice may have changed while waiting. An answer for another item is dropped,
            // but it still counts when nothing is selected.
            if (itemList.selectingCellCount == 0 || itemList.selectingCellItemUniqueNo == item.itemUniqueNo)
                ShowDescription(info);
        }, item);
    }

    /// <summary>Windows in which things can be put on compare them with what is worn now.</summary>
    protected virtual IEnumerator FetchDescription(Action<ItemDescInfo> callback, Bag item) =>
        ItemDescription.SetDescription(callback, item, equipChecker.EquipList, SpecialFlag.None);

    protected void SetPreview(Bag item)
    {
        if (!itemList.ContainsItem(item.itemUniqueNo))
            return;
        var page = currentContent!;
        // The pattern also fails when the item has no table record, so that case loses the preview
        // too.
        if (item.itemElement is not { isPrev: true } element)
        {
            page.SetPermitPreview(false);
            return;
        }
        page.previewMode = element.isPet ? ItemListContentView.PreviewMode.Pet : ItemListContentView.PreviewMode.Avatar;
        page.SetPermitPreview(true);
        // Set after the mode, so that the preview opens in the right viewer.
        page.previewEnable = element.isDefaultPreview;
        // Emotions and mount keys are shown regardless of their validity; other items only while
        // valid at server time, otherwise the viewer starts without the item.
        if (element.isPet)
            page.petViewer?.PreviewStart(element.generalValue1);
        else if (element.isEmotion || element.isMountKeyItem || item.IsValidityItem(SceneManager.serverTimeManager.SeverTime))
            page.ModelViewer.ShowItem(element);
        else
            page.ModelViewer.PreviewStart();
    }

    void OnSelectItem(Bag? item)
    {
        UpdateSelectionCount();
        // With nothing chosen only the count changes; the last description and preview stay.
        if (item is not { } chosen)
            return;
        SetPreview(chosen);
        SetDescription(chosen);
    }

    void ShowDescription(ItemDescInfo info)
    {
        (itemDescInfo, attDeltaTime) = (info, 0);
        currentContent!.DescriptionText.Value = info.desc;
    }
}
