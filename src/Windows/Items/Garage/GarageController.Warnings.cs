using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class GarageController
{
    /// <summary>Asks whether the player means it when he may miss something. Otherwise it calls back at once.</summary>
    public static IEnumerator AskForValuables(Action<bool> result, Bag item, ConsumableEquipChecker equipChecker, bool isToGarage)
    {
        var (warnings, uid) = (new List<StringTable.TableData>(), item.itemUniqueNo);
        if (isToGarage && item.itemElement is { } element)
        {
            if (element.isEquipItem && equipChecker.IsUsedEquipSet(uid) && !equipChecker.IsUsedEquip(uid)
                || element.isAvatar && equipChecker.IsUsedAvatarSet(uid) && !equipChecker.IsUsedAvatar(uid))
                warnings.Add(WarehouseDepositUI15);
            if (element.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst is { } bar && bar.normalShortcut.IsRegistered(uid))
                warnings.Add(WarehouseDepositUI16);
        }
        if (item.locked)
            warnings.Add(WarehouseDepositUI17);
        if (warnings.Count == 0)
            result(true);
        else
            yield return YesNoDialog.Create(result, StringTable.GetStringTable(WarehouseDepositUI14), string.Join('\n', warnings.Select(StringTable.GetStringTable)));
    }
}
