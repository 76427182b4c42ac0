using Equip;
using static InventoryListResponsePacket;

// What a piece of equipment can become, and what serves for that.
public static partial class RecipeUtil
{
    /// <summary>Whether an item has come far enough for what it can become, and may be changed by the own character.</summary>
    public static bool CheckEvolution(ClientRecipesElement? recipe, Bag item) =>
        recipe is not null && !CommonUtil.CheckItemOwner(item) && item.upgrade_count >= recipe.createMaterialInfos[0].item_level;

    /// <summary>Whether one item may have grown out of the other.</summary>
    public static bool CheckSameGroup(int item1, int item2) => GlobalResources.instance.clientRecipesData.CheckSameGroup(item1, item2);

    public static bool IsExistSameGroup(int itemNo) => GlobalResources.instance.clientRecipesData.IsExistSameGroup(itemNo);

    /// <summary>
    /// Whether an item can be used up as a material. For equipment its relatives do as well, if they are no worse; but nothing
    /// that was awakened or made strong against a race. The server asks this, too.
    /// </summary>
    /// <param name="item">The item.</param>
    /// <param name="wanted">What the recipe names.</param>
    /// <param name="minLevel">How far it must have been upgraded.</param>
    public static bool IsMaterial(Bag item, ItemElement wanted, int minLevel) =>
        wanted is { isWeapon: false, isArmor: false }
            ? item.itemNo == wanted.itemNo
            : item is { arousalCount: 0, monster_type: <= 0, itemElement: { } element } && item.upgrade_count >= minLevel && element.itemLv >= wanted.itemLv
                && wanted.tables.clientRecipesData.CheckSameGroup(wanted.itemNo, item.itemNo);

    /// <summary>What of the bag and the garage can be used up as a material for something else.</summary>
    /// <param name="itemNo">What the recipe names.</param>
    /// <param name="minLevel">How far it must have been upgraded.</param>
    /// <param name="inventory">The own things.</param>
    /// <param name="targetUid">What is made better.</param>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, InventoryDataController inventory, long targetUid) => GetMaterialItems(itemNo, minLevel,
        new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(type => inventory.ItemList(type) ?? []), inventory.EquipChecker, targetUid);

    /// <summary>The same, out of the things that are left.</summary>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, IEnumerable<Bag> items, ConsumableEquipChecker checker, long targetUid) =>
        GlobalResources.instance.itemData.Find(itemNo) is not { } wanted ? [] : [.. items.Where(item => !item.locked && item.itemUniqueNo != targetUid
            && !checker.IsUsedAnyEquip(item.itemUniqueNo) && !CommonUtil.CheckItemOwner(item) && IsMaterial(item, wanted, minLevel)).OrderBy(item => item.itemNo)];
}
