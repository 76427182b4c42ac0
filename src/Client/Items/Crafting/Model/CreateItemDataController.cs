using System.Collections;
using Equip;
using static ClientRecipesElement;
using static InventoryListResponsePacket;

namespace CreateItem;

/// <summary>What can be made in a workshop, of what the player has in his bag and garage.</summary>
public partial class CreateItemDataController
{
    protected static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Where materials may lie, in the order in which they are used up.</summary>
    protected InventoryType[] inventoryTypes { get; private set; } = [];
    protected int shopNo { get; private set; }

    public InventoryDataController inventory { get; private set; } = new();

    /// <summary>The recipes that are offered now, one list for each category.</summary>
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

    /// <summary>Asks anew what the player has, and which recipes that opens.</summary>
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

    /// <summary>Whether the player has what one must own for a recipe, even if he wears or locked it.</summary>
    public bool CheckRecipeKeyItemAmount(ClientRecipesElement element) => element.key_material_info is not { isUsed: true } key
        || SearchItems(key.item_no, key.item_level, includeLock: true).Sum(item => item.itemCount) >= key.need_count;

    /// <summary>Whether all that a recipe names exists.</summary>
    public bool CheckRecipeConsistent(ClientRecipesElement element) =>
        element.createMaterialInfos.Select(material => material.item_no).Concat(element.createProductInfos.Select(product => product.item_no))
            .All(no => no == 0 || Tables.itemData.Find(no) is not null);

    // Finds what the player has for a recipe.

    /// <summary>What there is for a row of materials.</summary>
    public sealed class MaterialInfo
    {
        public ItemElement? itemElement;
        public List<Bag> candidateItemList = [];

        /// <summary>How often it is enough for.</summary>
        public int canCreateNum;

        /// <summary>How many of it count for this row.</summary>
        public int totalNum;

        /// <summary>Whether the player chooses each piece himself.</summary>
        public bool isChoose => itemElement is { isGrowSoulOrb: true } or { isWeapon: true } or { isArmor: true, itemsubKind: not ItemElement.NewItemSubKind.JEWEL };
    }

    public List<Bag> SearchItems(int itemNo, int minLevel, bool includeLock) => SearchItems(Tables.itemData.Find(itemNo), minLevel, includeLock);

    /// <summary>The stacks of an item that may be used, in the order in which they are.</summary>
    /// <param name="itemElement">The item.</param>
    /// <param name="minLevel">How far it must have been improved.</param>
    /// <param name="includeLock">Whether locked and worn ones count, too.</param>
    public List<Bag> SearchItems(ItemElement? itemElement, int minLevel, bool includeLock)
    {
        return itemElement is null ? [] : [.. inventoryTypes.SelectMany(type => inventory.Search(Fits, type) ?? [])];

        bool Fits(Bag item) => item.itemNo == itemElement.itemNo
            && (includeLock || !item.locked && !inventory.EquipChecker.CheckConsumable(item.itemUniqueNo))
            && (!itemElement.fixing_owner_flg || item.released_character_no == 0 || item.released_character_no == PlayerController.inst?.playerNo)
            && (!itemElement.isWeapon && !itemElement.isArmor || item.upgrade_count >= minLevel)
            && (!item.growSoulOrbData.isGrowSoulOrb || item.growSoulOrbData.soulOrbLevel >= minLevel);
    }

    /// <summary>What there is for each row of a recipe. Rows of the same item share what there is of it.</summary>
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
                // What is over counts for the first row.
                rest = 0;
            }
        }
        return infos;
    }
}

/// <summary>The same for some recipes only, as for those that turn one thing into others.</summary>
public class CreateItemManualDataController(ClientRecipesElement[] targetRecipes) : CreateItemDataController
{
    protected override IEnumerable<ClientRecipesElement> sourceRecipes => targetRecipes;
}
