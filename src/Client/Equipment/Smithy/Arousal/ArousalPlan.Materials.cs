/*
 * Reserves upgrade materials from threads and stones, the stock that all steps of the plan share.
 * Feed and Take replace each entry they use with a copy holding the reduced count, so later calls
 * see only what is left. Both return the pieces taken, or null if the stock falls short.
 */
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Takes from what there is, so that nothing is planned for twice.
public partial class ArousalPlan
{
    // Takes the largest first, and one too many only where the smaller ones cannot fill the gap.
    List<Bag>? Feed(ref Bag item, int level, ref long cost)
    {
        if (item.upgrade_count >= level)
            return [];
        var kind = item.itemElement!;
        var need = EquipUpgradeUtil.GetItemLevelExp(kind, level, item.upgrade_count, item.exp, EquipUpgradeUtil.GetRateOfRequiredExp(item.arousalCount, item.tables));
        var (taken, gained, worth) = (new List<Bag>(), 0L, 0L);
        for (var i = 0; i < threads.Count && gained < need; i++)
        {
            // What all later entries could still give together decides below whether rounding down
            // is enough here.
            var (each, rest) = (EquipUpgradeUtil.CalculateUpgradeExp(threads[i], kind), threads.Skip(i + 1).Sum(thread => thread.itemCount * EquipUpgradeUtil.CalculateUpgradeExp(thread, kind)));
            var count = (int)Math.Min((need - gained) / each, threads[i].itemCount);
            // Example: need 250 with 2 threads of 100 and 5 of 30. Both large ones are taken, as
            // the 150 behind them covers the missing 50. Then 50 / 30 gives 1, nothing follows to
            // cover 20, so 2 are taken, 260 in all.
            if (rest < need - gained - count * each)
                count = Math.Min(count + 1, threads[i].itemCount);
            if (count < 1)
                continue;
            taken.Add(threads[i] with { itemCount = count });
            threads[i] = threads[i] with { itemCount = threads[i].itemCount - count };
            (gained, worth) = (gained + count * each, worth + count * kind.tables.itemData.Find(threads[i].itemNo)!.upgExp);
        }
        if (gained < need)
            return null;
        // The cost is based on each material's plain upgExp, not on the experience gained by this
        // kind of item.
        cost += EquipUpgradeUtil.GetUpgradeCost(worth, kind.tables);
        EquipUpgradeUtil.AddExp(ref item, gained);
        return item.upgrade_count < level ? null : taken;
    }

    List<Bag>? Take(StoneNeed need)
    {
        var (taken, rest) = (new List<Bag>(), need.Count);
        for (var i = 0; i < stones.Count && rest > 0; i++)
        {
            // Entries used up earlier stay in the list with count 0.
            if (stones[i].itemCount < 1 || !need.Fits(stones[i].itemElement!))
                continue;
            var count = Math.Min(stones[i].itemCount, rest);
            taken.Add(stones[i] with { itemCount = count });
            stones[i] = stones[i] with { itemCount = stones[i].itemCount - count };
            rest -= count;
        }
        return rest > 0 ? null : taken;
    }
}
