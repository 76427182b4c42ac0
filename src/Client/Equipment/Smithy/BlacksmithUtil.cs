using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;

/// <summary>What the windows that make things better have in common.</summary>
public static partial class BlacksmithUtil
{
    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>The name of a place where things lie; empty for one that players do not see.</summary>
    public static string InventoryTypeToString(InventoryType type) => type switch
    {
        InventoryType.BAG => StringTable.GetStringTable(EquipUogradeItemSelectUI14),
        InventoryType.GARAGE => StringTable.GetStringTable(EquipUogradeItemSelectUI15),
        InventoryType.AVATAR_GARAGE => StringTable.GetStringTable(AvatarWarehouseUI1),
        InventoryType.MYROOM_FURNITURE => StringTable.GetStringTable(MyRoomUI6),
        InventoryType.COMMON_CASE => StringTable.GetStringTable(CommonCaseUI1),
        InventoryType.COMMON_CASE_CRY => StringTable.GetStringTable(EquipUogradeSelectUI22),
        InventoryType.COMMON_CASE_ELE => StringTable.GetStringTable(EquipUogradeSelectUI23),
        InventoryType.COMMON_CASE_BADST_RES => StringTable.GetStringTable(EquipUogradeSelectUI28),
        _ => "",
    };

    public static List<string> InventoryTypesToStrings(IEnumerable<InventoryType> types) => [.. types.Select(InventoryTypeToString)];

    /// <summary>Says why the own character may not do something yet; none when it may.</summary>
    /// <param name="level">The level from which on it may.</param>
    /// <param name="text">What is said of that level.</param>
    public static string? GetRefusal(Func<ConstData, int> level, StringTable.TableData text) =>
        level(Constants) is var least && PlayerController.inst.playerStatus.level < least ? StringTable.GetStringTable(text, least) : null;

    /// <summary>The item that lets equipment keep its level through an evolution, or 0.</summary>
    public static int LevelSaveItemID() => Constants.evolutionLevelSaveItemNo;

    public static string LevelSaveItemName() => GlobalResources.instance.itemData.Find(LevelSaveItemID())?.jpName ?? "";

    /// <summary>Whether an item makes an evolution certain whose product has a rank.</summary>
    public static bool CheckEvoSuccessItem(Bag bag, int minLevel) => !bag.locked && (Constants.enableFunctionalItemsAggregate
        ? bag.itemNo > 0 && bag.itemNo == Constants.evolutionSuccessItemNo
        : bag.itemElement is { itemsubKind: ItemElement.NewItemSubKind.EQUIP_EVO_SUCCESS_ITEM } element && element.generalValue1 >= minLevel);
}
