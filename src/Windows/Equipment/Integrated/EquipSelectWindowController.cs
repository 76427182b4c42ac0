using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player choose something for a part, and shows what it would change.</summary>
public sealed class EquipSelectWindowController : TargetItemPicker<long?>
{
    EquipData data = null!;
    EquipPart part;

    /// <summary>Calls back with the chosen item, or with none when the player goes back.</summary>
    public static EquipSelectWindowController Create(Action<long?> resultAction, EquipData data, EquipPart part, Bag[] candidates, FrameWindowNavigation navigation)
    {
        var window = Create<EquipSelectWindowController>(resultAction, candidates, StringTable.GetStringTable(IntegrateEquipSelectTitle), navigation);
        (window.data, window.part) = (data, part);
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(data.EquipChecker());
        yield return equipChecker.Initialize(data.equipListResponse, data.equipChecker?.equipSetData);
        yield return base.StartWindow();
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        var page = currentContent!;
        page.FilterDownMenu.Object.Active = page.DisplayOptionButton.Object.Active = false;
        page.chosen.ModelViewer.BaseAvatar = data.CurrentEquipAvatarDisplay();
    }

    protected override IEnumerator FetchDescription(Action<ItemDescription.ItemDescInfo> callback, Bag item)
    {
        var worn = data.GetItemInfoInCurrentEquipSet(part);
        return ItemDescription.SetDescription(callback, item, equipChecker.EquipList, worn.itemUniqueNo, worn.itemNo, ItemDescription.SpecialFlag.None);
    }

    protected override void SetDescription(Bag item)
    {
        base.SetDescription(item);
        ShowOnCharacter(item.itemElement!);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (!equipChecker.IsUsed(item.itemUniqueNo))
        {
            var button = AddButton(StringTable.GetStringTable(IntegrateEquipUI1), item, chosen => Answer(chosen.itemUniqueNo), isMain: true);
            TutorialTaskAbstract.Running<RecommendEquipTutorialTask>()?.SetFocus(frameWindow, button, null);
        }
    }

    // Whatever is seen on the character can be tried on here, not only costumes.
    void ShowOnCharacter(ItemElement item)
    {
        if (item.isPrev || item.GetModelPath(data.CurrentEquipAvatarDisplay().sex_no).Length == 0)
            return;
        var chosen = currentContent!.chosen;
        chosen.previewMode = ChosenItemView.PreviewMode.Avatar;
        chosen.SetPermitPreview(true);
        chosen.ModelViewer.PreviewStart(item);
    }
}
