using static ServerApiResult;
using static StringTable.TableData;

public static class AvatarWarehouseConstants
{
    /// <summary>Filters for the list of costumes in the wardrobe.</summary>
    public enum ItemCategory
    {
        ALL,
        WEAPON_ALL,
        ARMOR_ALL,
        SHORT_SWORD,
        SWORD,
        TWO_HAND_SWORD,
        BLUNT,
        AX,
        GUN,
        TWO_HAND_BOW,
        CANE,
        BOW,
        TWO_HAND_GUN,
        TWO_HAND_SPEAR,
        SPEAR,
        MAGIC_TOOL,
        KNUCKLE,
        ONE_HAND_CANE,
        SHIELD,
        HEAD,
        TOP_BODY,
        UNDER_BODY,
        ACCESSORY,
        COMPOSITE_HEAD_TOP_UNDER,
        COMPOSITE_HEAD_TOP,
        COMPOSITE_TOP_UNDER,
        COMPOSITE_ALL,
    }

    // Keys of the category names, in the order of the categories. They are listed here because the numbers in the keys follow another
    // order.
    static readonly StringTable.TableData[] CategoryNames =
    [
        AvatarWarehouseUI41, AvatarWarehouseUI42, AvatarWarehouseUI43, AvatarWarehouseUI44, AvatarWarehouseUI45, AvatarWarehouseUI46, AvatarWarehouseUI47,
        AvatarWarehouseUI48, AvatarWarehouseUI49, AvatarWarehouseUI50, AvatarWarehouseUI51, AvatarWarehouseUI81, AvatarWarehouseUI52, AvatarWarehouseUI53,
        AvatarWarehouseUI54, AvatarWarehouseUI83, AvatarWarehouseUI55, AvatarWarehouseUI56, AvatarWarehouseUI57, AvatarWarehouseUI58, AvatarWarehouseUI59,
        AvatarWarehouseUI60, AvatarWarehouseUI61, AvatarWarehouseUI64, AvatarWarehouseUI63, AvatarWarehouseUI62, AvatarWarehouseUI65,
    ];

    /// <summary>Maximum number of costumes that one request can move.</summary>
    public static int GetMaxForOneTransfer() => GlobalResources.instance.constData.avatarTransferMax;

    /// <summary>Maximum number of costumes that one request can take from the paid shop's delivery box.</summary>
    public static int GetMaxTransferfromShop() => GlobalResources.instance.constData.shopToAvatarGarageLimit;

    /// <summary>Returns a message about the result of moving costumes from the bag and from storage to the wardrobe.</summary>
    public static string GetDepositErrorText(ServerApiResult bagResult, ServerApiResult warehouseResult) => StringTable.GetStringTable(
        bagResult == GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW || warehouseResult == GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW ? AvatarWarehouseUI26
        : bagResult == GAMEAPIRESULT_OK ? AvatarWarehouseUI29
        : warehouseResult == GAMEAPIRESULT_OK ? AvatarWarehouseUI28
        : AvatarWarehouseUI27);

    public static string ConvertItemCategoryToString(ItemCategory category) =>
        Enum.IsDefined(category) ? StringTable.GetStringTable(CategoryNames[(int)category]) : "";

    public static string[] ConvertItemCategoryToStrings(ItemCategory[] categories) => Array.ConvertAll(categories, ConvertItemCategoryToString);
}
