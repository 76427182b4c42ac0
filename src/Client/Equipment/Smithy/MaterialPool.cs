using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Materials that a player can use up for a piece of equipment. Planned materials are removed from the pool, so that they are not planned
/// twice.
/// </summary>
public sealed class MaterialPool
{
    readonly List<Bag> threads = [], pieces = [], others = [], kept = [];
    readonly Predicate<Bag> isInUse;
    readonly int[] known;

    /// <param name="target">Equipment to improve.</param>
    /// <param name="items">All items in the bag and the storage.</param>
    /// <param name="isInUse">Whether an item is equipped or belongs to a saved set.</param>
    public MaterialPool(Bag target, IEnumerable<Bag> items, Predicate<Bag> isInUse)
    {
        this.isInUse = isInUse;
        known = target.tables.constData.autoSelectUpgradeMaterialItemNos;
        // Items with the lowest sufficient rank are used first.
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

    /// <summary>
    /// Text that tells why the player's remaining threads (upgrade materials) were not used. It is shown below the missing materials; empty
    /// if there are none.
    /// </summary>
    public string WhyNotFed => WhyNotTaken(IsThread);

    /// <summary>Text that tells why other suitable items were not used; empty if there are none.</summary>
    public string WhyNotTaken(Predicate<ItemElement> fits) => kept.FindIndex(item => fits(item.itemElement!)) is >= 0 and var at
        ? $"\n\n{(kept[at].locked ? StringTable.GetStringTable(ItemCreateSkillUI6) : isInUse(kept[at]) ? StringTable.GetStringTable(EquipEvolutionConfirmUI8) : StringTable.ImprovedIsKept)}"
        : "";

    /// <summary>
    /// Upgrades an item to a level and returns the threads (upgrade materials) that are used up; null if there are not enough.
    /// </summary>
    public List<Bag>? Feed(ref Bag item, int level, ref long cost)
    {
        if (item.upgrade_count >= level)
            return [];
        var kind = item.itemElement!;
        var need = EquipUpgradeUtil.GetItemLevelExp(kind, level, item.upgrade_count, item.exp, EquipUpgradeUtil.GetRateOfRequiredExp(item.arousalCount, item.tables));
        var taken = new List<Bag>();
        var gained = 0L;
        var worth = 0L;
        // Threads that give more experience are used first. The experience may exceed the required amount only if smaller threads cannot
        // fill the gap.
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

    /// <summary>Takes a piece of equipment that is neither in use nor improved; null if there is none.</summary>
    public Bag? TakePiece(Predicate<ItemElement> fits)
    {
        var at = pieces.FindIndex(piece => fits(piece.itemElement!));
        if (at < 0)
            return null;
        var taken = pieces[at];
        pieces.RemoveAt(at);
        return taken;
    }

    /// <summary>
    /// Takes a number of items that fit a recipe's material row; null if there are not enough. Threads (upgrade materials) are taken only
    /// if nothing else fits.
    /// </summary>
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
