/*
 * Keeps recipes by ID in the base table and also by type in categorizedRecipes; Store files a
 * recipe in both. Searches by type go through GetCategorizedRecipes, which first has the whole
 * table read and sorted. The caches for conversions and evolutions are built from these lists and
 * are emptied together with them in ClearStore.
 */
using static ClientRecipesElement;

/// <summary>Table of all recipes.</summary>
public sealed partial class ClientRecipesData : DataParseAllDicAbstract<int, ClientRecipesElement>
{
    static readonly List<ClientRecipesElement> emptyCategorizedRecipes = [];

    /// <summary>Recipes by type, in display order. Empty until recipes are first searched for.</summary>
    public Dictionary<RecipeType, List<ClientRecipesElement>> categorizedRecipes { get; } = [];

    public List<ClientRecipesElement> evolutionRecipes => GetCategorizedRecipes(RecipeType.Evolution);

    public override bool Create(byte[]? bytes) => Create("Recipes", bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.recipe_no);

    public ClientRecipesElement? Find(int recipeNo) => FindInternal(recipeNo);
    public ClientRecipesElement? Find(Predicate<ClientRecipesElement> match) => FindInternal(match);
    public List<ClientRecipesElement> FindAll(Predicate<ClientRecipesElement> match) => FindAllInternal(match);

    /// <summary>
    /// Returns the stored list itself, or one shared empty list for a type without recipes, so
    /// callers must not change it.
    /// </summary>
    public List<ClientRecipesElement> GetCategorizedRecipes(RecipeType type)
    {
        ReadAllElement();
        return categorizedRecipes.GetValueOrDefault(type, emptyCategorizedRecipes);
    }

    public List<ClientRecipesElement> Find(RecipeType type) => GetCategorizedRecipes(type);
    /// <summary>
    /// Gives null if the recipe exists but has another type.
    /// </summary>
    public ClientRecipesElement? Find(RecipeType type, int recipeNo) => Find(type, recipe => recipe.recipe_no == recipeNo);
    public ClientRecipesElement? Find(RecipeType type, Predicate<ClientRecipesElement> match) => GetCategorizedRecipes(type).Find(match);
    public List<ClientRecipesElement> FindAll(RecipeType type, Predicate<ClientRecipesElement> match) => GetCategorizedRecipes(type).FindAll(match);

    protected override void ReadAllElement()
    {
        // Tested before the base call, so that only a call that starts with bytes present sorts
        // the lists.
        var isFirst = bytes is not null;
        base.ReadAllElement();
        if (!isFirst)
            return;
        // Higher priority comes first, then the lower ID. Priorities 5, 9 and 5 for recipes 20, 30
        // and 10 give 30, 10, 20.
        foreach (var recipes in categorizedRecipes.Values)
            recipes.Sort((a, b) => (b.sortPriority, a.recipe_no).CompareTo((a.sortPriority, b.recipe_no)));
    }

    protected override void Store(int key, ClientRecipesElement recipe)
    {
        base.Store(key, recipe);
        if (!categorizedRecipes.TryGetValue(recipe.recipeType, out var recipes))
        {
            recipes = [];
            categorizedRecipes[recipe.recipeType] = recipes;
        }
        recipes.Add(recipe);
    }

    protected override void ClearStore()
    {
        base.ClearStore();
        categorizedRecipes.Clear();
        // These caches hold recipes of the old table or IDs derived from them, and would outlive
        // it otherwise.
        itemDirectConvertRecipeCache.Clear();
        evolutionaryLinkCache.Clear();
        evolutionarySeriesCache.Clear();
    }
}
