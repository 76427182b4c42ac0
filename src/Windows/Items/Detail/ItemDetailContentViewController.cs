/*
 * Fills the item detail page for one item and picks how it is previewed. OnCreate finds the view
 * and the item cell, so it has to run before SetDataTask. SetDataTask sets the cell and a general
 * description, then takes the first branch that matches the item; that branch may start a viewer,
 * replace the description or enable the sound button. The viewers are switched in Show alone,
 * which keeps at most one of them active.
 */
using System.Collections;
using GELM.Preview;

/// <summary>Shows an item in the viewer that suits it (worn, as a pet or as an object), or plays its voice.</summary>
public sealed class ItemDetailContentViewController : FrameContentViewControllerAbstract
{
    ItemDetailContentView view = null!;
    ItemCell itemCell = null!;

    public IEnumerator SetDataTask(ItemElement itemElement)
    {
        // The page stays hidden until the chosen branch is done, so a half-filled page is not
        // seen.
        UIUtil.Visible(view, false);
        yield return null;
        itemCell.SetInfo(new(itemElement, 0));
        view.descriptionText.Value = ItemDescription.CreateDescription(itemElement);
        if (itemElement.isFurniture)
            FurnitureSetting(itemElement);
        else if (itemElement.isPet)
            yield return PetSetting(itemElement);
        else if (itemElement.isEmotion)
            EmotionSetting(itemElement);
        else if (itemElement.isVoice)
            VoiceSetting(itemElement);
        else
            ItemSetting(itemElement);
        UIUtil.Visible(view, true);
    }

    protected override void OnCreate()
    {
        view = Get<ItemDetailContentView>()!;
        itemCell = view.itemCellRoot.GetBelow<ItemCell>()!;
        // Starts without a viewer. Branches that return early or only play a voice rely on this,
        // since they do not call Show.
        Show(null);
    }

    void FurnitureSetting(ItemElement item)
    {
        var furniture = new MyRoomFurnitureStatusPreveiwInfo(item.itemNo, 0);
        Show(view.modelViewer);
        view.modelViewer.PreviewStart(furniture.preview_starter);
        // If the status text is empty, the general description from SetDataTask stays.
        if (furniture.status_text.Length > 0)
            view.descriptionText.Value = furniture.status_text;
    }

    IEnumerator PetSetting(ItemElement item)
    {
        Show(view.petViewer);
        view.descriptionText.Value = PetUtil.GetPetStatusEffect(PetUtil.GetPetsElement(item.generalValue1), 1);
        // Waited for, so SetDataTask makes the page visible only after this task has ended.
        yield return view.petViewer.PreviewStart(item.generalValue1);
    }

    void VoiceSetting(ItemElement item)
    {
        // One VoiceSample is reused per object, because it remembers which item is loaded and the
        // volume to restore.
        var sample = Object.GetOrAdd<VoiceSample>();
        view.soundButton.Object.Active = true;
        view.soundButton.OnClick.Add(() => sample.Play(item, view.soundButton));
    }

    void EmotionSetting(ItemElement item)
    {
        // An emotion that is missing from the data or has number 0 leaves the preview hidden.
        if (GlobalResources.instance.emotionData.FindByItemNo(item.itemNo) is not { emotion_no: not 0 } emotion)
            return;
        Show(view.avatarViewer);
        view.avatarViewer.StartEmotion(emotion.emotion_no);
    }

    void ItemSetting(ItemElement item)
    {
        // Items with isPrev set skip the viewer's own check; others need a kind that it accepts,
        // or the page shows only the text.
        if (!item.isPrev && !view.avatarViewer.isEnableItemKind(item))
            return;
        Show(view.avatarViewer);
        if (item.isMountKeyItem)
            view.avatarViewer.StartMount(item.generalValue2);
        else
            view.avatarViewer.PreviewStart(item);
    }

    // Without a fitting viewer, the whole preview is hidden.
    void Show(BaseViewer? viewer)
    {
        view.previewRootObj.Active = viewer is not null;
        foreach (var one in (BaseViewer[])[view.avatarViewer, view.petViewer, view.modelViewer])
        {
            one.enablePreview = one == viewer;
            one.Object.Active = one == viewer;
        }
    }
}
