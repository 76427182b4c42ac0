using System.Collections;
using static InventoryListResponsePacket;

/// <summary>
/// Descriptions of items. For owned items use <see cref="SetDescription(Action{ItemDescInfo}, Bag, EquipListResponsePacket?,
/// SpecialFlag)"/>, or <see cref="SetDescription_AutoCompare"/> to compare them with the equipped items. For items that nobody owns yet use
/// <see cref="CreateDescription(ItemElement)"/>.
/// </summary>
public static partial class ItemDescription
{
    /// <summary>
    /// Player level that is high enough for every item. Used for descriptions that are created without a request to the server.
    /// </summary>
    const short AnyLevel = short.MaxValue;

    /// <summary>Returns a description without a request to the server.</summary>
    public static ItemDescInfo GetLocalDescription(Bag item) => item.itemElement is null ? new() : CreateDescriptionImpl(item, new EQItemDesc
    {
        upg_cnt = item.upgrade_count,
        slotCap = item.slot_cap,
        slotCnt = item.slot_cnt,
        slotInfo = item.slot_item_no,
        slotUidInfo = item.slot_item_uid,
    }, new() { inBaseLv = AnyLevel, inJobLv = AnyLevel, inJobNo = PlayerController.inst.jobElement?.id ?? 0 }, null, 0, isFrontRandomValue: true);

    /// <summary>Gets the full description of an item, with details from the server.</summary>
    public static IEnumerator SetDescription(Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, SpecialFlag flag) =>
        SetDescription(callback, item, equipList, 0, 0, flag);

    /// <summary>
    /// Gets the full description of an item. The colours of its values show the comparison with another item; 0 for no comparison.
    /// </summary>
    public static IEnumerator SetDescription(
        Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, long compareItemUniqueNo, int compareItemNo, SpecialFlag flag)
    {
        EQItemDesc? equipment = null;
        if (item.itemElement is { isArmor: true })
            yield return SetArmorDesc(desc => equipment = desc, item, compareItemUniqueNo, compareItemNo, flag, (byte)item.arousalCount, item.isRestrictEquip);
        else if (item.itemElement is { isWeapon: true })
            yield return SetWeaponDesc(desc => equipment = desc, item, compareItemUniqueNo, compareItemNo, flag, (byte)item.arousalCount, item.isRestrictEquip);
        yield return SetDescriptionImpl(callback, item, equipList, equipment);
    }

    /// <summary>Gets the full description of an item, compared with the item in a certain equipment slot.</summary>
    public static IEnumerator SetDescription_Compare(
        Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, InventoryListResponsePacket? inventoryList,
        EquipSite compareEquipSite, SpecialFlag flag)
    {
        if (equipList is null)
            yield return CommonApi.GetEquipInfoListStart(list => equipList = list);
        var part = (int)EquipEnumConverter.EquipSiteToEquipParts(compareEquipSite);
        var worn = equipList is not null && part >= 0 ? equipList.inEquipItemList[part] : 0;
        var wornNo = 0;
        if (worn != 0)
        {
            if (inventoryList is null)
                yield return CommonApi.GetInventoryItemListStart(list => inventoryList = list);
            wornNo = Array.Find(inventoryList?.inBag ?? [], one => one.itemUniqueNo == worn).itemNo;
        }
        yield return SetDescription(callback, item, equipList, worn, wornNo, flag);
    }

    /// <summary>Gets the full description of an item, compared with the equipped item that it would replace.</summary>
    public static IEnumerator SetDescription_AutoCompare(
        Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, InventoryListResponsePacket? inventoryList, SpecialFlag flag) =>
        SiteOf(item.itemElement, flag) is var site and not EquipSite.None && !HasPlaceOfItsOwn(item, equipList, inventoryList)
            ? SetDescription_Compare(callback, item, equipList, inventoryList, site, flag)
            : SetDescription(callback, item, equipList, flag);

    /// <summary>Gets the character's status values from the server and uses them to create the description.</summary>
    public static IEnumerator SetDescriptionImpl(Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, EQItemDesc? equipment)
    {
        var status = new ChrStatResponsePacket();
        var buffs = Array.Empty<BuffExInfo>();
        var restTime = 0.0;
        var requests = new[] { CommonApi.GetCharaStatusStart(reply => status = reply), CommonApi.GetEquipBuffListStart(reply => buffs = reply) };
        foreach (var request in requests)
            yield return request;
        if (equipList is not null && equipment is not null && item.itemElement is { itemsubKind: ItemElement.NewItemSubKind.JEWEL, generalValue1: >= 1 })
        {
            if (equipList.inEquipItemList[(int)EquipListResponsePacket.EquipParts.MOUNT] == item.itemUniqueNo)
                yield return CommonApi.GetMountRestTimeStart(seconds => restTime = seconds);
            if (equipList.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Jewel] == item.itemUniqueNo)
                yield return CommonApi.GetJuelRestTimeStart(seconds => restTime = seconds);
        }
        PetGetStatusEffectResponse.Info? pet = null;
        if (item.itemElement is { isPet: true } unpacked)
            yield return PetUtil.GetPetStatusEffectTask(gain => pet = gain, new(unpacked));
        SetDescriptionImpl(callback, item, equipment, status, buffs, restTime, pet);
    }

    public static void SetDescriptionImpl(
        Action<ItemDescInfo> callback, Bag item, EQItemDesc? equipment, ChrStatResponsePacket status, BuffExInfo[] buffs, double jewelRestTime,
        PetGetStatusEffectResponse.Info? pet = null) => callback(CreateDescriptionImpl(item, equipment, status, buffs, jewelRestTime, isFrontRandomValue: true, pet));

    // If the item fits into a free equipment slot, such as a second ring, it replaces nothing and needs no comparison.
    static bool HasPlaceOfItsOwn(Bag item, EquipListResponsePacket? worn, InventoryListResponsePacket? bag) =>
        worn is not null && bag is not null && !CommonUtil.CheckEquip(worn, item.itemUniqueNo)
        && CommonUtil.GetReplaced(item.itemElement!, worn, bag.inBag).itemUniqueNo == 0;

    static EquipSite SiteOf(ItemElement? item, SpecialFlag flag) => item switch
    {
        { isWeapon: true } => EquipSite.RightHand,
        { isArmor: true } => item.itemsubKind switch
        {
            ItemElement.NewItemSubKind.HEAD => EquipSite.Head,
            ItemElement.NewItemSubKind.TOP_BODY => EquipSite.Tops,
            ItemElement.NewItemSubKind.UNDER_BODY => EquipSite.Bottoms,
            ItemElement.NewItemSubKind.ACCESSORY => EquipSite.Accessory1,
            ItemElement.NewItemSubKind.SHIELD when flag == SpecialFlag.ShopBuyWindow => EquipSite.LeftHand,
            ItemElement.NewItemSubKind.PIERCE => EquipSite.Pierce1,
            ItemElement.NewItemSubKind.NECKLACE => EquipSite.Necklace1,
            ItemElement.NewItemSubKind.BRACELET => EquipSite.Bracelet1,
            ItemElement.NewItemSubKind.ANKLET => EquipSite.Anklet1,
            ItemElement.NewItemSubKind.CROWN => EquipSite.Crown1,
            ItemElement.NewItemSubKind.BELT => EquipSite.Belt1,
            _ => EquipSite.None,
        },
        _ => EquipSite.None,
    };
}
