using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Uses beads, slot tools and element sparks from the bag. Each opens a list of the equipment on which it can be used.</summary>
static class SlotItemUse
{
    delegate IEnumerator Way(Action<bool> result, Bag item, FrameWindowNavigation? navigation);

    /// <summary>Coroutine that uses the item; null for other kinds of items.</summary>
    public static IEnumerator? Of(ItemBagController window, Bag item) => item.itemElement switch
    {
        { isElementStrengtheningCategory: true } => Run(window, item, RaiseElement),
        { isSlotAttachItem: true } => Run(window, item, SlotItemAttachController.Open),
        { itemsubKind: ItemElement.NewItemSubKind.SLOT_UNLOCK } => Run(window, item, SlotUnLockController.Open),
        { itemsubKind: ItemElement.NewItemSubKind.SLOT_DETACH } => Run(window, item, SlotDetachController.Open),
        _ => null,
    };

    static IEnumerator Run(ItemBagController window, Bag item, Way way)
    {
        var isChanged = false;
        yield return way(changed => isChanged = changed, item with { itemCount = 1 }, window.frameWindowNavigation);
        if (isChanged && window.Exists())
            yield return window.ShowGear();
    }

    // Only lists worn equipment, because element sparks do not work on other equipment.
    static IEnumerator RaiseElement(Action<bool> result, Bag spark, FrameWindowNavigation? navigation)
    {
        if (ElementFlows.IsForbiddenHere)
        {
            yield return ElementFlows.TellForbidden();
            yield break;
        }
        Bag[] worn = [];
        yield return CommonUtilBase.WhileConnecting(FindWorn());
        if (worn.Length == 0)
        {
            yield return OkDialog.Tell(ElementUpgradeUI2, ElementUpgradeUI3);
            yield break;
        }
        var window = EquipElementStrengtheningController.Create(result, worn, spark, navigation, reverses: true);
        yield return Until.Gone(window);

        IEnumerator FindWorn()
        {
            long[] uids = [];
            yield return CommonApi.GetEquipInfoListStart(reply => uids = [.. reply.inEquipItemList]);
            yield return CommonApi.ListupBagStart((items, _) =>
                worn = [.. items.Where(item => uids.Contains(item.itemUniqueNo) && EquipUpgradeUtil.CheckElementStrengthening(spark.itemElement!, item))]);
        }
    }
}
