/*
 * Turns a piece of gear into the product of an evolution recipe. The public Evolve reads the
 * request, where the first ID is the gear and the others are materials, and puts the charms in
 * front of them. The private Evolve checks the recipe, gear, slots and materials, decides about
 * success and calls Become to change the item in place. A failed attempt also returns
 * GAMEAPIRESULT_OK, and only the missing product in the reply tells it from a success.
 */
using static CreatinRequest;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Evolves gear into other gear. It keeps its unique ID and stays equipped. If evolving fails, the materials are lost.</summary>
static class Evolving
{
    public static void Evolve(Player player, CreatinRequest request)
    {
        var server = player.Session.Server;
        var reply = new CreationResponsePacket { recipe_no = request.recipe_no };
        var uids = request.cost_item_uidS!;
        var charms = request.spc_cost_itemS!;
        // Offers all items of the selected stacks as materials. The recipe uses only as many as it needs.
        AmountStackInfo[] costs = [.. charms.Select(charm => new AmountStackInfo(charm.item_uid, charm.item_amount)),
            .. uids.Skip(1).Distinct().Select(uid => new AmountStackInfo(uid, server.Items.Find(player.Character, uid)?.Count ?? 0))];
        // An empty list of IDs gives 0 as the item to improve.
        Improvement.Run(player, uids.FirstOrDefault(), costs, improvement => server.Tables.clientRecipesData.Find(request.recipe_no) is { } recipe
            ? Evolve(player, improvement, recipe, charms.Length, reply) : GAMEAPIRESULT_INVAILD_PARAMETER, result =>
        {
            reply.result = result;
            return result == GAMEAPIRESULT_OK ? reply : new CreationResponsePacket { result = result, recipe_no = request.recipe_no };
        });
    }

    static ServerApiResult Evolve(Player player, Improvement improvement, ClientRecipesElement recipe, int charms, CreationResponsePacket reply)
    {
        var item = improvement.Item;
        var server = player.Session.Server;
        var key = recipe.createMaterialInfos[0];
        if (RecipeRules.Check(player, recipe, CreationMode.Evolution) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        // The first material of the recipe is the gear itself, so it must be of that kind and have
        // reached that level.
        if (item.No != key.item_no)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (item.Level < key.item_level || !improvement.IsReleased(rules => rules.equipEvolutionReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        var product = server.Tables.itemData.Find(recipe.createProductInfos[0].item_no)!;
        // Beads would have no place in a product with fewer slots, so the player must first take
        // them all out.
        if (product.slot_cap < improvement.Kind.slot_cap && Array.Exists(item.Slots, content => content is not null))
            return GAMEAPIRESULT_INVAILD_STATE;
        // This range is a copy, so the charms remain known after they are removed from Materials
        // below.
        var used = improvement.Materials[..charms];
        var isCertain = charms > 0;
        if (isCertain && !AreEnough(used, product, server))
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // Charms are no part of the recipe, so Spend must not see them. They are put back
        // afterwards, so that they are among the materials again when the method ends.
        improvement.Materials.RemoveRange(0, charms);
        // Skips the first material, which is the gear that evolves.
        if (!improvement.Spend(recipe.usedMaterials.Skip(1).Select(row => (row.item_no, row.need_count, row.item_level))))
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        improvement.Materials.AddRange(used);
        improvement.Price = Math.Max(recipe.create_cost, 0);
        // The roll lies from 0 up to but not including 100, so a chance of 100 cannot fail and a
        // chance of 0 cannot succeed. With charms there is no roll.
        if (!isCertain && 100 * server.Random.NextDouble() >= server.Get<SteadyHands>().ChanceOf(recipe))
            return GAMEAPIRESULT_OK;
        Become(item, product, recipe, server);
        improvement.ChangesLooks = true;
        reply.item_no = product.itemNo;
        reply.amount = 1;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Without a reset, the level is cut to the product's maximum, and experience is kept only
    /// below it. With a maximum of 40, level 50 becomes 40 with no experience, while level 30 keeps
    /// both values.
    /// </summary>
    static void Become(Item item, ItemElement product, ClientRecipesElement recipe, Server server)
    {
        item.No = product.itemNo;
        (item.Level, item.Exp) = server.Tables.constData.enableEvolutionItemBuildLvReset ? (1, 0)
            : (Math.Min(item.Level, Math.Max(product.upgMaxLv, 1)), item.Level < product.upgMaxLv ? item.Exp : 0);
        item.OpenSlots = Math.Min(item.OpenSlots, product.slot_cap);
        if (recipe.isResetRandomStatus)
            item.Options = ItemWorth.Draw(product, server.Random);
    }

    // The better the gear, the more or the better charms are needed to guarantee success.
    static bool AreEnough(List<(Item pile, int count)> charms, ItemElement product, Server server)
    {
        // With the aggregate setting, the amount must match exactly: level 30 and a rate of 2 need
        // 60 charms. Without it, a single charm is needed whose value is at least the product's
        // level.
        var rules = server.Tables.constData;
        return rules.enableFunctionalItemsAggregate
            ? charms.TrueForAll(charm => charm.pile.No == rules.evolutionSuccessItemNo)
                && charms.Sum(charm => charm.count) == product.itemLv * rules.evolutionSuccessItemCostRate
            : charms is [(var pile, 1)]
                && server.Tables.itemData.Find(pile.No) is { itemsubKind: ItemElement.NewItemSubKind.EQUIP_EVO_SUCCESS_ITEM } kind
                && kind.generalValue1 >= product.itemLv;
    }
}
