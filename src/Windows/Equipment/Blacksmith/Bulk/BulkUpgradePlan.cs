using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Shares a heap of materials out among several things that grow by them. The first takes what it can use, and the next one goes on
/// with the rest. What grows, and what the materials are worth to it, is up to the plans that derive from it.
/// </summary>
/// <param name="targets">What shall grow. The list stays the caller's.</param>
/// <param name="materials">The heap, likewise.</param>
public abstract class BulkUpgradePlan(List<SelectItemInfo> targets, List<SelectItemInfo> materials)
{
    /// <summary>What one of them gets, and where that leads.</summary>
    public sealed class UpgradeSet(Bag upgradeItem)
    {
        public Bag upgradeItem { get; } = upgradeItem;
        public List<Contents> materialContentsList { get; } = [];

        /// <summary>The thing as it will be.</summary>
        public Bag upgradeExpectedItem { get; set; }
        public UpgradeExpectedExpInfo upgradeExpectedExpInfo { get; set; }

        public long expAmount => materialContentsList.Sum(part => part.exp * part.item.itemCount);
    }

    /// <param name="item">A material, and how many of it.</param>
    /// <param name="exp">What one gives to the thing that gets it.</param>
    public readonly record struct Contents(Bag item, long exp);

    /// <param name="currentLv">The level that is reached.</param>
    /// <param name="restExp">What is missing then to the next one.</param>
    /// <param name="needExp">All that leads there; 0 on the last level.</param>
    public readonly record struct UpgradeExpectedExpInfo(int currentLv, long restExp, long needExp)
    {
        public long currentExp => needExp - restExp;
        public float rate => needExp > 0 ? (float)currentExp / needExp : 0;
    }

    readonly long maxExpPerPacket = GlobalResources.instance.constData.maxUpgradeExpPerPacket;
    readonly int upgradeSelectItemMax = GlobalResources.instance.constData.buildupMaxSendItem;

    /// <summary>One for each thing, in their order. Some may come away with nothing.</summary>
    public List<UpgradeSet> upgradeSetList { get; private set; } = [];

    public List<SelectItemInfo> GetSelectItemInfoList(EquipBulkUpgradeItemType type) => type == EquipBulkUpgradeItemType.Equip ? targets : materials;

    public void ChangePriorityItemList(EquipBulkUpgradeItemType type, int index, int priority)
    {
        var list = GetSelectItemInfoList(type);
        var moved = list[index];
        list.RemoveAt(index);
        list.Insert(priority, moved);
        UpdateUpgradeInfo();
    }

    /// <summary>Plans anew.</summary>
    public void UpdateUpgradeInfo()
    {
        var heap = materials.ConvertAll(info => info.item);
        var at = 0;
        upgradeSetList = targets.ConvertAll(target =>
        {
            var set = new UpgradeSet(target.item);
            Feed(set, heap, ref at);
            Grow(set);
            return set;
        });
    }

    /// <summary>What a thing can still take in.</summary>
    protected abstract long GetExpForMax(Bag target);

    /// <summary>What one piece of a material gives to it.</summary>
    protected abstract long WorthOf(Bag material, Bag target);

    /// <summary>Tells what becomes of it.</summary>
    protected abstract void Grow(UpgradeSet set);

    // The last piece may give more than is needed, but never more than a request may carry.
    void Feed(UpgradeSet set, List<Bag> heap, ref int at)
    {
        var need = GetExpForMax(set.upgradeItem);
        var given = 0L;
        for (; at < heap.Count && set.materialContentsList.Count < upgradeSelectItemMax; at++)
        {
            var material = heap[at];
            var worth = WorthOf(material, set.upgradeItem);
            if (material.itemCount < 1 || worth < 1)
                continue;
            var count = (int)Math.Min(material.itemCount, Math.Min((maxExpPerPacket - given) / worth, (need - given + worth - 1) / worth));
            if (count < 1)
                return;
            given += worth * count;
            set.materialContentsList.Add(new(material with { itemCount = count }, worth));
            heap[at] = material with { itemCount = material.itemCount - count };
            if (heap[at].itemCount > 0)
                return;
        }
    }
}

/// <summary>The two lists of those windows in which several things grow at once.</summary>
public enum EquipBulkUpgradeItemType { Equip, Material }
