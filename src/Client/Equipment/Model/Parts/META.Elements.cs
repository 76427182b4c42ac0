using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

public static partial class META
{
    /// <summary>
    /// Element that equipment gives to its owner: the element of the element accessory; otherwise the element that all weapons and armour
    /// have in common.
    /// </summary>
    public static ElementType GetOccurrenceElementType(IReadOnlyDictionary<EquipPart, long> map, List<Bag> bagList)
    {
        if (Constants.enableElementAccessory)
            return (ElementType)(Worn(ElementAccessory).itemElement?.generalValue1 ?? 0);
        // A two-handed weapon also counts as the item in the left hand.
        var left = Worn(RightWeapon).itemElement is { isTwoHandWeapon: true } ? RightWeapon : LeftWeapon;
        ElementType[] elements =
            [.. ((EquipPart[])[RightWeapon, left, ArmorHead, ArmorTop, ArmorBottom]).Select(part => CommonUtilBase.GetElementTypeByBuffItem(Worn(part).element))];
        return Array.TrueForAll(elements, element => element == elements[0]) ? elements[0] : default;

        Bag Worn(EquipPart part) => map.GetValueOrDefault(part) is > 0 and var uid ? bagList.Find(item => item.itemUniqueNo == uid) : default;
    }

    /// <summary>Returns a copy of the array with a text added or removed.</summary>
    public static string[] StringArrayEdit(string[] src, string target, bool isAdd) =>
        isAdd == src.Contains(target) ? src : isAdd ? [.. src, target] : [.. src.Where(text => text != target)];

    public static string GetEquipSetError(ServerApiResult apiResult, string defaultText) =>
        apiResult == ServerApiResult.GAMEAPIRESULT_CHANGENAME_INVALID_NAME ? StringTable.GetStringTable(IntegrateEquipSetError5) : defaultText;

    /// <summary>Creates an empty item that represents a free slot in a list.</summary>
    public static Bag CreateFakeBlankItem(long dummyUid) =>
        new() { itemUniqueNo = dummyUid, dummyItemElement = new() { itemKind = ItemElement.NewItemKind.COLLECTION } };
}
