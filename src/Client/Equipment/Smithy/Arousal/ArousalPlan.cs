using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// How often an item can be awakened in a row with what its owner has, and what each time takes: threads that bring the item and an
/// equal to the level that is needed, the equal itself, stones and money.
/// </summary>
public sealed class ArousalPlan
{
    readonly ItemElement element;
    readonly List<Bag> threads = [], equals = [], stones = [];
    readonly DateTime now;
    long money;

    /// <param name="Count">How often the item will have been awakened then.</param>
    /// <param name="Threads">What the item is fed before.</param>
    /// <param name="Equal">What is used up for it; none where nothing is.</param>
    /// <param name="EqualThreads">What the equal is fed before.</param>
    /// <param name="RiftStones">So many of these piles.</param>
    /// <param name="Crystals">The same.</param>
    /// <param name="Cost">All the money that goes into it.</param>
    public sealed record Stage(int Count, List<Bag> Threads, Bag? Equal, List<Bag> EqualThreads, List<Bag> RiftStones, List<Bag> Crystals, long Cost)
    {
        public IEnumerable<Bag> Materials => [.. Equal is { } equal ? (Bag[])[equal] : [], .. RiftStones, .. Crystals, .. Threads, .. EqualThreads];
    }

    /// <param name="target">The item.</param>
    /// <param name="items">All that lies in bag and garage.</param>
    /// <param name="money">What the player can spend.</param>
    /// <param name="isInUse">Whether something is worn or kept in a set.</param>
    /// <param name="now">The server's time.</param>
    public ArousalPlan(Bag target, IEnumerable<Bag> items, long money, Predicate<Bag> isInUse, DateTime now)
    {
        (element, this.money, Money, this.now) = (target.itemElement!, money, money, now);
        int[] known = element.tables.constData.autoSelectUpgradeMaterialItemNos;
        // The lowest rank that does comes first.
        foreach (var item in items.Where(item => item is { locked: false, itemElement: not null } && item.itemUniqueNo != target.itemUniqueNo)
            .OrderBy(item => (item.itemElement!.itemLv, item.itemElement.generalValue1)))
        {
            if (item.itemElement!.upgExp > 0 && known.Contains(item.itemNo))
                threads.Add(item);
            else if (!item.itemElement.isWeapon && !item.itemElement.isArmor)
                stones.Add(item);
            else if (!isInUse(item) && ValuableItemFinder.IsModified(item) == 0)
                equals.Add(item);
        }
        threads.Sort((a, b) => b.itemElement!.upgExp.CompareTo(a.itemElement!.upgExp));
        while (target.arousalCount < EquipArousalUtil.GetMaxCount(element) && Next(ref target) is { } stage)
            Stages.Add(stage);
    }

    public List<Stage> Stages { get; } = [];

    /// <summary>What the player has now.</summary>
    public long Money { get; }

    /// <summary>Why it does not go on, if something is missing.</summary>
    public string Lack { get; private set; } = "";

    Stage? Next(ref Bag item)
    {
        var (count, cost) = (item.arousalCount + 1, EquipArousalUtil.GetCost(element));
        if (GetMissingAchievement(element, count) is { } missing)
            return Miss(missing);
        var level = EquipArousalUtil.GetNeededLevel(element, count);
        if (Feed(ref item, level, ref cost) is not { } own)
            return Miss(StringTable.GetStringTable(EquipArousalUI69));
        Bag? equal = null;
        List<Bag>? equalThreads = [];
        if (EquipArousalUtil.NeedsEqual(element, count))
        {
            var at = equals.FindIndex(other => other.itemElement!.upgMaxLv >= level && EquipArousalUtil.IsEqual(element, other.itemElement, count, now));
            if (at < 0)
                return Miss(StringTable.GetStringTable(EquipArousalUI68));
            equal = equals[at];
            equals.RemoveAt(at);
            var raised = equal.Value;
            equalThreads = Feed(ref raised, level, ref cost);
            if (equalThreads is null)
                return Miss(StringTable.GetStringTable(EquipArousalUI69));
        }
        if (Take(EquipArousalUtil.GetRiftStones(element, count)) is not { } riftStones)
            return Miss(StringTable.GetStringTable(EquipArousalUI70));
        if (Take(EquipArousalUtil.GetCrystals(element, count)) is not { } crystals)
            return Miss(StringTable.GetStringTable(EquipArousalUI71));
        if (cost > money)
            return Miss(StringTable.GetStringTable(EquipArousalUI72));
        money -= cost;
        if (element.tables.constData.enableArousalItemBuildLvReset)
            (item.upgrade_count, item.exp) = (1, 0);
        item.arousal_count = (byte)count;
        return new(count, own, equal, equalThreads, riftStones, crystals, cost);
    }

    /// <summary>Says which achievement an item still needs before it can be awakened so often; none when it needs none.</summary>
    public static string? GetMissingAchievement(ItemElement item, int count)
    {
        if (EquipArousalUtil.GetAchievement(item, count) is not { } deed || GameSystem.inst.achieveData.CheckAchieveClear(deed.achive_no))
            return null;
        return StringTable.GetStringTable(EquipArousalUI102, count, deed.name) is { Length: > 0 } text ? text : StringTable.GetStringTable(QuestProgressUI9, deed.name);
    }

    Stage? Miss(string lack)
    {
        Lack = lack;
        return null;
    }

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
            var (each, rest) = (EquipUpgradeUtil.CalculateUpgradeExp(threads[i], kind), threads.Skip(i + 1).Sum(thread => thread.itemCount * EquipUpgradeUtil.CalculateUpgradeExp(thread, kind)));
            var count = (int)Math.Min((need - gained) / each, threads[i].itemCount);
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
        cost += EquipUpgradeUtil.GetUpgradeCost(worth, kind.tables);
        EquipUpgradeUtil.AddExp(ref item, gained);
        return item.upgrade_count < level ? null : taken;
    }

    List<Bag>? Take(StoneNeed need)
    {
        var (taken, rest) = (new List<Bag>(), need.Count);
        for (var i = 0; i < stones.Count && rest > 0; i++)
        {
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
