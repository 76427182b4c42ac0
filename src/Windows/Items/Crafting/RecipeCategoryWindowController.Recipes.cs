using CreateItem;
using SystemExtension.GameNumber;
using static StringTable.TableData;

// Lists the recipes, and shows the products and materials of the chosen one.
public partial class RecipeCategoryWindowController
{
    const int MAX_CREATE_COUNT = 99999;

    string categoryName = "";
    ClientRecipesElement? selectedRecipe;
    CreateItemDataController.MaterialInfo[] materialInfos = [];

    void AddCategoryCells()
    {
        TextToggleBar? first = null;
        foreach (var recipes in dataController.categorizeRecipeList)
        {
            var name = recipes[0].category_name;
            var row = contentView.AddCategoryCell(() => OnClickCategoryCell(name), name);
            if (first is null || firstSelectRecipe?.category_name == name)
                first = row;
        }
        if (EnableAvatarRecycle1)
            AddOther(CreateUI47, OnClickAvatarRecycleCategory);
        if (EnableAvatarRecycle2)
            AddOther(CreateUI49, OnClickAvatarRecycle2Category);
        first!.toggle.IsOn = true;

        void AddOther(StringTable.TableData name, Action onClick)
        {
            var row = contentView.AddCategoryCell(onClick, StringTable.GetStringTable(name));
            first ??= row;
        }
    }

    void OnClickCategoryCell(string name)
    {
        categoryName = name;
        selectedRecipe = null;
        UpdateRecipeList(isResetScrollValue: true);
    }

    /// <summary>Fills the list with the recipes of the chosen category. The chosen recipe stays chosen.</summary>
    void UpdateRecipeList(bool isResetScrollValue)
    {
        contentView.SwapContent(true);
        contentView.ClearRecipeCell();
        var recipes = dataController.categorizeRecipeList.Find(recipes => recipes[0].category_name == categoryName) ?? [];
        contentView.ChangeNoneRecipeMode(recipes.Count == 0);
        var wanted = Array.Find([selectedRecipe, firstSelectRecipe], recipe => recipe is not null && recipes.Contains(recipe)) ?? recipes.FirstOrDefault();
        selectedRecipe = null;
        foreach (var recipe in recipes)
        {
            var cell = contentView.AddRecipeCell(() => OnClickRecipeCell(recipe), recipe, HasEnough(recipe));
            if (recipe == wanted)
                cell.toggle.IsOn = true;
        }
        if (isResetScrollValue)
            contentView.ScrollToFirstRecipe();
    }

    bool HasEnough(ClientRecipesElement recipe) =>
        recipe.usedMaterials.Zip(dataController.GetMaterialInfo(recipe)).All(row => row.Second.totalNum >= row.First.need_count);

    void OnClickRecipeCell(ClientRecipesElement recipe)
    {
        selectedRecipe = recipe;
        materialInfos = dataController.GetMaterialInfo(recipe);
        UpdateRecipeDetailInfo(recipe);
    }

    void UpdateRecipeDetailInfo(ClientRecipesElement recipe)
    {
        contentView.ClearLines();
        var isPossible = AddProducts(recipe) & RecipeConditions.Show(recipe, contentView.AddConditionInfo) & AddMaterials(recipe);
        var count = materialInfos.Select(info => info.canCreateNum).Append(MAX_CREATE_COUNT).Min();
        if (recipe.create_cost >= 1)
            count = (int)Math.Min(count, haveMoney / recipe.create_cost);
        contentView.createButton.Interactable = isPossible && count > 0;
        var input = contentView.countInput;
        input.minCount = 1;
        input.maxCount = Math.Max(count, 1);
        input.nowCount = 1;
        OnChangeCreateCount(1);
    }

    void OnChangeCreateCount(int count)
    {
        if (selectedRecipe is not { } recipe)
            return;
        var cost = recipe.create_cost * count;
        contentView.ShowMoney(cost.MoneyText().MoneyPrefixed(), haveMoney < cost, haveMoney.MoneyText().MoneyPrefixed());
    }

    /// <summary>Shows the products of a recipe. Returns false if any of them is missing in the item table.</summary>
    bool AddProducts(ClientRecipesElement recipe)
    {
        var isKnown = true;
        foreach (var product in recipe.createProductInfos.TakeWhile(product => product.item_no >= 1))
        {
            if (GlobalResources.instance.itemData.Find(product.item_no) is { } item)
                contentView.AddCreationProductCell(item, RecipeUtil.GetProductNameText(product, item), product.probability);
            else
                isKnown = false;
        }
        return isKnown;
    }

    bool AddMaterials(ClientRecipesElement recipe)
    {
        foreach (var (row, info) in recipe.usedMaterials.Zip(materialInfos))
        {
            if (info.itemElement is not { } item)
                continue;
            contentView.AddMaterialCell(item, RecipeUtil.GetMaterialNameText(row, item), info.totalNum, info.totalNum >= row.need_count);
            if (info.totalNum < row.need_count
                && RecipeUtil.WhyNotCounted(item, row.item_level, info.candidateItemList, dataController.inventory) is { } reason)
                contentView.AddConditionInfo(reason, false);
        }
        return materialInfos.All(info => info.itemElement is not null);
    }
}
