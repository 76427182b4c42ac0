using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class GarageController
{
    protected override void MoveItem(Bag item, int count)
    {
        if (item.itemElement is { } element && isRead)
            StartTask(MoveItemTask(item, element, count));
    }

    IEnumerator MoveItemTask(Bag item, ItemElement element, int count)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var (isToGarage, isMeant) = (isSelectingLeft, false);
        yield return AskForValuables(yes => isMeant = yes, item, equipChecker, isToGarage);
        if (!isMeant)
            yield break;
        count = CountThatFits(item, element, count < 1 ? item.itemCount : count, isToGarage, out var refusal);
        if (refusal is { } reason)
            yield return OkDialog.Tell(WarehouseDepositUI18, reason);
        else if (isToGarage && element.isDeposit == 0)
            Tell(WarehouseDepositUI11);
        else if (!item.CanDeposit(PlayerController.inst.playerNo, isToGarage))
            Tell(isToGarage ? WarehouseDepositUI26 : WarehouseDepositUI27);
        else
            yield return MoveGarageBagTask(item, count, isToGarage);
    }

    /// <summary>How many of what the player wants to move find room, or why none does.</summary>
    int CountThatFits(Bag item, ItemElement element, int count, bool isToGarage, out StringTable.TableData? refusal)
    {
        var side = isToGarage ? currentContent!.right : currentContent!.left;
        var places = side.maxFrameCount - side.itemList.frameCount;
        var room = places;
        // What only looks like a pile needs a place for each piece.
        if (GlobalResources.instance.itemData.Find(item.itemNo) is { maxStack: >= 2 and var stack })
        {
            var most = isToGarage ? garageItemMaxStack : stack + bagItemMaxStack;
            // It goes to the lowest pile. When all are full, it begins another one.
            var lowest = side.itemList.GetItems(item.itemNo).Select(pile => pile.itemCount).Where(there => there < most).DefaultIfEmpty().Min();
            room = lowest > 0 || places > 0 ? most - lowest : 0;
        }
        var strength = isToGarage || element.weight < 1 ? int.MaxValue : (side.maxWeight - side.itemList.weight) / element.weight;
        refusal = equipChecker.IsUsed(item.itemUniqueNo) ? WarehouseDepositUI19
            : room < 1 ? WarehouseDepositUI20
            : strength < 1 ? WarehouseDepositUI21
            : null;
        return Math.Min(count, Math.Min(room, strength));
    }

    /// <summary>Carries pile by pile, up to the first that is refused.</summary>
    IEnumerator MoveGarageBagTask(Bag item, int count, bool isToGarage)
    {
        var (from, moved, arrived) = (isToGarage ? leftList : rightList, new List<ItemList.ItemInfo>(), new List<ItemList.ItemInfo>());
        yield return CommonUtilBase.WhileConnecting(Carry());
        if (moved.Count > 0)
            OnMoveList(moved, arrived);

        IEnumerator Carry()
        {
            foreach (var pile in from.GetCountItems(item.itemUniqueNo, count))
            {
                GarageMovetoBagRespons? reply = null;
                yield return isToGarage
                    ? CommonApi.MoveToGarageStart(answer => reply = answer, pile.itemUniqueNo, pile.itemCount)
                    : CommonApi.MoveFromGarageStart(answer => reply = answer, pile.itemUniqueNo, pile.itemCount);
                if (reply?.result != GAMEAPIRESULT_OK)
                {
                    Tell(isToGarage ? WarehouseDepositUI23 : WarehouseDepositUI24);
                    yield break;
                }
                moved.Add(new(pile));
                arrived.Add(new(pile with { itemUniqueNo = reply.toItemInfo.itemUniqueNo }));
            }
        }
    }

    static void Tell(StringTable.TableData text) => InformTextWindow.ShowText(StringTable.GetStringTable(text));
}
