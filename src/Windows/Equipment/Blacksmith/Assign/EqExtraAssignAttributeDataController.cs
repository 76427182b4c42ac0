/*
 * Narrows the base class to strong elements: IsTarget also checks the item against the player's
 * featureNo, and GetStones starts from owned stones, so those the player lacks are not listed.
 */
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Equipment and stones for the strongest elements, which only fully upgraded equipment can have.</summary>
public sealed class EqExtraAssignAttributeDataController : EqAssignAttributeDataController
{
    public override StringTable.TableData nonTargetItemMessage => StringTable.TableData.ElementGranrUI17;

    protected override string noStoneText => StringTable.NoMightyStone;

    protected override bool IsTarget(Bag item, ItemElement kind) =>
        base.IsTarget(item, kind) && EquipUpgradeUtil.CanHaveStrongElement(item, PlayerController.inst.playerStatus.featureNo);

    protected override IEnumerable<(ItemElement item, int count)> GetStones() =>
        GetOwnedStones().Where(stone => EquipUpgradeUtil.IsStrongElement(CommonUtilBase.GetElementTypeByBuffItem(stone.item)));

    /// <summary>
    /// Stricter than the base rank check: a level 3 stone does not fit a piece that already has
    /// that element at level 3.
    /// </summary>
    protected override bool Fits(ItemElement stone, Bag target) => Raises(stone, target);
}
