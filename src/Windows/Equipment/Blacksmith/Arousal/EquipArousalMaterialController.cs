using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets the player pick what an awakening uses up of one kind, out of bag and garage.</summary>
public sealed class EquipArousalMaterialController : ItemSelectInventoryListController
{
    string title = "";
    int neededLevel;

    public override string frameTitle => title;

    /// <param name="material">What there is of the kind, and what is picked.</param>
    /// <param name="title">Its name.</param>
    /// <param name="neededLevel">How far an equal must have been upgraded.</param>
    /// <param name="checker">Tells what is in use.</param>
    /// <param name="navigation">The windows on which it opens.</param>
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
