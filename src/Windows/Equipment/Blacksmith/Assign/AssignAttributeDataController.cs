using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The same for what is worn, with the stones that the player has.</summary>
public sealed class AssignAttributeDataController : EqAssignAttributeDataController
{
    /// <summary>Whether the player has any stone at all.</summary>
    public bool hasStones => GetStones().Any();

    // Mighty ones are only for late jobs.
    protected override string noStoneText => GetOwnedStones().Any() ? StringTable.GetStringTable(StringTable.TableData.BlacksmithFunctionLimitUI9) : base.noStoneText;

    protected override bool IsTarget(Bag item, ItemElement kind) => base.IsTarget(item, kind)
        && kind.isMebiusFlg && equipChecker.IsUsedEquip(item.itemUniqueNo) && kind.CheckEquipJobAllTree(PlayerController.inst.playerStatus.featureNo);

    protected override IEnumerable<(ItemElement item, int count)> GetStones() => GetOwnedStones().Where(stone =>
        !EquipUpgradeUtil.IsStrongElement(CommonUtilBase.GetElementTypeByBuffItem(stone.item))
        || PlayerController.inst.jobElement?.jobRank >= EquipUpgradeUtil.RankOfStrongElements);

    protected override bool Fits(ItemElement stone, Bag target) => Raises(stone, target);
}
