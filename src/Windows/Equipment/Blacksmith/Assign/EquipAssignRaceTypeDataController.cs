using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Worn equipment that is not yet strong against a race of monsters, and the materials for that.</summary>
public sealed class EquipAssignRaceTypeDataController() : AssignDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>The player's materials of one kind, without locked ones, which cannot be used up.</summary>
    public List<Bag> GetMaterials(int itemNo) => places.Search(item => item.itemNo == itemNo && !item.locked);

    /// <summary>
    /// Makes the item strong against a race and calls back with the server's answer. Without an answer, the callback is not called.
    /// </summary>
    public IEnumerator AssignTask(Action<ServerApiResult> result, Bag target, int recipe) =>
        Assign(result, answer => CommonApi.ItemTypeEnhances(answer, target.itemUniqueNo, recipe));

    protected override bool IsTarget(Bag item, ItemElement kind) => kind.isMebiusFlg && item.monster_type == 0 && equipChecker.IsUsedEquip(item.itemUniqueNo);
}
