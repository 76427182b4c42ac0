using System.Collections;
using Equip;
using static ClientRecipesElement;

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
}

/// <summary>The same for some recipes only, as for those that turn one thing into others.</summary>
public class CreateItemManualDataController(ClientRecipesElement[] targetRecipes) : CreateItemDataController
{
    protected override IEnumerable<ClientRecipesElement> sourceRecipes => targetRecipes;
}
