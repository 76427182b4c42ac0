using static ClientRecipesElement;

// Recipes that turn an item into other items: conversions in workshops, and evolutions.
public partial class ClientRecipesData
{
    readonly Dictionary<int, ClientRecipesElement[]> itemDirectConvertRecipeCache = [];
    readonly Dictionary<int, EvoStreamSet> evolutionaryLinkCache = [];
    readonly Dictionary<int, int[]> evolutionarySeriesCache = [];

    /// <param name="keyItemNo">ID of the item.</param>
    /// <param name="upStreamRecipes">Recipes whose product is the item.</param>
    /// <param name="downStreamRecipes">Recipes that evolve the item further.</param>
    public sealed record EvoStreamSet(int keyItemNo, ClientRecipesElement[] upStreamRecipes, ClientRecipesElement[] downStreamRecipes);

    /// <summary>Workshop recipes that convert an item into other items.</summary>
    public ClientRecipesElement[] FindItemConvertRecipes(int itemNo)
    {
        if (!itemDirectConvertRecipeCache.TryGetValue(itemNo, out var recipes))
        {
            recipes = [.. (tables.itemConvertRecipeData.Find(itemNo)?.recipeNos ?? [])
                .Select(no => Find(RecipeType.Npc, no)).OfType<ClientRecipesElement>()];
            itemDirectConvertRecipeCache[itemNo] = recipes;
        }
        return recipes;
    }

    public EvoStreamSet FindEvolutionaryLinkCache(int itemNo)
    {
        if (!evolutionaryLinkCache.TryGetValue(itemNo, out var links))
        {
            links = new(itemNo,
                [.. evolutionRecipes.Where(recipe => recipe.is_origin_check && recipe.createProductInfos[0].item_no == itemNo)],
                [.. evolutionRecipes.Where(recipe => recipe.is_origin_check && recipe.createMaterialInfos[0].item_no == itemNo)]);
            evolutionaryLinkCache[itemNo] = links;
        }
        return links;
    }

    /// <summary>IDs of an item, of all items from which it can evolve, and of all items into which it can evolve.</summary>
    public int[] FindEvolutionarySeriesCache(int itemNo)
    {
        if (evolutionarySeriesCache.TryGetValue(itemNo, out var known))
            return known;
        var series = new List<int> { itemNo };
        Walk(itemNo, links => links.upStreamRecipes.Select(recipe => recipe.createMaterialInfos[0].item_no), series, [itemNo]);
        Walk(itemNo, links => links.downStreamRecipes.Select(recipe => recipe.createProductInfos[0].item_no), series, [itemNo]);
        return evolutionarySeriesCache[itemNo] = [.. series];
    }

    public bool CheckSameGroup(int item1, int item2) => FindEvolutionarySeriesCache(item1).Contains(item2);
    public bool IsExistSameGroup(int itemNo) => FindEvolutionarySeriesCache(itemNo).Length > 1;

    // Visits each item only once, because evolutions can lead back to the first item.
    void Walk(int itemNo, Func<EvoStreamSet, IEnumerable<int>> next, List<int> series, HashSet<int> way)
    {
        foreach (var item in next(FindEvolutionaryLinkCache(itemNo)))
        {
            if (item < 1 || !way.Add(item))
                continue;
            series.Add(item);
            Walk(item, next, series, way);
            way.Remove(item);
        }
    }
}
