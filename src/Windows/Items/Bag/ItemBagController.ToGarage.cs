using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

public partial class ItemBagController
{
    /// <summary>Moves a whole stack to the storage.</summary>
    public IEnumerator ToGarageCommand(long uniqueNo)
    {
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        if (item.itemElement is not { } element)
            yield break;
        var isMeant = false;
        yield return GarageController.AskForValuables(yes => isMeant = yes, item, equipChecker, isToGarage: true);
        if (!isMeant)
            yield break;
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
