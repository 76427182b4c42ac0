using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>What is worn and is not yet strong against a race, and what the player has for that.</summary>
public sealed class EquipAssignRaceTypeDataController() : AssignDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>Locked things cannot be used up, and do not count.</summary>
    public List<Bag> GetMaterials(int itemNo) => places.Search(item => item.itemNo == itemNo && !item.locked);

    /// <summary>Calls back with the answer; without one there is no call.</summary>
    public IEnumerator AssignTask(Action<ServerApiResult> result, Bag target, int recipe) =>
        Assign(result, answer => CommonApi.ItemTypeEnhances(answer, target.itemUniqueNo, recipe));

    protected override bool IsTarget(Bag item, ItemElement kind) => kind.isMebiusFlg && item.monster_type == 0 && equipChecker.IsUsedEquip(item.itemUniqueNo);
}
