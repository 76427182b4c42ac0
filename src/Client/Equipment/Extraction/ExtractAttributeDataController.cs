/*
 * Selects matching items from one inventory at a time; StartExtract then sends the removal and, on
 * success, refreshes the target before reporting the code.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.EquipExtractAttribute;

/// <summary>Finds equipment to which an element was added, and removes that element.</summary>
public sealed class ExtractAttributeDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, item => CommonUtil.CheckItemOwnerFix(item) && item.element > 0);

    public IEnumerator StartExtract(Action<ServerApiResult> result, Bag target)
    {
        // Reported as it is if no answer replaces it, so a missing answer counts as failure.
        var code = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.EquipElementExtract(answer => code = answer, target.itemUniqueNo);
        if (code == ServerApiResult.GAMEAPIRESULT_OK)
            yield return Refresh(_ => { }, target);
        result(code);
    }
}
