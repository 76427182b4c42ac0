/*
 * Turns an individual weapon or piece of armour into an EQItemDesc. The coroutines SetWeaponDesc
 * and SetArmorDesc request the packet of the item and then that of the compared item, wait for
 * each reply, and pass both to SetWeaponDescImpl or SetArmorDescImpl. These start with
 * Improvements, which fills in experience, element and slots, then append the value lines to desc
 * and hand the struct to the callback. The steps change one struct, passed by ref, and their order
 * is the order of the text lines.
 */
using System.Collections;
using Equip;
using static InventoryListResponsePacket;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Descriptions of an individual weapon or piece of armour. The server sends its details, and the values are compared with another item.
public static partial class ItemDescription
{
    /// <summary>Describes the values of a weapon.</summary>
    /// <param name="callback">Receives the description.</param>
    /// <param name="selectItem">Weapon to describe.</param>
    /// <param name="compareItemUniqueNo">Unique ID of the weapon to compare with; 0 if nobody owns it.</param>
    /// <param name="compareItemNo">Item ID of the weapon to compare with; 0 for none.</param>
    /// <param name="flag">Window that shows the description.</param>
    /// <param name="arousalCount">Number of times that the weapon was awakened.</param>
    /// <param name="isAbilityDown">Whether the weapon is weaker for the player's own character.</param>
    public static IEnumerator SetWeaponDesc(
        Action<EQItemDesc> callback, Bag selectItem, long compareItemUniqueNo, int compareItemNo, SpecialFlag flag, byte arousalCount, bool isAbilityDown)
    {
        // Without an itemElement the coroutine ends here and the callback is not called, so a
        // caller must not rely on getting a result.
        if (selectItem.itemElement is not { } item)
            yield break;
        ItemInfoWeaponResponsePacket? info = null, compareInfo = null;
        // With an itemUniqueNo of 0 there is no individual item to ask about. info then stays
        // null, and the upgrade level counts as 0.
        if (selectItem.itemUniqueNo != 0)
            yield return flag == SpecialFlag.AuctionItem
                ? CommonUtil.GetWeaponUniqueInfoInAuction(selectItem.itemUniqueNo, selectItem.userMarketNo, (_, reply) => info = reply)
                : CommonUtil.GetWeaponUniqueInfo(selectItem.itemUniqueNo, (_, reply) => info = reply);
        var compare = GlobalResources.instance.itemData.Find(compareItemNo);
        // An item that is compared with itself reuses the reply above instead of asking twice.
        // Another item is asked for only if it has a unique ID and the same itemKind; otherwise
        // compareInfo stays null.
        if (compare is not null && compareItemUniqueNo == selectItem.itemUniqueNo)
            compareInfo = info;
        else if (compareItemUniqueNo != 0 && compare?.itemKind == item.itemKind)
            yield return CommonUtil.GetWeaponUniqueInfo(compareItemUniqueNo, (_, reply) => compareInfo = reply);
        // This has to follow the yields, because the lambdas set info and compareInfo only when
        // the replies arrive.
        SetWeaponDescImpl(callback, info, item, compare, compareInfo, arousalCount, isAbilityDown);
    }

    /// <summary>Describes the values of a piece of armour. For jewels, the server has no more details than the item table.</summary>
    public static IEnumerator SetArmorDesc(
        Action<EQItemDesc> callback, Bag selectItem, long compareItemUniqueNo, int compareItemNo, SpecialFlag flag, byte arousalCount, bool isAbilityDown)
    {
        if (selectItem.itemElement is not { } item)
            yield break;
        ItemInfoClothingResponsePacket? info = null, compareInfo = null;
        // Jewels skip the request, so info stays null for them and the result has no experience,
        // element or slots.
        if (selectItem.itemUniqueNo != 0 && !item.isJewel)
            yield return flag == SpecialFlag.AuctionItem
                ? CommonUtil.GetClothUniqueInfoInAuction(selectItem.itemUniqueNo, selectItem.userMarketNo, (_, reply) => info = reply)
                : CommonUtil.GetClothUniqueInfo(selectItem.itemUniqueNo, (_, reply) => info = reply);
        var compare = GlobalResources.instance.itemData.Find(compareItemNo);
        if (compare is not null && compareItemUniqueNo == selectItem.itemUniqueNo)
            compareInfo = info;
        else if (compareItemUniqueNo != 0 && compare?.itemKind == item.itemKind && !compare.isJewel)
            yield return CommonUtil.GetClothUniqueInfo(compareItemUniqueNo, (_, reply) => compareInfo = reply);
        SetArmorDescImpl(callback, info, item, compare, compareInfo, arousalCount, isAbilityDown);
    }

    public static void SetWeaponDescImpl(Action<EQItemDesc> callback, ItemInfoWeaponResponsePacket? selectItem, ItemElement item, ItemElement? compare,
        ItemInfoWeaponResponsePacket? compareItem, byte arousalCount, bool isAbilityDown)
    {
        var level = selectItem?.inUpgradeCount ?? 0;
        var compareLevel = compareItem?.inUpgradeCount ?? 0;
        var result = Improvements(selectItem, item, arousalCount);
        result.upg_cnt = level;
        result.desc += KindLine(ItemDetailUI6, ItemData.SubKindName(item));
        // Without details of a compared item, the item's own details take their place, so that its
        // improvements are compared with themselves.
        if (Constants.enableSplitEquipSpecialUpgrade)
            AddSplitWeaponParams(ref result, item, compare ?? item, selectItem, compareItem ?? selectItem);
        else
            AddWeaponParams(ref result, item, compare, selectItem, compareItem ?? selectItem, isAbilityDown);
        SetNormalParam(item.HIT, (compare ?? item).HIT, Label(StatusMainUI21), true, true, ref result.desc);
        SetAddStatusDesc(item, compare, level, compareLevel, ref result.desc);
        callback(result);
    }

