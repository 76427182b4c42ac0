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
    }

    protected override IEnumerator FetchDescription(Action<ItemDescription.ItemDescInfo> callback, Bag item)
    {
        var worn = data.GetItemInfoInCurrentEquipSet(part);
        return ItemDescription.SetDescription(callback, item, equipChecker.EquipList, worn.itemUniqueNo, worn.itemNo, ItemDescription.SpecialFlag.None);
    }

    protected override void SetDescription(Bag item)
    {
        base.SetDescription(item);
        // Whatever is seen on the character can be tried on here, not only costumes.
        currentContent!.chosen.TryOn(item, META.SiteOf(part), data.CurrentEquipAvatarDisplay());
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
}
