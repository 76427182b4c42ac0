/*
 * Raises the level of beads that can grow, using other items as experience. A request names either
 * a loose bead or a bead in a piece of gear, and FeedLoose and FeedSet find its current level for
 * these two cases. Both then call Feed, which checks the bead, spends the materials and hands the
 * new values to a callback that writes them back to the right place.
 */
using Equip;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Uses materials to raise the level of beads, which give bonuses to the gear that holds them. The beads may be in the bag or in the slots
/// of gear.
/// </summary>
public sealed class SoulOrbs : Feature
{
    public SoulOrbs(Server server) : base(server) => OnPlayer<GrowSoulOrbBuildUpRequestPacket>((player, request) =>
    {
        var reply = new GrowSoulOrbBuildUpResponsePacket();
        // The item to improve is the gear if the bead sits in a slot, and otherwise the bead
        // itself.
        Improvement.Run(player, request.slotParentItemUID == 0 ? request.item_uid : request.slotParentItemUID, request.costs,
            improvement => request.slotParentItemUID == 0 ? FeedLoose(improvement, reply) : FeedSet(improvement, request.item_uid, reply), result =>
            {
                reply.result = result;
                return reply;
            });
    });

    ServerApiResult FeedLoose(Improvement improvement, GrowSoulOrbBuildUpResponsePacket reply)
    {
        var item = improvement.Item;
        return Feed(improvement, improvement.Kind, item.OrbLevel, item.OrbExp, reply, (level, exp) => (item.OrbLevel, item.OrbExp) = (level, exp));
    }

    ServerApiResult FeedSet(Improvement improvement, long uid, GrowSoulOrbBuildUpResponsePacket reply)
    {
        var slots = improvement.Item.Slots;
        var at = Array.FindIndex(slots, content => content is not null && content.Uid == uid);
        // Beads that cannot grow are stored with a unique ID of 0, so a search for 0 could hit one
        // of them and has to be refused.
        return uid == 0 || at < 0 || Server.Tables.itemData.Find(slots[at]!.No) is not { } kind
            ? GAMEAPIRESULT_ITEM_NOTFOUND_UID
            : Feed(improvement, kind, slots[at]!.OrbLevel, slots[at]!.OrbExp, reply, (level, exp) => slots[at] = slots[at]! with { OrbLevel = level, OrbExp = exp });
    }

    // The player keeps materials that the bead can no longer use.
    ServerApiResult Feed(Improvement improvement, ItemElement kind, int level, long exp, GrowSoulOrbBuildUpResponsePacket reply, Action<int, long> grow)
    {
        // Builds a temporary record, because a bead in a slot is no item of its own but the
        // utilities expect one.
        var orb = ItemRecords.Of(new() { No = kind.itemNo, OrbLevel = level, OrbExp = exp }, Server);
        if (!orb.growSoulOrbData.isGrowSoulOrb || !GrowSoulOrbUtil.CheckUpgradeTarget(orb, kind))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        var result = improvement.Feed(GrowSoulOrbUtil.GetExpForMax(orb), GrowSoulOrbUtil.IsUpgradeMaterial,
            material => GrowSoulOrbUtil.CalculateUpgradeExp(material), out var gained);
        if (result != GAMEAPIRESULT_OK)
            return result;
        // The callback receives the experience still missing, but the stored value is what has
        // been gained within the level. If a level needs 100 and 30 are missing, 70 is stored.
        GrowSoulOrbUtil.GetLevelInfoForAdditionAfter((reached, rest, need) => grow(reached, need - rest), orb, gained);
        reply.buildup_value = (int)Math.Min(gained, int.MaxValue);
        return GAMEAPIRESULT_OK;
    }
}
