using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: a workshop with a recipe whose materials are incomplete.</summary>
static class RecipeCategorySample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<RecipeCategoryContentView>(Fill);

    static void Fill(RecipeCategoryContentView workshop)
    {
        workshop.SetTexts(isMoneyUsed: true);
        foreach (var kind in (string[])["Drinks", "From the hearth", "For the road", "To wear"])
            workshop.AddCategoryCell(() => { }, kind);
        foreach (var recipe in GlobalResources.instance.clientRecipesData.Find(ClientRecipesElement.RecipeType.Npc))
            workshop.AddRecipeCell(() => { }, recipe, isEnoughMaterial: recipe.recipe_no != 1);
        workshop.AddCreationProductCell(Item(StrawHat), "Straw hat x1", 80);
        workshop.AddConditionInfo("Level:12～99", isMet: false);
        workshop.AddMaterialCell(Item(LeafBlade), "Leaf blade +5", 2, isEnough: true);
        workshop.AddMaterialCell(Item(StrawHat), "Straw hat x3", 1, isEnough: false);
    }
}
