using SystemExtension.GameNumber;
using static ClientRecipesElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// How far an item can grow up in one go with what its owner has, and what each step takes: threads that bring it to the level that is
/// needed, materials, what makes the step certain, and money.
/// </summary>
public sealed class EvolutionPlan
{
    readonly MaterialPool pool;
    readonly Func<int, ClientRecipesElement?> findRecipe;
    readonly Predicate<ItemElement> canUse;
    readonly Func<ClientRecipesElement, float> chanceOf;
    long money;

    /// <param name="Recipe">What the item becomes.</param>
    /// <param name="Product">The same as a thing.</param>
    /// <param name="Threads">What the item is fed before.</param>
    /// <param name="Pieces">Equipment that is used up, each with what it is fed before.</param>
    /// <param name="Materials">So many of these other things.</param>
    /// <param name="Charms">What makes it certain, where it could fail.</param>
    /// <param name="Cost">All the money that goes into it.</param>
    public sealed record Step(ClientRecipesElement Recipe, ItemElement Product, List<Bag> Threads, List<(Bag Item, List<Bag> Threads)> Pieces,
        List<Bag> Materials, List<Bag> Charms, long Cost)
    {
        public IEnumerable<Bag> AllMaterials => [.. Threads, .. Pieces.SelectMany(piece => piece.Threads.Prepend(piece.Item)), .. Materials, .. Charms];
    }

    /// <param name="target">The item.</param>
    /// <param name="pool">What there is for it.</param>
    /// <param name="money">What the player can spend.</param>
    /// <param name="findRecipe">The one way on from an item; none where there is a choice, or where the player may not go on.</param>
    /// <param name="canUse">Whether the player has a job for something.</param>
    /// <param name="chanceOf">How often a step succeeds today, in percent.</param>
    public EvolutionPlan(
        Bag target, MaterialPool pool, long money, Func<int, ClientRecipesElement?> findRecipe, Predicate<ItemElement> canUse,
        Func<ClientRecipesElement, float> chanceOf)
    {
        this.pool = pool;
        this.money = money;
        this.findRecipe = findRecipe;
        this.canUse = canUse;
        this.chanceOf = chanceOf;
        // A chain that leads back to where it was would never end.
        for (var seen = new HashSet<int>(); seen.Add(target.itemNo) && Next(ref target) is { } step;)
            Steps.Add(step);
    }

    public List<Step> Steps { get; } = [];

    /// <summary>Why it does not go on.</summary>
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
