/*
 * Handles both forms of the upgrade request with one method, Feed. Improvement.Run receives Feed
 * along with a function that builds the reply from the result. Feed checks the gear and its
 * materials, works out the experience gained, and then sets the item's new level, the price and
 * the leftovers.
 */
using Equip;
using static PenaltyItemGetInfoResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Upgrades gear. The materials used up give it experience.</summary>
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
            // This request names a single material, so it is fed as a stack of 1. Feed fills a
            // temporary reply of the other type, from which only buildup_value is passed on.
            var fed = new ItemBuildup2Respons();
            Improvement.Run(player, request.item_uid, [new(request.cost_item_uid, 1)], improvement => Feed(improvement, fed),
                result => new ItemBuildupRespons { result = result, buildup_value = fed.buildup_value });
        });
    }

    ServerApiResult Feed(Improvement improvement, ItemBuildup2Respons reply)
    {
        if (improvement.Owner.Owes(PenaltyType.Upgrade))
            return GAMEAPIRESULT_INVAILD_STATE;
        var record = ItemRecords.Of(improvement.Item, Server);
        if (!EquipUpgradeUtil.CheckUpgradeTarget(record))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        // Copied before feeding, because the counts in Materials are read afterwards as the
        // amounts really used.
        var offered = improvement.Materials.ToArray();
        // The experience still missing to the maximum, which limits both the feeding and the bonus
        // below.
        var room = EquipUpgradeUtil.GetExpForMax(record);
        // Job rings can only be upgraded with special materials, and these cannot be used for other gear.
        var isRing = improvement.Kind.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING;
        var result = improvement.Feed(room, material => EquipUpgradeUtil.IsUpgradeMaterial(material) && material.itemElement!.isFeatureRingUpgradeMaterial == isRing,
            material => EquipUpgradeUtil.CalculateUpgradeExp(material, improvement.Kind), out var gained);
        if (result != GAMEAPIRESULT_OK)
            return result;
        // A great success adds half of the gain, up to the room left: 100 becomes 150, or 120 if
        // there is room for only 120. There is no draw when the gain already fills the room.
        if (gained < room && 100 * Server.Random.NextDouble() < Server.Tables.constData.upgradeGreatSuccessRate)
        {
            reply.success_code = ItemBuildup2Respons.SUCCESS_CODE.SUCCESS_CODE_GREAT;
            gained = Math.Min(gained + gained / 2, room);
        }
        // AddExp changes only the record, so the new level and experience must be copied back to
        // the item.
        EquipUpgradeUtil.AddExp(ref record, gained);
        improvement.Item.Level = record.upgrade_count;
        improvement.Item.Exp = record.exp;
        // The price depends on the materials used, so neither leftovers nor the bonus of a great
        // success make it higher.
        improvement.Price = EquipUpgradeUtil.GetUpgradeCost(
            improvement.Materials.Sum(used => Server.Tables.itemData.Find(used.pile.No)!.upgExp * used.count), Server.Tables);
        reply.buildup_value = (int)Math.Min(gained, int.MaxValue);
        // Pairs each offered stack with its used amount by position, so both lists must keep the
        // same order. If 10 were offered and 7 used, 3 are reported as left, and stacks used up
        // completely are omitted.
        reply.not_use_cost_items = [.. offered.Zip(improvement.Materials, (all, used) => new AmountStackInfo(all.pile.Uid, all.count - used.count))
            .Where(left => left.item_amount > 0)];
        return GAMEAPIRESULT_OK;
    }
}