    public static void SetArmorDescImpl(Action<EQItemDesc> callback, ItemInfoClothingResponsePacket? selectItem, ItemElement item, ItemElement? compare,
        ItemInfoClothingResponsePacket? compareItem, byte arousalCount, bool isAbilityDown)
    {
        var level = item.isJewel ? 0 : selectItem?.inUpgradeCount ?? 0;
        // The ?? binds tighter than the ?:, so a missing compare is treated like a jewel and gives
        // level 0. Compared armour with an inUpgradeCount of 5 gives 5, or 0 if its packet is
        // missing.
        var compareLevel = compare?.isJewel ?? true ? 0 : compareItem?.inUpgradeCount ?? 0;
        var result = Improvements(selectItem, item, arousalCount);
        result.upg_cnt = level;
        result.desc += ArmorKindLine(item);
        if (Constants.enableSplitEquipSpecialUpgrade)
            AddSplitArmorParams(ref result, item, compare ?? item, selectItem, compareItem ?? selectItem);
        else
            AddArmorParams(ref result, item, compare ?? item, selectItem, compareItem ?? selectItem, isAbilityDown);
        SetNormalParam(item.HIT, compare?.HIT ?? 0, Label(StatusMainUI21), true, true, ref result.desc);
        SetAddStatusDesc(item, compare, level, compareLevel, ref result.desc);
        callback(result);
    }

    /// <summary>
    /// Progress of an item towards its next level, in percent. Some items continue to collect experience at their maximum level, in a
    /// separate counter.
    /// </summary>
    public static long GetItemExpPercent(ItemElement item, long exp, int upgradeCount, byte arousalCount)
    {
        // From the maximum level on, the level table has no use for items with isAstra, so their
        // percentage comes from the stock table, chosen by itemLv.
        if (upgradeCount >= item.upgMaxLv && item.isAstra)
            return GlobalResources.instance.itemAstraStockExpData.GetStockExpPercent(item.itemLv, exp);
        var levels = EquipUpgradeUtil.LevelsOf(item);
        // Progress needs the row of this level and that of the next one. At the last row there is
        // no next one, so the result is 0.
        if (levels.Find(upgradeCount) is not { } now || levels.Find(upgradeCount + 1) is not { } next)
            return 0;
        // The exp passed in counts from the start of the current level, as it is divided by the
        // difference between the two rows. With rows of 1000 and 1500, a rate of 0.5 and exp 125,
        // need is 250 and the result 50.
        var need = (long)((next.exp - now.exp) * EquipUpgradeUtil.GetRateOfRequiredExp(arousalCount));
        // The check keeps a need of 0 out of the division. The percentage is rounded down and has
        // no upper limit here.
        return need > 0 ? (long)MathF.Floor((float)exp / need * 100) : 0;
    }

    static EQItemDesc Improvements(ItemInfoEquipmentResponsePacket? info, ItemElement item, byte arousalCount)
    {
        // This must be new and not default, which would skip the field initialisers of the struct
        // and leave its strings null.
        var result = new EQItemDesc();
        if (item.upgMaxLv >= 2)
            result.desc = $"{Text(EquipUogradeItemSelectUI24)}:{item.upgMaxLv}\n";
        if (info is null)
            return result;
        if (item.upgMaxLv >= 2)
        {
            result.exp_per = GetItemExpPercent(item, info.exp, info.inUpgradeCount, arousalCount);
            result.desc += $"{Text(EquipUogradeItemSelectUI23)}:{result.exp_per}%\n";
        }
        SetElement(ref result, info, item);
        result.slotInfo = info.slot_item_no;
        result.slotUidInfo = info.slot_item_uid;
        result.growSlotInfo = info.growSoulOrbDataDic;
        result.slotCnt = info.slot_cnt;
        result.slotCap = info.slot_cap;
        return result;
    }

    /// <summary>
    /// Determines the element in up to three steps, where a later one replaces an earlier one: the
    /// packet's element, the values of an elemental accessory if the packet has none, and the
    /// item's own fixed element.
    /// </summary>
    static void SetElement(ref EQItemDesc result, ItemInfoEquipmentResponsePacket info, ItemElement item)
    {
        var element = CommonUtilBase.GetElementTypeByBuffItem(info.element_no);
        var icon = CommonUtilBase.GetElementIconName(info.element_no);
        if (element == 0 && item.itemsubKind == ELEMENT_ACCESSORY)
        {
            // With generalValue1 3 and generalValue2 2 this is 3 + 20 - 10 = 13. A generalValue2
            // of 1 leaves generalValue1 as it is.
            element = (ElementType)(item.generalValue1 + item.generalValue2 * 10 - 10);
            icon = CommonUtilBase.GetElementIconName(element);
        }
        result.attribute = element;
        result.attName = CommonUtilBase.GetElementTypeName(element);
        result.attIconName = icon;
        result.attLv = element == 0 ? 0 : CommonUtilBase.GetElementLevel(element);
        if (item.GetElementFixEquipElement() is not { } own)
            return;
        result.attribute = own.GetElementType();
        result.attName = CommonUtilBase.GetElementTypeName(own.GetElementType());
        if (item.isWeapon)
            result.attLv = CommonUtilBase.GetElementLevel(result.attribute);
        // An empty icon path keeps the icon chosen above.
        if (own.GetElementIconPath() is { Length: > 0 } ownIcon)
            result.attIconName = ownIcon;
    }
}
