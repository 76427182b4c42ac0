using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Lets the player pick items that are used up for the experience that they give. Improved items are only taken after a question.
/// </summary>
public abstract class MaterialPickController : ItemSelectInventoryListController
{
    protected override bool isPseudo => true;
    protected override ItemCell.InfoType itemCellInfoType => ItemCell.InfoType.upgrade;
    protected override Action<ItemCellDispData, Bag> onLoadCell => (cell, item) => cell.upgradeAmount = EquipUpgradeUtil.CalculateUpgradeExp(item);

    protected override IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        if (EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is { Length: > 0 } warning)
            yield return YesNoDialog.Create(callBack, StringTable.GetStringTable(WarehouseDepositUI14), warning, DialogBase.BackgroundType.Tint);
        else
            callBack(true);
    }
}
