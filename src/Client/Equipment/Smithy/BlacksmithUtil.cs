using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static Equip.EquipUpgradeCommand;
using static StringTable.TableData;

/// <summary>What the windows that make things better have in common.</summary>
public static class BlacksmithUtil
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

    // Work that characters grow into: it is offered from the beginning, in a low voice and with the level that it wants.

    const float LowVoice = 0.55f;

    /// <summary>Writes what a button does, and from which level on as long as the own character has not reached that.</summary>
    /// <param name="button">The button, with its text.</param>
    /// <param name="command">What it does.</param>
    public static void Announce(Button button, EquipUpgradeCommand command)
    {
        var caption = button.Object.GetBelow<Text>()!;
        var level = OpensAt(command);
        if (PlayerController.inst.playerStatus.level >= level)
            return;
        caption.Value += $" Lv{level}";
        caption.Alpha = LowVoice;
    }

    static int OpensAt(EquipUpgradeCommand command) => command switch
    {
        Evolution or BulkEvolution or MultiEvolution => Constants.equipEvolutionReleaseLevel,
        Arousal or MultiArousal => Constants.equipArousalReleaseLevel,
        ItemRefine or MultiItemRefine => Constants.itemRefineReleaseLevel,
        Inheritance => Constants.equipInheritReleaseLevel,
        LimitOver => Constants.equipLimitOverReleaseLevel,
        _ => 0,
    };
}
