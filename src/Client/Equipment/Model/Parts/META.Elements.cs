using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

public static partial class META
{
    /// <summary>The element that what is worn gives its owner: that of the piece made for it, or the one in which all weapons and clothes agree.</summary>
    public static ElementType GetOccurrenceElementType(IReadOnlyDictionary<EquipPart, long> map, List<Bag> bagList)
    {
        if (Constants.enableElementAccessory)
            return (ElementType)(Worn(ElementAccessory).itemElement?.generalValue1 ?? 0);
        // A weapon for both hands is what the other hand holds as well.
        var left = Worn(RightWeapon).itemElement is { isTwoHandWeapon: true } ? RightWeapon : LeftWeapon;
        ElementType[] elements =
            [.. ((EquipPart[])[RightWeapon, left, ArmorHead, ArmorTop, ArmorBottom]).Select(part => CommonUtilBase.GetElementTypeByBuffItem(Worn(part).element))];
        return Array.TrueForAll(elements, element => element == elements[0]) ? elements[0] : default;

        Bag Worn(EquipPart part) => map.GetValueOrDefault(part) is > 0 and var uid ? bagList.Find(item => item.itemUniqueNo == uid) : default;
    }

    /// <summary>The texts with another one, or without it.</summary>
    public static string[] StringArrayEdit(string[] src, string target, bool isAdd) =>
        isAdd == src.Contains(target) ? src : isAdd ? [.. src, target] : [.. src.Where(text => text != target)];

    public static string GetEquipSetError(ServerApiResult apiResult, string defaultText) =>
        apiResult == ServerApiResult.GAMEAPIRESULT_CHANGENAME_INVALID_NAME ? StringTable.GetStringTable(IntegrateEquipSetError5) : defaultText;

    /// <summary>Stands in a list for a place in which nothing lies.</summary>
    public static Bag CreateFakeBlankItem(long dummyUid) =>
        new() { itemUniqueNo = dummyUid, dummyItemElement = new() { itemKind = ItemElement.NewItemKind.COLLECTION } };
}
