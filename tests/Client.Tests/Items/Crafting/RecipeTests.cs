/*
 * Tests the recipe table: sorting and lookup, reading records of different table versions, chains
 * of evolution recipes and repeated materials. Recipes are built in code and put into the shared
 * table by Set, except where Texts feeds column strings through the record's own Fields method.
 * Dispose empties the shared tables after each test.
 */
using static ClientRecipesElement;

public class RecipeTests : ItemTest
{
    static ClientRecipesData Recipes => Tables.clientRecipesData;

    public override void Dispose()
    {
        Recipes.Clear();
        Tables.itemConvertRecipeData.Clear();
        base.Dispose();
    }

    [Fact]
    public void RecipesAreSortedByPriorityNumber()
    {
        // Recipes 3 and 7 share priority 0 and are ordered by number, ahead of recipe 1 with
        // priority 5. Recipe 2 is a skill recipe, so it is found by number alone but not among the
        // Npc recipes.
        Set(Recipe(7), Recipe(3), Recipe(1, priority: 5), Recipe(2, RecipeType.Skill));
        Assert.Empty(Recipes.categorizedRecipes);
        Assert.Equal([3, 7, 1], Recipes.Find(RecipeType.Npc).Select(recipe => recipe.recipe_no));
        Assert.Equal(2, Recipes.Find(2)!.recipe_no);
        Assert.Null(Recipes.Find(RecipeType.Npc, 2));
        Assert.Empty(Recipes.evolutionRecipes);
    }

    [Theory]
    [InlineData(136, false)]
    [InlineData(135, true)]
    public void OldRecipeTablesHaveNoAvailabilityPeriods(int layout, bool isAlways)
    {
        var recipe = new ClientRecipesElement();
        // Layout 136 reads the start date, so the last day of 2029 is too early; layout 135
        // ignores it. In the quest list, blanks, words and negative numbers are dropped, leaving
        // 12 and 40.
        recipe.Fields(new Texts(layout, new() { ["startDate"] = "2030/01/01 00:00:00", ["triggerQuestIds"] = ",12,,word,-3,40" }));
        Assert.Equal(isAlways, recipe.isPeriod(new(2029, 12, 31)));
        Assert.True(recipe.isPeriod(new(2030, 1, 2)));
        Assert.Equal([12, 40], recipe.triggerQuestIds);
        Assert.False(recipe.CanOpenRecipeByTriggerQuest(1));
    }

    [Fact]
    public void EvolutionRecipesLinkAllRelatedItems()
    {
        // The links form a loop, 10 to 20 to 30 and back to 10, so the search has to end by
        // itself. Its result may name an item more than once.
        Set(Evolution(1, from: 10, to: 20), Evolution(2, from: 20, to: 30), Evolution(3, from: 20, to: 31), Evolution(4, from: 30, to: 10));
        Assert.Equal([20, 10, 30, 30, 10, 31], Recipes.FindEvolutionarySeriesCache(20));
        Assert.True(Recipes.CheckSameGroup(10, 31));
        Assert.False(Recipes.IsExistSameGroup(99));
    }

    [Fact]
    public void RepeatedMaterialInRecipeIsDetected()
    {
        // Two empty slots count as a repeat of item 0, while a 5 in the first two slots alone does
        // not count.
        Assert.Equal((true, 5, 2), Twice(1, 5, 5, 6, 7));
        Assert.Equal((true, 0, 2), Twice(5, 5, 6, 0, 0));
        Assert.Equal((true, 0, 2), Twice(1, 5, 0, 0, 5));
        Assert.Equal((false, 0, 0), Twice(5, 5, 6, 7, 0));

        static (bool, int, int) Twice(params int[] items)
        {
            var recipe = new ClientRecipesElement();
            for (var i = 0; i < items.Length; i++)
                recipe.createMaterialInfos[i].item_no = items[i];
            return (recipe.isMaterialDuplicate(out var item, out var amount), item, amount);
        }
    }

    static void Set(params ClientRecipesElement[] recipes) => Recipes.Fill(recipes);

    static ClientRecipesElement Recipe(int no, RecipeType type = RecipeType.Npc, int priority = 0) =>
        new() { recipe_no = no, recipeType = type, sortPriority = priority };

    static ClientRecipesElement Evolution(int no, int from, int to)
    {
        var recipe = Recipe(no, RecipeType.Evolution);
        recipe.is_origin_check = true;
        recipe.createMaterialInfos[0].item_no = from;
        recipe.createProductInfos[0].item_no = to;
        return recipe;
    }

    /// <summary>Writes one recipe from column values that are given as strings, in the format of any version of the table.</summary>
    sealed class Texts(int number, Dictionary<string, string> values) : RecordWriter(Recipes, new())
    {
        /// <summary>
        /// The table number splits into two parts, so 136 becomes 1 and 36.
        /// </summary>
        protected override DataAbstract.HeaderInfo layout => new(0, 1, number / 100, number % 100, []);

        /// <summary>
        /// Columns without a given string keep the value the recipe already has.
        /// </summary>
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => values.GetValueOrDefault(name, value ?? "");
    }
}
