/*
 * Moves one costume stack between the left list and the wardrobe. MoveItem starts Move, which
 * takes the direction from isSelectingLeft, asks Refusal and then CanDeposit, and sends a request
 * only if neither objects. An accepted move goes to OnMoveList; otherwise the player is told and
 * both lists are loaded again.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class AvatarWarehouseTradeController
{
    protected override void MoveItem(Bag item, int count) => StartTask(Move(item));

    IEnumerator Move(Bag item)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey) || item.itemElement is not { } element)
            yield break;
        // Held to the end of the iterator, through the dialogs and the request, so that CheckBlock
        // stops a second click meanwhile. There is no yield between check and block.
        using var block = taskBlockGroup.Block(taskBlockKey);
        var isToWardrobe = isSelectingLeft;
        if (Refusal(item, element, isToWardrobe) is { } reason)
        {
            yield return OkDialog.Tell(WarehouseDepositUI18, reason);
            yield break;
        }
        if (!item.CanDeposit(PlayerController.inst.playerNo, isToWardrobe))
        {
            Tell(isToWardrobe ? WarehouseDepositUI26 : WarehouseDepositUI27);
            yield break;
        }
        // Starts as failure, so a request that ends without a reply is not taken for a finished
        // move.
        var result = GAMEAPIRESULT_FAIL;
        AvatarGarage.AvatarInventoryRequestInfo[] costume = [new() { item_uid = item.itemUniqueNo, move_count = item.itemCount }];
        yield return CommonUtilBase.WhileConnecting(isToWardrobe
            ? Morvik.ServerAPI.AvatarGaragePutItem(reply => result = reply.result, new(depositType, costume))
            : Morvik.ServerAPI.AvatarGarageTakeOutItem(reply => result = reply.result, new(depositType, costume)), 0.5f);
        if (result == GAMEAPIRESULT_OK)
        {
            OnMoveList(item, item.itemCount);
            yield break;
        }
        Tell(isToWardrobe ? AvatarWarehouseUI27 : AvatarWarehouseUI36);
        yield return CommonUtilBase.WhileConnecting(ResetItemList());
    }

    StringTable.TableData? Refusal(Bag item, ItemElement element, bool isToWardrobe)
    {
        var target = isToWardrobe ? currentContent!.right : currentContent!.left;
        // The first matching reason wins. A maxWeight of 0 means no limit; with 1000, a list at
        // 950 refuses 3 items of 20 (1010) but accepts 50 more exactly.
        return isToWardrobe && equipChecker.IsUsed(item.itemUniqueNo) ? WarehouseDepositUI19
            : isToWardrobe && element.isDeposit == 0 ? WarehouseDepositUI11
            : target.itemList.frameCount >= target.maxFrameCount ? WarehouseDepositUI20
            : !isToWardrobe && target.maxWeight > 0 && target.itemList.weight + item.itemCount * element.weight > target.maxWeight ? WarehouseDepositUI21
            : null;
    }

    static void Tell(StringTable.TableData text) => InformTextWindow.ShowText(StringTable.GetStringTable(text));
}
