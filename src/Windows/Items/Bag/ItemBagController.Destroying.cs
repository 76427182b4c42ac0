using System.Collections;
using static DialogBase;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemBagController
{
    const string CommandTask = "CommandTask";

    public IEnumerator LockCommand(long uniqueNo, bool isLock)
    {
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.ItemLockStart(reply => result = reply, uniqueNo, isLock);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        UpdateItem(item with { locked = isLock });
        GameSystem.inst.questData.RecountItems();
    }

    /// <summary>Destroys some pieces of an item, in a bag that cannot sell.</summary>
    public IEnumerator DestroyCommand(long uniqueNo)
    {
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        if (equipChecker.CheckConsumable(uniqueNo))
        {
            yield return OkDialog.Tell(ItemCheckUI4, ItemCheckUI6);
            yield break;
        }
        UIUtil.Visible(frameWindow, false);
        yield return ItemBagDestroyController.ItemCountConfirmAndDestroyTask((reply, count) =>
        {
            if (reply is { inResult: InventoryDumpResponsePacket.Result.OK } && count > 0)
                SubItem(item, count);
        }, item);
        UIUtil.Visible(frameWindow, true);
    }

    public IEnumerator DestroyCommandV2(long uniqueNo)
    {
        if (taskBlockGroup.CheckBlock(CommandTask))
            yield break;
        using var block = taskBlockGroup.Block(CommandTask);
        var item = itemList.GetItem(uniqueNo);
        var isFree = false;
        yield return CanBeDestroyed(item)
            ? CheckFree(item, BagBlacksmithError15, ItemCheckUI6, () => isFree = true)
            : OkDialog.Tell(ItemCheckUI17);
        if (!isFree)
            yield break;
        var count = 0;
        yield return ItemBagDestroyController.ConfirmCount(answer => count = answer, item, 1);
        if (count < 1)
            yield break;
        var isGone = true;
        yield return CommonUtilBase.WhileConnecting(DestroyAll());
        if (!isGone)
            yield return ResetItemList(false);
        yield return isGone ? OkDialog.Create(null, "", StringTable.GetStringTable(ItemDestroyEnterUI2, item.itemElement!.fullName)) : OkDialog.Tell(ItemCheckUI15);

        // Pieces that are destroyed leave the list, even if a later one is refused.
        IEnumerator DestroyAll()
        {
            foreach (var part in itemList.GetCountItems(uniqueNo, count))
            {
                isGone = false;
                yield return NetManager.inst.ExchangePacket<InventoryDumpResponsePacket>(
                    reply => isGone = reply.inResult == InventoryDumpResponsePacket.Result.OK, new InventoryDumpRequestPacket(part.itemUniqueNo, part.itemCount));
                if (!isGone)
                    yield break;
                SubItem(part, part.itemCount);
            }
        }
    }

    /// <summary>Continues if an item may be destroyed or sold. Otherwise the player reads why not, or is asked first.</summary>
    IEnumerator CheckFree(Bag item, StringTable.TableData whenLocked, StringTable.TableData whenUsed, Action goOn)
    {
        if (item.locked)
            yield return OkDialog.Tell(whenLocked);
        else if (equipChecker.CheckConsumable(item.itemUniqueNo))
            yield return OkDialog.Tell(whenUsed);
        else if (CommonUtil.CheckItemOwner(item))
            yield return OkDialog.Tell(BagBlacksmithError1);
        else if (Equip.EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is not { Length: > 0 } warning)
            goOn();
        else
            yield return YesNoDialog.Create(isMeant =>
            {
                if (isMeant)
                    goOn();
            }, warning, BackgroundType.Tint);
    }
}
