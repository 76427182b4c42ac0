using System.Collections;
using Equip;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace EquipInherit;

/// <summary>Finds equipment that can receive the bonuses of an echo (materia) and suitable echoes, and carries out the transfer.</summary>
public sealed class EquipInheritDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>Status values of the player's own character, including its money.</summary>
    public ChrStatResponsePacket? statusResponse { get; private set; }

    public override IEnumerator Initialize()
    {
        yield return base.Initialize();
        yield return LoadStatus();
    }

    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, EquipInheritUtil.CheckUpgradeTarget);

    public List<Bag> GetMaterialItemList(Bag target, InventoryType type) => Search(type, item => EquipInheritUtil.CheckUpgradeMaterial(item, target, EquipChecker));

    public List<Bag> GetMaterialItemList(Bag target) => [.. InventoryTypes.SelectMany(type => GetMaterialItemList(target, type))];

    /// <summary>Text that tells why the player has no echo (materia) whose bonuses can be transferred to an item.</summary>
    public string WhyNoMaterial(Bag target) => StringTable.GetStringTable(
        InventoryTypes.Any(type => Search(type, item => item.locked && EquipInheritUtil.Fits(item, target)).Count > 0)
            ? StringTable.TableData.ItemCreateSkillUI6 : StringTable.TableData.BagBlacksmithError13);

    /// <summary>
    /// Transfers the bonuses of an echo (materia) to an item. The callback receives the result (null if the server did not respond) and the
    /// changed item.
    /// </summary>
    public IEnumerator StartUpgrade(Action<ServerApiResult?, Bag>? result, Bag target, Bag material)
    {
        ServerApiResult? answer = null;
        yield return CommonApi.MateriaOptionInheritStart(code => answer = code, target.itemUniqueNo, material.itemUniqueNo);
        // If there is no response, it is unknown whether the transfer has happened, so the item is requested again.
        if (answer is null or GAMEAPIRESULT_OK)
        {
            yield return Refresh(item => target = item, target);
            yield return LoadStatus();
        }
        result?.Invoke(answer, target);
    }

    TaskHandle LoadStatus() => CommonApi.GetCharaStatusStart(status => statusResponse = status);
}
