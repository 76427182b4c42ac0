using System.Collections;
using static EquipPutOnRequestPacket;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

public partial class CommonUtil
{
    /// <summary>Puts an item on, where it belongs unless a place is given. Only an answer of success means that it is worn.</summary>
    public static IEnumerator ItemEquip(
        Action<EquipPutOnResponsePacket> ret, Bag equip_bag, IEnumerable<Bag> bag_items, EquipPoint? point = null, EquipListResponsePacket? EqListPacket = null)
    {
        var result = new EquipPutOnResponsePacket();
        if (point is null)
            yield return GetEquipPoint(found => point = found, equip_bag.itemNo, bag_items);
        if (EqListPacket is null)
            yield return CommonApi.GetEquipInfoListStart(list => EqListPacket = list);

        var right = EqListPacket?.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] ?? 0;
        // The left hand is free only beside a weapon that leaves it free.
        if (point != EquipPoint.LeftWeapon || bag_items.FirstOrDefault(item => item.itemUniqueNo == right).itemElement is { dualEquip: true })
        {
            yield return NetManager.inst.ExchangePacket<EquipPutOnResponsePacket>(reply => result = reply,
                new EquipPutOnRequestPacket(equip_bag.itemUniqueNo, point ?? EquipPoint.Auto, PlayerController.inst.useEquipSetNo - 1));
        }
        ret(result);
    }

    public static IEnumerator GetEquipPoint(Action<EquipPoint> ret, int equipItemNo, IEnumerable<Bag> bag_items)
    {
        ret(EquipPointOf(GlobalResources.instance.itemData.Find(equipItemNo)));
        yield break;
    }

    public static bool CheckEquip(EquipListResponsePacket equipList, long uid) =>
        equipList.inEquipItemList.Contains(uid) || equipList.avatarItemList.Contains(uid);

    /// <summary>Whether an item is worn or lies in a case that makes worn ones better.</summary>
    public static bool CheckEquipArmor(long uid, EquipListResponsePacket equipListResponse)
    {
        var list = equipListResponse;
        return list.inEquipItemList.Contains(uid) || ((List<long>?[])
        [
            list.arousalCaseAffectList, list.limitOverCaseAffectList, list.refineCaseAffectList,
            list.crystalCaseAffectList, list.elementCaseAffectList, list.resistCaseAffectList,
        ]).Any(items => items?.Contains(uid) ?? false);
    }

    static EquipPoint EquipPointOf(ItemElement? item) => item switch
    {
        { isWeaponCategory: true } => EquipPoint.RightWeapon,
        { isArmorCategory: true, itemSubKindType: NewItemSubKind.ACCESSORY } => EquipPoint.Accessory1,
        { isArmorCategory: true, itemSubKindType: NewItemSubKind.SHIELD } => EquipPoint.LeftWeapon,
        { isArmor: true } => item.itemSubKindType switch
        {
            NewItemSubKind.PIERCE => EquipPoint.Pierce1,
            NewItemSubKind.NECKLACE => EquipPoint.Necklace1,
            NewItemSubKind.BRACELET => EquipPoint.Bracelet1,
            NewItemSubKind.ANKLET => EquipPoint.Anklet1,
            NewItemSubKind.CROWN => EquipPoint.Crown1,
            NewItemSubKind.BELT => EquipPoint.Belt1,
            _ => EquipPoint.Auto,
        },
        _ => EquipPoint.Auto,
    };
}
