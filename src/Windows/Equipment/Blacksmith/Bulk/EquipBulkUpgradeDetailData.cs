/*
 * Supplies the equipment rules for BulkUpgradePlan: how much experience a piece can still take,
 * what a material is worth to it and which level it would reach. The money is fixed at
 * construction, so a later change of the player's money needs a new plan.
 */
using Equip;
using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Shares materials out among equipment, and calculates the price.</summary>
public sealed class EquipBulkUpgradeDetailData : BulkUpgradePlan
{
    public EquipBulkUpgradeDetailData(List<SelectItemInfo> upgradeSelectItemInfoList, List<SelectItemInfo> materialSelectItemInfoList, long haveMoney)
        : base(upgradeSelectItemInfoList, materialSelectItemInfoList)
    {
        this.haveMoney = haveMoney;
        // Comes last, so the first plan is ready as soon as the constructor returns.
        UpdateUpgradeInfo();
    }

    public long haveMoney { get; }

    /// <summary>Sum of the separate prices of all pieces, because the server charges for each piece separately.</summary>
    public long totalCost => upgradeSetList.Sum(set =>
        EquipUpgradeUtil.GetUpgradeCost(set.materialContentsList.Sum(part => (long)part.item.itemElement!.upgExp * part.item.itemCount), GlobalResources.instance));

    protected override long GetExpForMax(Bag target) => EquipUpgradeUtil.GetExpForMax(target);

    protected override long WorthOf(Bag material, Bag target) => EquipUpgradeUtil.CalculateUpgradeExp(material, target.itemElement);

    protected override void Grow(UpgradeSet set)
    {
        var grown = set.upgradeItem;
        var gained = set.expAmount;
        EquipUpgradeUtil.AddExp(ref grown, gained);
        set.upgradeExpectedItem = grown;
        // Takes the piece before its growth together with the gain; passing the grown item would
        // count the experience twice.
        EquipUpgradeUtil.GetLevelInfoForAdditionAfter((level, rest, need) => set.upgradeExpectedExpInfo = new(level, rest, need), set.upgradeItem, gained);
    }
}
