/*
 * Moves the full count of one bag item to the garage, as a coroutine in stages. It gathers reasons
 * for caution, asks one yes/no question if there are any, sends the request and waits, then shows
 * a text for the result. The local list changes last, and only on success.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

public partial class ItemBagController
{
    /// <summary>Sends the whole pile to the garage.</summary>
    public IEnumerator ToGarageCommand(long uniqueNo)
    {
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        if (item.itemElement is not { } element)
            yield break;
        var warnings = new List<StringTable.TableData>();
        // Being part of a set warns only while the item is not also in use now; equipment and
        // avatar items are tested separately.
        if (element.isEquipItem && equipChecker.IsUsedEquipSet(uniqueNo) && !equipChecker.IsUsedEquip(uniqueNo)
            || element.isAvatar && equipChecker.IsUsedAvatarSet(uniqueNo) && !equipChecker.IsUsedAvatar(uniqueNo))
            warnings.Add(WarehouseDepositUI15);
        if (element.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst is { } bar && bar.normalShortcut.IsRegistered(uniqueNo))
            warnings.Add(WarehouseDepositUI16);
        if (item.locked)
            warnings.Add(WarehouseDepositUI17);
        var isMeant = warnings.Count == 0;
        // Without warnings isMeant is already true and the dialog is skipped; otherwise only a yes
        // turns it true.
        if (!isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(WarehouseDepositUI14),
                string.Concat(warnings.Select(line => StringTable.GetStringTable(line) + "\n")), DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        // Starts as a failure, so that without a reply the pile stays listed.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.MoveToGarageStart(reply => result = reply.result, uniqueNo, item.itemCount));
        InformTextWindow.ShowText(result switch
        {
            GAMEAPIRESULT_OK => StringTable.GetStringTable(WarehouseDepositCountUI6, element.jpName, item.itemCount),
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(WarehouseDepositCountUI7),
            GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => StringTable.GetStringTable(WarehouseDepositUI22),
            _ => StringTable.GetStringTable(WarehouseDepositCountUI8),
        }, isDuplicationCheck: false);
        if (result == GAMEAPIRESULT_OK)
            SubItem(item, item.itemCount);
    }
}
