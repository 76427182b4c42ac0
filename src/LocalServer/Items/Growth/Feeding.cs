using Equip;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets equipment gain levels by what it is fed.</summary>
public sealed class Feeding : Feature
{
    public Feeding(Server server) : base(server)
    {
        OnPlayer<ItemBuildup2Request>((player, request) =>
        {
            var reply = new ItemBuildup2Respons();
            Improvement.Run(player, request.item_uid, request.costs, improvement => Feed(improvement, reply), result =>
            {
                reply.result = result;
                return reply;
            });
        });
        OnPlayer<ItemBuildupRequest>((player, request) =>
        {
            var fed = new ItemBuildup2Respons();
            Improvement.Run(player, request.item_uid, [new(request.cost_item_uid, 1)], improvement => Feed(improvement, fed),
                result => new ItemBuildupRespons { result = result, buildup_value = fed.buildup_value });
        });
    }

    /// <summary>Takes one material after the other until the thing is on its last level. The rest stays with its owner, who pays for the others alone.</summary>
    ServerApiResult Feed(Improvement improvement, ItemBuildup2Respons reply)
    {
        var record = ItemRecords.Of(improvement.Item, Server);
        if (!EquipUpgradeUtil.CheckUpgradeTarget(record))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        var (room, gained, worth, left) = (EquipUpgradeUtil.GetExpForMax(record), 0L, 0L, new List<AmountStackInfo>());
        for (var i = 0; i < improvement.Materials.Count; i++)
        {
            var (pile, count) = improvement.Materials[i];
            var material = ItemRecords.Of(pile, Server);
            if (!EquipUpgradeUtil.IsUpgradeMaterial(material))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            var exp = EquipUpgradeUtil.CalculateUpgradeExp(material, improvement.Kind);
            var used = (int)Math.Clamp((room - gained + exp - 1) / exp, 0, count);
            if (used < count)
                left.Add(new(pile.Uid, count - used));
            improvement.Materials[i] = (pile, used);
            gained += exp * used;
            worth += material.itemElement!.upgExp * (long)used;
        }
        if (gained == 0)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        EquipUpgradeUtil.AddExp(ref record, gained);
        (improvement.Item.Level, improvement.Item.Exp) = (record.upgrade_count, record.exp);
        improvement.Price = EquipUpgradeUtil.GetUpgradeCost(worth, Server.Tables);
        (reply.buildup_value, reply.not_use_cost_items) = ((int)Math.Min(gained, int.MaxValue), [.. left]);
        return GAMEAPIRESULT_OK;
    }
}
