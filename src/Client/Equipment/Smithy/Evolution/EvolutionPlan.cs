using SystemExtension.GameNumber;
using static ClientRecipesElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Plans how far an item can evolve in one go with the player's items and money, and what each step uses up: materials, money, charms that
/// guarantee success, and the threads (upgrade materials) that bring the item to the required level.
/// </summary>
public sealed class EvolutionPlan
{
    readonly MaterialPool pool;
    readonly Func<int, ClientRecipesElement?> findRecipe;
    readonly Predicate<ItemElement> canUse;
    readonly Func<ClientRecipesElement, float> chanceOf;
    long money;

    /// <param name="Recipe">Recipe of this step.</param>
    /// <param name="Product">Item that results from this step.</param>
    /// <param name="Threads">Threads (upgrade materials) that are first used to upgrade the item.</param>
    /// <param name="Pieces">Equipment to use up, each with the threads that are first used to upgrade it.</param>
    /// <param name="Materials">Other materials, with their amounts.</param>
    /// <param name="Charms">Charms that guarantee success, if the step could fail.</param>
    /// <param name="Cost">Total price in gold.</param>
    public sealed record Step(ClientRecipesElement Recipe, ItemElement Product, List<Bag> Threads, List<(Bag Item, List<Bag> Threads)> Pieces,
        List<Bag> Materials, List<Bag> Charms, long Cost)
    {
        public IEnumerable<Bag> AllMaterials => [.. Threads, .. Pieces.SelectMany(piece => piece.Threads.Prepend(piece.Item)), .. Materials, .. Charms];
    }

    /// <param name="target">Item to evolve.</param>
    /// <param name="pool">Materials that can be used up.</param>
    /// <param name="money">Amount of gold that the player has.</param>
    /// <param name="findRecipe">Returns the next recipe for an item; null if there are several, or if the player may not use it.</param>
    /// <param name="canUse">Whether the player has a job that can use an item.</param>
    /// <param name="chanceOf">Current chance of success of a recipe, in percent.</param>
    public EvolutionPlan(
        Bag target, MaterialPool pool, long money, Func<int, ClientRecipesElement?> findRecipe, Predicate<ItemElement> canUse,
        Func<ClientRecipesElement, float> chanceOf)
    {
        this.pool = pool;
        this.money = money;
        this.findRecipe = findRecipe;
        this.canUse = canUse;
        this.chanceOf = chanceOf;
        // Remembers which items have been visited, because recipes that lead back to an earlier item would cause an endless loop.
        for (var seen = new HashSet<int>(); seen.Add(target.itemNo) && Next(ref target) is { } step;)
            Steps.Add(step);
    }

    public List<Step> Steps { get; } = [];

    /// <summary>Reason why no further step is possible.</summary>
    public string Lack { get; private set; } = "";

    Step? Next(ref Bag item)
    {
        if (findRecipe(item.itemNo) is not { } recipe || item.tables.itemData.Find(recipe.createProductInfos[0].item_no) is not { } product)
            return Miss(EquipMultiEvolutionMainUI6);
        var cost = recipe.create_cost;
        if (pool.Feed(ref item, recipe.createMaterialInfos[0].item_level, ref cost) is not { } threads)
            return Miss(EquipMultiEvolutionMainUI3, pool.WhyNotFed);
        var pieces = new List<(Bag, List<Bag>)>();
        var materials = new List<Bag>();
        foreach (var need in recipe.usedMaterials.Skip(1))
        {
            if (item.tables.itemData.Find(need.item_no) is not { } wanted)
                continue;
            if (wanted.isWeapon || wanted.isArmor ? !TakePieces(wanted, need, pieces, ref cost) : !TakeOthers(need, materials))
                return Miss(EquipMultiEvolutionMainUI2, $"\n\n{RecipeUtil.GetMaterialNameText(need, wanted)}"
                    + pool.WhyNotTaken(other => other.itemNo == need.item_no));
        }
        if (!canUse(product))
            return Miss(EquipMultiEvolutionMainUI17);
        if (product.slot_cap < item.itemElement!.slot_cap)
            return Miss(EquipMultiEvolutionMainUI15);
        if (TakeCharms(recipe, product) is not { } charms)
            return Miss(EquipMultiEvolutionMainUI4);
        if (cost > money)
            return Miss(EquipMultiEvolutionMainUI5, $"\n\n{cost.MoneyText().MoneyPrefixed()}");
        money -= cost;
        if (item.tables.constData.enableEvolutionItemBuildLvReset)
        {
            item.upgrade_count = 1;
            item.exp = 0;
        }
        item.itemNo = product.itemNo;
        return new(recipe, product, threads, pieces, materials, charms, cost);
    }

    bool TakePieces(ItemElement wanted, CreateMaterialInfo need, List<(Bag, List<Bag>)> pieces, ref long cost)
    {
        for (var i = 0; i < need.need_count; i++)
        {
            if (pool.TakePiece(other => other.upgMaxLv >= need.item_level && other.itemLv >= wanted.itemLv
                && wanted.tables.clientRecipesData.CheckSameGroup(wanted.itemNo, other.itemNo)) is not { } piece)
                return false;
            var raised = piece;
            if (pool.Feed(ref raised, need.item_level, ref cost) is not { } threads)
                return false;
            pieces.Add((piece, threads));
        }
        return true;
    }

    bool TakeOthers(CreateMaterialInfo need, List<Bag> materials)
    {
        if (pool.Take(item => item.itemNo == need.item_no, need.need_count) is not { } taken)
            return false;
        materials.AddRange(taken);
        return true;
    }

    List<Bag>? TakeCharms(ClientRecipesElement recipe, ItemElement product)
    {
        var constants = product.tables.constData;
        if (chanceOf(recipe) >= 100)
            return [];
        return constants.enableFunctionalItemsAggregate
            ? pool.Take(item => item.itemNo == constants.evolutionSuccessItemNo, product.itemLv * constants.evolutionSuccessItemCostRate)
            : pool.Take(item => item.itemElement is { itemsubKind: ItemElement.NewItemSubKind.EQUIP_EVO_SUCCESS_ITEM } charm
                && charm.generalValue1 >= product.itemLv, 1);
    }

    Step? Miss(StringTable.TableData lack, string what = "")
    {
        Lack = StringTable.GetStringTable(lack) + what;
        return null;
    }
}
