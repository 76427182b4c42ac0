using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Which soul orbs can grow, what with, and the growth itself.</summary>
public sealed class GrowSoulOrbDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, item => GrowSoulOrbUtil.CheckUpgradeTarget(item, item.itemElement!));

    public List<Bag> GetMaterialItemList(InventoryType type) => Search(type, item => GrowSoulOrbUtil.CheckUpgradeMaterial(item, EquipChecker));

    /// <summary>Feeds an orb.</summary>
    /// <param name="result">Takes how that went, or none without an answer, and the orb as it is then.</param>
    /// <param name="target">The orb.</param>
    /// <param name="parent">The equipment in whose slot it lies; none for a loose one.</param>
    /// <param name="materials">So many of several piles.</param>
    public IEnumerator StartUpgrade(Action<ServerApiResult?, Bag> result, Bag target, Bag? parent, IEnumerable<Bag> materials)
    {
        var code = default(ServerApiResult?);
        var holder = parent ?? target;
        var place = InventoryController.CheckHave(InventoryType.GARAGE, holder.itemUniqueNo) ? InventoryType.GARAGE : InventoryType.BAG;
        yield return CommonApi.GrowSoulOrbBuildupItemStart(reply => code = reply.result, target.itemUniqueNo, place, parent?.itemUniqueNo ?? 0,
            [.. materials.Select(item => new AmountStackInfo(item.itemUniqueNo, item.itemCount))]);
        if (code == GAMEAPIRESULT_OK)
        {
            yield return Refresh(item => holder = item, holder);
            if (parent is null)
                target = holder;
            else
                yield return SlotAction.GetSlottedSoulOrbs(orbs => target = orbs.Find(orb => orb.itemUniqueNo == target.itemUniqueNo), holder);
        }
        result(code, target);
    }
}
