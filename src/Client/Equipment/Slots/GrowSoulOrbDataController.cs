using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Finds beads (soul orbs) that can be improved and the materials for it, and carries out the improvement.</summary>
public sealed class GrowSoulOrbDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, item => GrowSoulOrbUtil.CheckUpgradeTarget(item, item.itemElement!));

    public List<Bag> GetMaterialItemList(InventoryType type) => Search(type, item => GrowSoulOrbUtil.CheckUpgradeMaterial(item, EquipChecker));

    /// <summary>Improves a bead (soul orb).</summary>
    /// <param name="result">Receives the result (null if the server did not respond) and the improved bead.</param>
    /// <param name="target">Bead to improve.</param>
    /// <param name="parent">Equipment that holds the bead in a slot; null if it is in no slot.</param>
    /// <param name="materials">Materials with the amounts to use up.</param>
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
