using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets the player pick one kind of material for an awakening, out of bag and storage.</summary>
public sealed class EquipArousalMaterialController : ItemSelectInventoryListController
{
    string title = "";
    int neededLevel;

    public override string frameTitle => title;

    /// <param name="material">Usable items, and those that are picked.</param>
    /// <param name="title">Name of the kind of material.</param>
    /// <param name="neededLevel">Upgrade level that equipment must have to be used up.</param>
    /// <param name="checker">Tells which items are in use.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static EquipArousalMaterialController Create(
        EquipArousalMaterialData material, string title, int neededLevel, Equip.ConsumableEquipChecker checker, FrameWindowNavigation navigation)
    {
        var window = Create<EquipArousalMaterialController>(navigation);
        window.title = title;
        window.neededLevel = neededLevel;
        window.SetData(material, checker);
        return window;
    }

    protected override IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        if (item.arousalCount > 0)
            yield return YesNoDialog.Create(callBack,
                StringTable.GetStringTable(EquipArousalUI44), StringTable.GetStringTable(EquipArousalUI45),
                DialogBase.BackgroundType.Tint);
        else if (Equip.EquipUpgradeUtil.GetConfirmMessageOfMaterial(item, neededLevel) is { Length: > 0 } warning)
            yield return YesNoDialog.Create(callBack, StringTable.GetStringTable(WarehouseDepositUI14), warning, DialogBase.BackgroundType.Tint);
        else
            callBack(true);
    }
}
