/*
 * Equips items and answers the questions around it: which slot an item takes, whether it is in
 * use, and what it would displace. ItemEquip is a coroutine that settles the slot, loads the
 * equipment list if the caller has none, checks the left-hand rule and only then sends the
 * request. GetReplaced sends nothing and works from the lists it is given, with PlacesFor and
 * HasRoomForRunes counting the space. Worn items are known by unique ID and looked up in
 * bag_items, so bag_items must include them.
 */
using System.Collections;
using static EquipListResponsePacket;
using static EquipListResponsePacket.AccessoryExtendParts;
using static EquipPutOnRequestPacket;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

public partial class CommonUtil
{
    /// <summary>
    /// Equips an item, in a suitable equipment slot if none is given. The item is equipped only if the response reports success.
    /// </summary>
    public static IEnumerator ItemEquip(
        Action<EquipPutOnResponsePacket> ret, Bag equip_bag, IEnumerable<Bag> bag_items, EquipPoint? point = null, EquipListResponsePacket? EqListPacket = null)
    {
        // Remains an empty response if the left-hand check stops the request, so ret is still
        // called.
        var result = new EquipPutOnResponsePacket();
        if (point is null)
            yield return GetEquipPoint(found => point = found, equip_bag.itemNo, bag_items);
        if (EqListPacket is null)
            yield return CommonApi.GetEquipInfoListStart(list => EqListPacket = list);

        // Is 0 without a list. If no item in bag_items matches this ID, the lookup below gives an
        // empty Bag and a left-hand request is not sent.
        var right = EqListPacket?.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] ?? 0;
        // The left hand can hold a second weapon only if the weapon in the right hand allows it.
        if (point != EquipPoint.LeftWeapon || bag_items.FirstOrDefault(item => item.itemUniqueNo == right).itemElement is { dualEquip: true })
        {
            // The packet counts equipment sets from 0, the player controller from 1: set 1 is sent
            // as 0.
            yield return NetManager.inst.ExchangePacket<EquipPutOnResponsePacket>(reply => result = reply,
                new EquipPutOnRequestPacket(equip_bag.itemUniqueNo, point ?? EquipPoint.Auto, PlayerController.inst.useEquipSetNo - 1));
        }
        ret(result);
    }

    /// <summary>
    /// Calls ret only when the coroutine is run, not when this method is called, and then ends
    /// without waiting.
    /// </summary>
    public static IEnumerator GetEquipPoint(Action<EquipPoint> ret, int equipItemNo, IEnumerable<Bag> bag_items)
    {
        ret(EquipPointOf(GlobalResources.instance.itemData.Find(equipItemNo)));
        yield break;
    }

    /// <summary>
    /// Covers worn and avatar items but not the cases; CheckEquipArmor covers the cases but not
    /// avatar items.
    /// </summary>
    public static bool CheckEquip(EquipListResponsePacket equipList, long uid) =>
        equipList.inEquipItemList.Contains(uid) || equipList.avatarItemList.Contains(uid);

    /// <summary>Whether an item is equipped, or is in a case whose items strengthen the character.</summary>
    public static bool CheckEquipArmor(long uid, EquipListResponsePacket equipListResponse)
    {
        var list = equipListResponse;
        // A case list may be null, which counts as not containing the item.
        return list.inEquipItemList.Contains(uid) || ((List<long>?[])
        [
            list.arousalCaseAffectList, list.limitOverCaseAffectList, list.refineCaseAffectList,
            list.crystalCaseAffectList, list.elementCaseAffectList, list.resistCaseAffectList,
        ]).Any(items => items?.Contains(uid) ?? false);
    }

    /// <summary>
    /// Item that must be taken off before another one can be equipped; empty if there is a free equipment slot for the new item, or a free
    /// slot in its case.
    /// </summary>
    public static Bag GetReplaced(ItemElement kind, EquipListResponsePacket worn, IEnumerable<Bag> bag_items)
    {
        // Hands are decided first: a shield is compared with the left hand and a weapon with the
        // right, even if the left hand is free.
        if (kind.isWeapon || kind.isShield)
            return Find(worn.inEquipItemList[(int)(kind.isShield ? EquipParts.Left : EquipParts.Right)]);
        // Items only for cases never displace worn equipment. A rune displaces nothing while its
        // case has room; otherwise it is compared with worn items below.
        if (kind.isForCaseOnly || kind.isRuneFlg && HasRoomForRunes(worn))
            return default;
        // Empty slots and worn items missing from bag_items have no itemElement and drop out here.
        // Mount key items compete only with each other.
        Bag[] alike = [.. worn.inEquipItemList.Select(Find).Where(other => other.itemElement is { isArmor: true } armor
            && (armor.itemsubKind, armor.isMountKeyItem) == (kind.itemsubKind, kind.isMountKeyItem))];
        // With two places for bracelets, one worn bracelet gives an empty result, and two give the
        // first in slot order.
        return alike.Length < PlacesFor(kind, worn) ? default : alike.FirstOrDefault();

        Bag Find(long uid) => uid > 0 ? bag_items.FirstOrDefault(item => item.itemUniqueNo == uid) : default;
    }

    /// <summary>
    /// Counts the new rune as well. With a rate of 2 and a capacity of 10, four runes leave room (5
    /// * 2 = 10), but five do not (6 * 2 = 12).
    /// </summary>
    static bool HasRoomForRunes(EquipListResponsePacket worn) =>
        ((worn.crystalCaseAffectList ?? []).Count(uid => uid > 0) + 1) * GlobalResources.instance.constData.crystalCaseCompressRate <= worn.crystalCaseCapacity;

    static int PlacesFor(ItemElement armor, EquipListResponsePacket worn)
    {
        return armor.itemsubKind switch
        {
            NewItemSubKind.ACCESSORY => worn.equipAccessoryCapacity + Open(part => part is Accessory5 or >= Accessory6),
            NewItemSubKind.FEATURE_RING => Open(part => part is >= JobRing1 and <= JobRing5),
            NewItemSubKind.PIERCE or NewItemSubKind.BRACELET or NewItemSubKind.ANKLET => 2,
            _ => 1,
        };

        // The position in the array is read as an AccessoryExtendParts value, so both must keep
        // the same order.
        int Open(Predicate<AccessoryExtendParts> isMeant) => worn.is_available_equip_accessory.Where((isOpen, at) => isOpen && isMeant((AccessoryExtendParts)at)).Count();
    }

    /// <summary>
    /// The first matching arm wins. Kinds with several places get the first one, and an unknown
    /// item (null) or unlisted kind gets Auto.
    /// </summary>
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
