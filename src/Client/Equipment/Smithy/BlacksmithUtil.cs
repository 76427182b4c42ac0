using static StringTable.TableData;

/// <summary>What the windows that make things better have in common.</summary>
public static partial class BlacksmithUtil
{
    /// <summary>The name of a place where things lie; empty for one that players do not see.</summary>
    public static string InventoryTypeToString(InventoryType type) => type switch
    {
        InventoryType.BAG => StringTable.GetStringTable(EquipUogradeItemSelectUI14),
        InventoryType.GARAGE => StringTable.GetStringTable(EquipUogradeItemSelectUI15),
        InventoryType.AVATAR_GARAGE => StringTable.GetStringTable(AvatarWarehouseUI1),
        InventoryType.COMMON_CASE => StringTable.GetStringTable(CommonCaseUI1),
        InventoryType.COMMON_CASE_CRY => StringTable.GetStringTable(EquipUogradeSelectUI22),
        InventoryType.COMMON_CASE_ELE => StringTable.GetStringTable(EquipUogradeSelectUI23),
        InventoryType.COMMON_CASE_BADST_RES => StringTable.GetStringTable(EquipUogradeSelectUI28),
        _ => "",
    };

    public static List<string> InventoryTypesToStrings(IEnumerable<InventoryType> types) => [.. types.Select(InventoryTypeToString)];
}
