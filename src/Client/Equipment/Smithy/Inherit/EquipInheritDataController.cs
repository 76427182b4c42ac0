using System.Collections;
using Equip;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace EquipInherit;

/// <summary>What can take over the powers of a materia, the materia themselves, and the doing of it.</summary>
public sealed class EquipInheritDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>The numbers of the own character, among them its money.</summary>
    public ChrStatResponsePacket? statusResponse { get; private set; }

    public override IEnumerator Initialize()
    {
        yield return base.Initialize();
        yield return LoadStatus();
    }

    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, EquipInheritUtil.CheckUpgradeTarget);

    public List<Bag> GetMaterialItemList(Bag target, InventoryType type) => Search(type, item => EquipInheritUtil.CheckUpgradeMaterial(item, target, EquipChecker));

    public List<Bag> GetMaterialItemList(Bag target) => [.. InventoryTypes.SelectMany(type => GetMaterialItemList(target, type))];

    /// <summary>Says why there is no materia for an item.</summary>
    public string WhyNoMaterial(Bag target) => StringTable.GetStringTable(
        InventoryTypes.Any(type => Search(type, item => item.locked && EquipInheritUtil.Fits(item, target)).Count > 0)
            ? StringTable.TableData.ItemCreateSkillUI6 : StringTable.TableData.BagBlacksmithError13);

    /// <summary>Gives an item what a materia has. Calls back with how that went, or none without an answer, and with the item as it is then.</summary>
    public IEnumerator StartUpgrade(Action<ServerApiResult?, Bag>? result, Bag target, Bag material)
    {
        ServerApiResult? answer = null;
        yield return CommonApi.MateriaOptionInheritStart(code => answer = code, target.itemUniqueNo, material.itemUniqueNo);
        // Without an answer it may have happened or not.
        if (answer is null or GAMEAPIRESULT_OK)
        {
            yield return Refresh(item => target = item, target);
            yield return LoadStatus();
        }
        result?.Invoke(answer, target);
    }

    TaskHandle LoadStatus() => CommonApi.GetCharaStatusStart(status => statusResponse = status);
}
