/*
 * Tries to raise the refine level of gear by one. Improvement.Run calls Refine, which checks the
 * gear against the recipe for the next level, spends the materials, sets the price and then rolls
 * for success. Since a failed roll also returns GAMEAPIRESULT_OK, the reply shows it by a
 * buildup_value of 0 instead of 1.
 */
using Equip;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Refines gear, which raises its attack or defence. If refining fails, the materials are lost.</summary>
public sealed class Refining : Feature
{
    public Refining(Server server) : base(server) => OnPlayer<ItemRefineUpRequestPacket>((player, request) =>
    {
        var gain = 0;
        Improvement.Run(player, request.item_uid, request.costs, improvement => Refine(improvement, out gain),
            result => new ItemRefineUpResponsePacket { result = result, buildup_value = result == GAMEAPIRESULT_OK ? gain : 0 });
    });

    ServerApiResult Refine(Improvement improvement, out int gain)
    {
        gain = 0;
        var item = improvement.Item;
        var record = ItemRecords.Of(improvement.Item, Server);
        var now = Server.EventTime.Now;
        if (!improvement.IsReleased(rules => rules.itemRefineReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!record.refineData.isEnableRefine)
            return GAMEAPIRESULT_REFINE_NOT_ENABLE_ITEM;
        // Recipes are found by the level to reach: gear at level 3 needs the one for level 4.
        if (Server.Tables.ItemRefineRecipesData.Find(item.RefineLevel + 1, now) is not { } recipe)
            return GAMEAPIRESULT_REFINE_LV_NO_DATA;
        if (item.RefineLevel >= EquipRefineUtil.GetMaxLv(record, now))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        if (!EquipRefineUtil.IsGoodEnough(record, recipe))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!improvement.Spend(recipe.materialInfos.Where(row => row.isUsed).Select(row => (row.itemNo, row.count, row.upgrade))))
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        improvement.Price = recipe.goldCost;
        // The roll is below 100, so a rate of 100 cannot fail. Price and materials are settled
        // before it and do not depend on it.
        if (100 * Server.Random.NextDouble() < recipe.successRate)
            gain = 1;
        item.RefineLevel += gain;
        return GAMEAPIRESULT_OK;
    }
}
