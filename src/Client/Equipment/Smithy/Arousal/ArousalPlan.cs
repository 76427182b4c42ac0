using SystemExtension.GameNumber;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Plans how often an item can be awakened in a row with the player's items and money, and what each awakening uses up: an equivalent item,
/// stones, money, and the threads (upgrade materials) that bring both items to the required levels.
/// </summary>
public sealed class ArousalPlan
{
    readonly ItemElement element;
    readonly MaterialPool pool;
    readonly DateTime now;
    long money;

    /// <param name="Count">Total number of awakenings after this stage.</param>
    /// <param name="Threads">Threads (upgrade materials) that are first used to upgrade the item.</param>
    /// <param name="Equal">Equivalent item that is used up; null if none is needed.</param>
    /// <param name="EqualThreads">Threads (upgrade materials) that are first used to upgrade the equivalent item.</param>
    /// <param name="RiftStones">Rift stones to use up, with their amounts.</param>
    /// <param name="Crystals">Crystals to use up, with their amounts.</param>
    /// <param name="Cost">Total price in gold.</param>
    public sealed record Stage(int Count, List<Bag> Threads, Bag? Equal, List<Bag> EqualThreads, List<Bag> RiftStones, List<Bag> Crystals, long Cost)
    {
        public IEnumerable<Bag> Materials => [.. Equal is { } equal ? (Bag[])[equal] : [], .. RiftStones, .. Crystals, .. Threads, .. EqualThreads];
    }

    /// <param name="target">Item to awaken.</param>
    /// <param name="items">All items in the bag and the storage.</param>
    /// <param name="money">Amount of gold that the player has.</param>
    /// <param name="isInUse">Whether an item is equipped or belongs to a saved set.</param>
    /// <param name="now">The server's time.</param>
    public ArousalPlan(Bag target, IEnumerable<Bag> items, long money, Predicate<Bag> isInUse, DateTime now)
    {
        element = target.itemElement!;
        this.money = money;
        this.now = now;
        Money = money;
        pool = new(target, items, isInUse);
        while (target.arousalCount < EquipArousalUtil.GetMaxCount(element) && Next(ref target) is { } stage)
            Stages.Add(stage);
    }

    public List<Stage> Stages { get; } = [];

    /// <summary>Amount of gold that the player has before the first awakening.</summary>
    public long Money { get; }

    /// <summary>Reason why no further awakening is possible; empty if nothing is missing.</summary>
    public string Lack { get; private set; } = "";

    Stage? Next(ref Bag item)
    {
        var count = item.arousalCount + 1;
        var cost = EquipArousalUtil.GetCost(element);
        if (GetMissingAchievement(element, count) is { } missing)
            return Miss(missing);
        var level = EquipArousalUtil.GetNeededLevel(element, count);
        if (pool.Feed(ref item, level, ref cost) is not { } own)
            return Miss(StringTable.GetStringTable(EquipArousalUI69, level) + pool.WhyNotFed);
        Bag? equal = null;
        List<Bag>? equalThreads = [];
        if (EquipArousalUtil.NeedsEqual(element, count))
        {
            level = EquipArousalUtil.GetNeededLevelOfEqual(element, count);
            equal = pool.TakePiece(CanServe);
            if (equal is not { } raised)
                return Miss($"{StringTable.GetStringTable(EquipArousalUI68)}\n\n{StringTable.GetStringTable(EquipArousalUI61)}\n"
                    + StringTable.Enumerate(EquipArousalUtil.GetEquals(element, count, now).Select(item => item.fullName)) + pool.WhyNotTaken(CanServe));
            equalThreads = pool.Feed(ref raised, level, ref cost);
            if (equalThreads is null)
                return Miss(StringTable.GetStringTable(EquipArousalUI69, level) + pool.WhyNotFed);
        }
        var stonesNeeded = EquipArousalUtil.GetRiftStones(element, count);
        var crystalsNeeded = EquipArousalUtil.GetCrystals(element, count);
        if (Take(stonesNeeded) is not { } riftStones)
            return Miss(StringTable.GetStringTable(EquipArousalUI70, stonesNeeded.Count) + pool.WhyNotTaken(stonesNeeded.Fits));
        if (Take(crystalsNeeded) is not { } crystals)
            return Miss(StringTable.GetStringTable(EquipArousalUI71, crystalsNeeded.Count) + pool.WhyNotTaken(crystalsNeeded.Fits));
        if (cost > money)
            return Miss(StringTable.GetStringTable(EquipArousalUI72, cost.MoneyText().MoneyPrefixed()));
        money -= cost;
        if (element.tables.constData.enableArousalItemBuildLvReset)
        {
            item.upgrade_count = 1;
            item.exp = 0;
        }
        item.arousal_count = (byte)count;
        return new(count, own, equal, equalThreads, riftStones, crystals, cost);

        bool CanServe(ItemElement other) =>
            other.upgMaxLv >= EquipArousalUtil.GetNeededLevelOfEqual(element, count) && EquipArousalUtil.IsEqual(element, other, count, now);
    }

    /// <summary>Text about the achievement that is still missing for awakening an item this many times; null if none is missing.</summary>
    public static string? GetMissingAchievement(ItemElement item, int count)
    {
        if (EquipArousalUtil.GetAchievement(item, count) is not { } deed || GameSystem.inst.achieveData.CheckAchieveClear(deed.achive_no))
            return null;
        return StringTable.GetStringTable(EquipArousalUI102, count, deed.name) is { Length: > 0 } text ? text : StringTable.GetStringTable(QuestProgressUI9, deed.name);
    }

    List<Bag>? Take(StoneNeed need) => pool.Take(stone => need.Fits(stone.itemElement!), need.Count);

    Stage? Miss(string lack)
    {
        Lack = lack;
        return null;
    }
}
