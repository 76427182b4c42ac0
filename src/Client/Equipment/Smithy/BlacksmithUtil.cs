using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;

/// <summary>Functions shared by the windows in which items are improved.</summary>
public static partial class BlacksmithUtil
{
    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Display name of an inventory; empty for inventories that are never shown to players.</summary>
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

    /// <summary>Text that tells why the player's own character may not use a service yet; null if it may.</summary>
    /// <param name="level">Returns the required level.</param>
    /// <param name="text">Text with a placeholder for that level.</param>
    public static string? GetRefusal(Func<ConstData, int> level, StringTable.TableData text) =>
        level(Constants) is var least && PlayerController.inst.playerStatus.level < least ? StringTable.GetStringTable(text, least) : null;

    /// <summary>ID of the item that preserves the upgrade level during an evolution; 0 if there is none.</summary>
    public static int LevelSaveItemID() => Constants.evolutionLevelSaveItemNo;

    public static string LevelSaveItemName() => GlobalResources.instance.itemData.Find(LevelSaveItemID())?.jpName ?? "";

    /// <summary>Whether using this item guarantees that evolving equipment to the given rank succeeds.</summary>
    public static bool CheckEvoSuccessItem(Bag bag, int minLevel) => !bag.locked && (Constants.enableFunctionalItemsAggregate
        ? bag.itemNo > 0 && bag.itemNo == Constants.evolutionSuccessItemNo
        : bag.itemElement is { itemsubKind: ItemElement.NewItemSubKind.EQUIP_EVO_SUCCESS_ITEM } element && element.generalValue1 >= minLevel);
}
