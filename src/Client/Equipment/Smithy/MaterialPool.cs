using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>What a player can spend on a piece of equipment. Whatever is planned for is taken out, so that nothing counts twice.</summary>
public sealed class MaterialPool
{
    readonly List<Bag> threads = [], pieces = [], others = [], kept = [];
    readonly Predicate<Bag> isInUse;
    readonly int[] known;

    /// <param name="target">The equipment.</param>
    /// <param name="items">All that lies in bag and garage.</param>
    /// <param name="isInUse">Whether something is worn or kept in a set.</param>
    public MaterialPool(Bag target, IEnumerable<Bag> items, Predicate<Bag> isInUse)
    {
        this.isInUse = isInUse;
        known = target.tables.constData.autoSelectUpgradeMaterialItemNos;
        // The lowest rank that does comes first.
        foreach (var item in items.Where(item => item.itemElement is not null && item.itemUniqueNo != target.itemUniqueNo)
            .OrderBy(item => (item.itemElement!.itemLv, item.itemElement.generalValue1)))
        {
            if (item.locked)
                kept.Add(item);
            else if (IsThread(item.itemElement!))
                threads.Add(item);
            else if (!item.itemElement!.isWeapon && !item.itemElement.isArmor)
                others.Add(item);
            else if (!isInUse(item) && ValuableItemFinder.IsModified(item) == 0)
                pieces.Add(item);
            else
                kept.Add(item);
        }
        threads.Sort((a, b) => b.itemElement!.upgExp.CompareTo(a.itemElement!.upgExp));
    }

    /// <summary>Says why threads are left that would do, below what is missing; empty when there are none.</summary>
    public string WhyNotFed => WhyNotTaken(IsThread);

    /// <summary>The same for any other thing that would do.</summary>
    public string WhyNotTaken(Predicate<ItemElement> fits) => kept.FindIndex(item => fits(item.itemElement!)) is >= 0 and var at
        ? $"\n\n{(kept[at].locked ? StringTable.GetStringTable(ItemCreateSkillUI6) : isInUse(kept[at]) ? StringTable.GetStringTable(EquipEvolutionConfirmUI8) : StringTable.ImprovedIsKept)}"
        : "";

    /// <summary>Brings an item to a level, with the threads that this needs; none when they do not last.</summary>
    public List<Bag>? Feed(ref Bag item, int level, ref long cost)
    {
        if (item.upgrade_count >= level)
            return [];
        var kind = item.itemElement!;
        var need = EquipUpgradeUtil.GetItemLevelExp(kind, level, item.upgrade_count, item.exp, EquipUpgradeUtil.GetRateOfRequiredExp(item.arousalCount, item.tables));
        var taken = new List<Bag>();
        var gained = 0L;
        var worth = 0L;
        // The largest first, and one too many only where the smaller ones cannot fill the gap.
        for (var i = 0; i < threads.Count && gained < need; i++)
        {
            var each = EquipUpgradeUtil.CalculateUpgradeExp(threads[i], kind);
            var rest = threads.Skip(i + 1).Sum(thread => thread.itemCount * EquipUpgradeUtil.CalculateUpgradeExp(thread, kind));
            var count = (int)Math.Min((need - gained) / each, threads[i].itemCount);
            if (rest < need - gained - count * each)
                count = Math.Min(count + 1, threads[i].itemCount);
            if (count < 1)
                continue;
            taken.Add(threads[i] with { itemCount = count });
            threads[i] = threads[i] with { itemCount = threads[i].itemCount - count };
            gained += count * each;
            worth += count * kind.tables.itemData.Find(threads[i].itemNo)!.upgExp;
        }
        if (gained < need)
            return null;
        cost += EquipUpgradeUtil.GetUpgradeCost(worth, kind.tables);
        EquipUpgradeUtil.AddExp(ref item, gained);
        return item.upgrade_count < level ? null : taken;
    }

    /// <summary>Takes a piece of equipment that nobody cares for.</summary>
    public Bag? TakePiece(Predicate<ItemElement> fits)
    {
        var at = pieces.FindIndex(piece => fits(piece.itemElement!));
        if (at < 0)
            return null;
        var taken = pieces[at];
        pieces.RemoveAt(at);
        return taken;
    }

    /// <summary>Takes so many other things; none when there are not enough.</summary>
    public List<Bag>? Take(Predicate<Bag> fits, int count) => Take(others.Exists(fits) ? others : threads, fits, count);

    bool IsThread(ItemElement item) => item.upgExp > 0 && known.Contains(item.itemNo);

    static List<Bag>? Take(List<Bag> piles, Predicate<Bag> fits, int rest)
    {
        var taken = new List<Bag>();
        for (var i = 0; i < piles.Count && rest > 0; i++)
        {
            if (piles[i].itemCount < 1 || !fits(piles[i]))
                continue;
            var count = Math.Min(piles[i].itemCount, rest);
            taken.Add(piles[i] with { itemCount = count });
            piles[i] = piles[i] with { itemCount = piles[i].itemCount - count };
            rest -= count;
        }
        return rest > 0 ? null : taken;
    }
}
