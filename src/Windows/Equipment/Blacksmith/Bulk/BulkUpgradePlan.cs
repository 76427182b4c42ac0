using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Shares materials out among several targets (items or pets) that gain levels. The first target takes as many as it can use, and the next
/// one continues with the rest. Derived classes decide which targets these are, and how much experience each material gives.
/// </summary>
/// <param name="targets">Items or pets that gain levels. The list still belongs to the caller.</param>
/// <param name="materials">The shared materials. The list still belongs to the caller.</param>
public abstract class BulkUpgradePlan(List<SelectItemInfo> targets, List<SelectItemInfo> materials)
{
    /// <summary>One item or pet, its share of the materials, and the level that it reaches with them.</summary>
    public sealed class UpgradeSet(Bag upgradeItem)
    {
        public Bag upgradeItem { get; } = upgradeItem;
        public List<Contents> materialContentsList { get; } = [];

        /// <summary>The item or pet with its future values.</summary>
        public Bag upgradeExpectedItem { get; set; }
        public UpgradeExpectedExpInfo upgradeExpectedExpInfo { get; set; }

        public long expAmount => materialContentsList.Sum(part => part.exp * part.item.itemCount);
    }

    /// <param name="item">A material, with the number of pieces that are used.</param>
    /// <param name="exp">Experience that one piece gives to this item or pet.</param>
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

    /// <summary>Shares of all items or pets, in their order. Some may be empty.</summary>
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

    /// <summary>Distributes the materials among the items or pets again.</summary>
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

    /// <summary>Experience that an item or pet lacks for its last level.</summary>
    protected abstract long GetExpForMax(Bag target);

    /// <summary>Experience that one piece of a material gives to this item or pet.</summary>
    protected abstract long WorthOf(Bag material, Bag target);

    /// <summary>Calculates the values that an item or pet has after feeding.</summary>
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

/// <summary>The two lists in windows for upgrading several items at once.</summary>
public enum EquipBulkUpgradeItemType { Equip, Material }
