/*
 * Moves boxes and their contents between bag and storage. Pass calls FetchBoxes when the bag has
 * no box left to open, and StoreContents when room is needed or the opening ends. Both share the
 * lists bag and garage with the rest of the class. Take and MoveToGarage adjust these after each
 * accepted move, because the storage is loaded just once and later counts build on them.
 */
using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static GarageMovetoBagRespons;
using static ServerApiResult;

// Moves boxes from the storage into the bag, and their contents to the storage.
partial class BoxOpening
{
    readonly List<int> failedContents = [];
    bool hasFailedToFetch, failedReturn;

    IEnumerator FetchBoxes(int at)
    {
        var boxes = garage[at];
        // With 60 weight free and boxes of weight 25, two fit. A full bag gives zero or less; then
        // no request is sent, and the preset reply counts as a refusal.
        var room = box.weight > 0 ? (PlayerController.inst.playerStatus.maxWeight - caseUsedWeight) / box.weight : int.MaxValue;
        var count = Math.Min(Math.Min(boxes.itemCount, box.maxStack + bagBonusStack), room);
        var reply = new GarageMovetoBagRespons { result = GAMEAPIRESULT_INVENTRY_WEIGHT_OVER };
        if (count > 0)
            yield return CommonApi.MoveFromGarageStart(answer => reply = answer, boxes.itemUniqueNo, count);
        if (reply.result == GAMEAPIRESULT_OK)
        {
            Take(bag, reply.toItemInfo);
            garage[at] = boxes with { itemCount = reply.fromItemInfo.itemCount };
            fromGarage = true;
            hasFailedToFetch = false;
            yield break;
        }
        // The first refusal lets Pass store contents and try again. A second one with no
        // successful fetch in between ends the run.
        isStop |= hasFailedToFetch;
        hasFailedToFetch = true;
    }

    // Only newly gained items go to the storage, as far as it takes them. Items that the player carried before stay in the bag.
    IEnumerator StoreContents()
    {
        // LoadBag assigns a new list, so this one still holds the earlier state and tells which
        // unstackable pieces are new.
        var before = bag;
        yield return LoadBag(items => bag = items);
        for (var i = 0; i < bag.Count; i++)
        {
            var item = bag[i];
            if (item.itemNo == box.itemNo || item.locked || item.itemElement is not { isDeposit: not 0 } element
                || !item.CanDeposit(PlayerController.inst.playerNo, true))
                continue;
            // Example: 30 pieces carried at first, now stacks of 40 and 10. NewOf gives 20, so at
            // most 20 leave the first stack. That lowers its count, NewOf gives 0, and the second
            // stack stays.
            var count = element.maxStack == 1
                ? before.Exists(old => old.itemUniqueNo == item.itemUniqueNo) ? 0 : 1
                : Math.Min(Math.Min(item.itemCount, NewOf(item.itemNo)),
                    garageStack - garage.Find(stored => stored.itemNo == item.itemNo && !stored.locked).itemCount);
            if (count < 1)
                continue;
            yield return MoveToGarage(i, count, moved =>
            {
                if (moved.result == GAMEAPIRESULT_OK)
                    caseUsedWeight -= count * element.weight;
                else if (!failedContents.Contains(item.itemNo))
                    failedContents.Add(item.itemNo);
            });
        }
        // Emptied entries go only now, because removing them inside the loop would shift the
        // indexes.
        bag.RemoveAll(item => item.itemCount < 1);
    }

    int NewOf(int itemNo) => bag.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount) - carried.GetValueOrDefault(itemNo);

    IEnumerator MoveToGarage(int at, int count, Action<GarageMovetoBagRespons> dst)
    {
        var reply = new GarageMovetoBagRespons { result = GAMEAPIRESULT_FAIL };
        yield return CommonApi.MoveToGarageStart(answer => reply = answer, bag[at].itemUniqueNo, count);
        if (reply.result == GAMEAPIRESULT_OK)
        {
            Take(garage, reply.toItemInfo);
            bag[at] = bag[at] with { itemCount = reply.fromItemInfo.itemCount };
        }
        dst(reply);
    }

    /// <summary>
    /// Treats the moved count as the new total of the stack, so it replaces the old count instead
    /// of being added.
    /// </summary>
    static void Take(List<Bag> items, ItemMoveResult moved)
    {
        var at = items.FindIndex(item => item.itemUniqueNo == moved.itemUniqueNo);
        if (at < 0)
            items.Add(new() { itemNo = moved.itemNo, itemUniqueNo = moved.itemUniqueNo, itemCount = moved.itemCount });
        else
            items[at] = items[at] with { itemCount = moved.itemCount };
    }
}
