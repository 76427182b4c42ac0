/*
 * Feeds materials to gear to raise its limit-over level, which is kept apart from its normal
 * level. Improvement.Run calls Feed, which checks the gear, turns the materials into experience
 * and sets the price. The experience gained goes back through an out parameter, because the reply
 * is only built afterwards from the result code.
 */
using Equip;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Raises gear above its normal maximum level, with materials that give it experience.</summary>
public sealed class LimitBreaking : Feature
{
    public LimitBreaking(Server server) : base(server) => OnPlayer<ItemLimitOverBuildUpRequest>((player, request) =>
    {
        var gained = 0L;
        Improvement.Run(player, request.item_uid, request.costs, improvement => Feed(improvement, out gained),
            result => new ItemLimitOverBuildUpResponsePacket { result = result, buildup_value = result == GAMEAPIRESULT_OK ? (int)Math.Min(gained, int.MaxValue) : 0 });
    });

    ServerApiResult Feed(Improvement improvement, out long gained)
    {
        // Set first because the checks below may return before any experience is counted.
        gained = 0;
        var item = improvement.Item;
        var record = ItemRecords.Of(improvement.Item, Server);
        var now = Server.EventTime.Now;
        if (!improvement.IsReleased(rules => rules.equipLimitOverReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!record.limitOverData.isEnableLimitOver)
            return GAMEAPIRESULT_LIMIT_OVER_NOT_ENABLE_ITEM;
        if (item.LimitOverLevel >= EquipLimitOverUtil.GetMaxLv(record, now))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        var result = improvement.Feed(EquipLimitOverUtil.GetExpForMax(record, now), EquipLimitOverUtil.IsUpgradeMaterial,
            material => EquipLimitOverUtil.CalculateUpgradeExp(material.itemElement!), out gained);
        if (result != GAMEAPIRESULT_OK)
            return result;
        // AddExp works on the record, which was made from the item, so the new level and
        // experience have to be copied back.
        EquipLimitOverUtil.AddExp(ref record, gained, now);
        item.LimitOverLevel = record.limitOverData.limitOverLevel;
        item.LimitOverExp = record.limitOverData.limitOverExp;
        // The price follows from the experience gained, so it can only be set after feeding.
        improvement.Price = EquipLimitOverUtil.GetCost(gained, Server.Tables);
        return GAMEAPIRESULT_OK;
    }
}
