using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The same for the strongest stones, which only take to what has been upgraded to its end.</summary>
public sealed class EqExtraAssignAttributeDataController : EqAssignAttributeDataController
{
    public override StringTable.TableData nonTargetItemMessage => StringTable.TableData.ElementGranrUI17;

    protected override string noStoneText => StringTable.NoMightyStone;

    protected override bool IsTarget(Bag item, ItemElement kind) =>
        base.IsTarget(item, kind) && EquipUpgradeUtil.CanHaveStrongElement(item, PlayerController.inst.playerStatus.featureNo);

    protected override IEnumerable<(ItemElement item, int count)> GetStones() =>
        GetOwnedStones().Where(stone => EquipUpgradeUtil.IsStrongElement(CommonUtilBase.GetElementTypeByBuffItem(stone.item)));

    protected override bool Fits(ItemElement stone, Bag target) => Raises(stone, target);
}
