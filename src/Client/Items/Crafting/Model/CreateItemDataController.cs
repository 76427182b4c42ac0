using System.Collections;
using Equip;
using static ClientRecipesElement;
using static InventoryListResponsePacket;

namespace CreateItem;

/// <summary>Recipes of a workshop, and the player's materials for them in the bag and the storage.</summary>
public partial class CreateItemDataController
{
    protected static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Storages that are searched for materials, in the order in which their items are used up.</summary>
    protected InventoryType[] inventoryTypes { get; private set; } = [];
    protected int shopNo { get; private set; }

    public InventoryDataController inventory { get; private set; } = new();

    /// <summary>Recipes that are currently offered, with one list per category.</summary>
    public List<List<ClientRecipesElement>> categorizeRecipeList { get; } = [];

    protected virtual RecipeType targetRecipeType => RecipeType.Npc;
    public virtual bool IsUseMoney => true;

    protected virtual IEnumerable<ClientRecipesElement> sourceRecipes => Tables.clientRecipesData.Find(targetRecipeType);

    protected virtual InventoryType[] CreateInventoryType() => [InventoryType.BAG, InventoryType.GARAGE];

    public virtual IEnumerator Initialize(int shopNo)
    {
        this.shopNo = shopNo;
        inventoryTypes = CreateInventoryType();
        inventory = new(inventoryTypes);
        yield return UpdateInfo();
    }

    /// <summary>Reloads the player's items, and then the recipes that are unlocked.</summary>
    public IEnumerator UpdateInfo()
    {
        yield return inventory.Initialize();
        yield return CreateRecipeDictionary();
    }

    protected virtual IEnumerator CreateRecipeDictionary()
    {
        categorizeRecipeList.Clear();
        var now = DateTime.MinValue;
        yield return CommonApi.GetServerTimeOnLocale(time => now = time);
        categorizeRecipeList.Clear();
        categorizeRecipeList.AddRange(sourceRecipes
            .Where(recipe => EnableRecipe(recipe, now) && CheckRecipeKeyItemAmount(recipe) && CheckRecipeConsistent(recipe))
            .GroupBy(recipe => recipe.category_name).Select(category => category.ToList()));
    }

    public virtual bool EnableRecipe(ClientRecipesElement element, DateTime time) =>
        element.shop_no >= 1 && element.shop_no == shopNo && RecipeUtil.CheckActiveRecipe(element, time)
        && element.recipeType == RecipeType.Npc && element.usable_skill <= 0;

    /// <summary>
    /// Whether the player owns the item that a recipe requires without using it up. Equipped and locked items count as well.
    /// </summary>
    public bool CheckRecipeKeyItemAmount(ClientRecipesElement element) => element.key_material_info is not { isUsed: true } key
        || SearchItems(key.item_no, key.item_level, includeLock: true).Sum(item => item.itemCount) >= key.need_count;

    /// <summary>Whether all materials and products of a recipe exist in the tables.</summary>
    public bool CheckRecipeConsistent(ClientRecipesElement element) =>
        element.createMaterialInfos.Select(material => material.item_no).Concat(element.createProductInfos.Select(product => product.item_no))
            .All(no => no == 0 || Tables.itemData.Find(no) is not null);

    // Searching the player's items for a recipe's materials.

    /// <summary>Available materials for one row of a recipe.</summary>
    public sealed class MaterialInfo
    {
        public ItemElement? itemElement;
        public List<Bag> candidateItemList = [];

        /// <summary>Number of crafts for which this material is sufficient.</summary>
        public int canCreateNum;

        /// <summary>Number of the player's items that count for this material.</summary>
        public int totalNum;

        /// <summary>Whether the player selects each individual item to use up.</summary>
        public bool isChoose => itemElement is { isGrowSoulOrb: true } or { isWeapon: true } or { isArmor: true, itemsubKind: not ItemElement.NewItemSubKind.JEWEL };
    }

    public List<Bag> SearchItems(int itemNo, int minLevel, bool includeLock) => SearchItems(Tables.itemData.Find(itemNo), minLevel, includeLock);

    /// <summary>Finds the stacks of an item that may be used as materials, in the order of the storages.</summary>
    /// <param name="itemElement">Item to search for.</param>
    /// <param name="minLevel">Minimum upgrade level of the item.</param>
    /// <param name="includeLock">Whether locked and equipped items count as well.</param>
    public List<Bag> SearchItems(ItemElement? itemElement, int minLevel, bool includeLock)
    {
        return itemElement is null ? [] : [.. inventoryTypes.SelectMany(type => inventory.Search(Fits, type) ?? [])];

        bool Fits(Bag item) => item.itemNo == itemElement.itemNo
            && (includeLock || !item.locked && !inventory.EquipChecker.CheckConsumable(item.itemUniqueNo))
            && (!itemElement.fixing_owner_flg || item.released_character_no == 0 || item.released_character_no == PlayerController.inst?.playerNo)
            && (!itemElement.isWeapon && !itemElement.isArmor || item.upgrade_count >= minLevel)
            && (!item.growSoulOrbData.isGrowSoulOrb || item.growSoulOrbData.soulOrbLevel >= minLevel);
    }

    /// <summary>
    /// Finds the available materials for each row of a recipe. If several rows need the same item, they share the player's stacks.
    /// </summary>
    public MaterialInfo[] GetMaterialInfo(ClientRecipesElement element)
    {
        var rows = element.usedMaterials.ToArray();
        var infos = new MaterialInfo[rows.Length];
        foreach (var same in Enumerable.Range(0, rows.Length).GroupBy(row => rows[row].item_no))
        {
            var candidates = SearchItems(same.Key, rows[same.First()].item_level, includeLock: false);
            var held = candidates.Sum(item => (long)item.itemCount);
            var needed = same.Sum(row => (long)rows[row].need_count);
            var times = (int)Math.Min(held / needed, int.MaxValue);
            var rest = held - times * needed;
            foreach (var row in same)
            {
                infos[row] = new()
                {
                    itemElement = Tables.itemData.Find(same.Key),
                    candidateItemList = candidates,
                    canCreateNum = times,
                    totalNum = (int)Math.Min((long)times * rows[row].need_count + rest, int.MaxValue),
                };
                // Items that are left over count only for the first of the rows that share them.
                rest = 0;
            }
        }
        return infos;
    }
}

/// <summary>Crafts with a fixed list of recipes, for example those that convert an item into others.</summary>
public class CreateItemManualDataController(ClientRecipesElement[] targetRecipes) : CreateItemDataController
{
    protected override IEnumerable<ClientRecipesElement> sourceRecipes => targetRecipes;
}
