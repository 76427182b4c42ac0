using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Shares materials out among several things that gain levels by them. The first takes as many as it can use, and the next one goes on
/// with the rest. Derived plans decide which things these are, and how much experience each material gives.
/// </summary>
/// <param name="targets">Things that gain levels. The list remains the caller's.</param>
/// <param name="materials">The shared materials. The list remains the caller's.</param>
public abstract class BulkUpgradePlan(List<SelectItemInfo> targets, List<SelectItemInfo> materials)
{
    /// <summary>One thing, its share of the materials, and the level that it reaches with them.</summary>
    public sealed class UpgradeSet(Bag upgradeItem)
    {
        public Bag upgradeItem { get; } = upgradeItem;
        public List<Contents> materialContentsList { get; } = [];

        /// <summary>The thing with its future values.</summary>
        public Bag upgradeExpectedItem { get; set; }
        public UpgradeExpectedExpInfo upgradeExpectedExpInfo { get; set; }

        public long expAmount => materialContentsList.Sum(part => part.exp * part.item.itemCount);
    }

    /// <param name="item">A material, with the number of pieces that are used.</param>
    /// <param name="exp">Experience that one piece gives to this thing.</param>
    public readonly record struct Contents(Bag item, long exp);

    /// <param name="currentLv">Level that is reached.</param>
    /// <param name="restExp">Experience that is then missing for the next level.</param>
    /// <param name="needExp">All experience between this level and the next; 0 on the last level.</param>
    public readonly record struct UpgradeExpectedExpInfo(int currentLv, long restExp, long needExp)
    {
        public long currentExp => needExp - restExp;
        public float rate => needExp > 0 ? (float)currentExp / needExp : 0;
    }

    readonly long maxExpPerPacket = GlobalResources.instance.constData.maxUpgradeExpPerPacket;
    readonly int upgradeSelectItemMax = GlobalResources.instance.constData.buildupMaxSendItem;

    /// <summary>Shares of all things, in their order. Some may be empty.</summary>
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

    /// <summary>Shares the materials out anew.</summary>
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

    /// <summary>Experience that a thing lacks for its last level.</summary>
    protected abstract long GetExpForMax(Bag target);

    /// <summary>Experience that one piece of a material gives to this thing.</summary>
    protected abstract long WorthOf(Bag material, Bag target);

    /// <summary>Calculates the values that a thing has after feeding.</summary>
    protected abstract void Grow(UpgradeSet set);

    // The last piece may give more experience than needed. The total never exceeds the limit of a request.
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

/// <summary>Lists of the windows in which several items gain levels at once.</summary>
public enum EquipBulkUpgradeItemType { Equip, Material }
