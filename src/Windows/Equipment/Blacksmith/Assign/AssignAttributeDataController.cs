using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Worn equipment that can get an element, and the stones for it that the player has.</summary>
public sealed class AssignAttributeDataController : EqAssignAttributeDataController
{
    public bool hasStones => GetStones().Any();

    // Players who only have mighty stones get a different text, because these stones can only be used by late jobs.
    protected override string noStoneText => GetOwnedStones().Any() ? StringTable.GetStringTable(StringTable.TableData.BlacksmithFunctionLimitUI9) : base.noStoneText;

    protected override bool IsTarget(Bag item, ItemElement kind) => base.IsTarget(item, kind)
        && kind.isMebiusFlg && equipChecker.IsUsedEquip(item.itemUniqueNo) && kind.CheckEquipJobAllTree(PlayerController.inst.playerStatus.featureNo);

    protected override IEnumerable<(ItemElement item, int count)> GetStones() => GetOwnedStones().Where(stone =>
        !EquipUpgradeUtil.IsStrongElement(CommonUtilBase.GetElementTypeByBuffItem(stone.item))
        || PlayerController.inst.jobElement?.jobRank >= EquipUpgradeUtil.RankOfStrongElements);

    protected override bool Fits(ItemElement stone, Bag target) => Raises(stone, target);
}
