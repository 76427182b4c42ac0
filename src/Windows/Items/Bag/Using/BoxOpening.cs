using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>
/// Opens all boxes of one kind. Boxes from the storage are moved into the bag, as many as it can carry, and their contents go to the
/// storage.
/// </summary>
sealed partial class BoxOpening(ItemElement box, int parallelCount, int bagBonusStack, int garageStack)
{
    readonly HashSet<int> contents = [];

    // Boxes and their possible contents in bag and storage, kept up to date while boxes are opened.
    List<Bag> bag = [], garage = [];
    int caseUsedWeight;

    /// <summary>Number of pieces of each item that the player carried before, by item ID.</summary>
    Dictionary<int, int> carried = [];
    bool fromGarage, isStop;
    InventoryUseResponsePacket? failure;
    UseProgress progress = null!;

    public int opened { get; private set; }

    public IEnumerator Run()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        using (progress = new(BoxesIn(bag) + BoxesIn(garage), isShown: true))
        {
            while (!isStop)
                yield return Pass();
            if (fromGarage && bag.FindIndex(IsBox) is >= 0 and var rest)
                yield return MoveToGarage(rest, bag[rest].itemCount, moved => failedReturn = moved.result != GAMEAPIRESULT_OK);
        }
    }

    /// <summary>Reasons why opening ended early; empty if nothing was refused.</summary>
    public string Report()
    {
        var parts = new List<string>();
        if (failure is not null)
            parts.Add(ItemBagController.ItemUseResultMessage(failure, box) + "\n");
        if (failedReturn)
            parts.Add(Names(ItemDetailUI87, [box.itemNo]));
        if (failedContents.Count > 0)
            parts.Add(Names(ItemDetailUI88, failedContents));
        if (hasFailedToFetch)
            parts.Add(Names(ItemDetailUI89, [box.itemNo]));
        if (parts.Count == 0 && bag.Concat(garage).Any(item => item.itemNo == box.itemNo && item.locked))
            parts.Add(StringTable.GetStringTable(BagBlacksmithError5));
        return string.Join('\n', parts);

        static string Names(StringTable.TableData title, IEnumerable<int> itemNos) =>
            $"{StringTable.GetStringTable(title)}\n{Morvik.DataUtil.ItemElementToNameString(itemNos)}";
    }

    IEnumerator Load()
    {
        yield return CommonApi.ItemBoxContentListGetStart(reply => contents.UnionWith((reply.dataS ?? []).Select(item => item.itemNo)), box.itemNo);
        yield return LoadBag(items => bag = items);
        carried = bag.GroupBy(item => item.itemNo).ToDictionary(kind => kind.Key, kind => kind.Sum(item => item.itemCount));
        yield return CommonApi.ListupGarageStart((items, _) => garage = [.. items.Where(IsRelevant)]);
    }

    IEnumerator LoadBag(Action<List<Bag>> dst)
    {
        yield return CommonApi.GetInventoryItemListStart(reply =>
        {
            caseUsedWeight = reply.inBag.Sum(item => item.itemElement is { } element ? element.weight * item.itemCount : 0);
            dst([.. reply.inBag.Where(IsRelevant)]);
        });
    }

    // Opens boxes until one is refused. Then moves the contents to the storage to make room; a second refusal in a row ends the opening.
    IEnumerator Pass()
    {
        var isFull = false;
        var at = bag.FindIndex(IsBox);
        if (at < 0 && garage.FindIndex(IsBox) is >= 0 and var stored)
        {
            yield return FetchBoxes(stored);
            at = bag.FindIndex(IsBox);
            isFull = at < 0;
        }
        else if (at < 0)
            isStop = true;
        while (at >= 0 && !isStop && !progress.isStop && !isFull && bag[at].itemCount > 0)
        {
            var batch = new UseBatch();
            yield return batch.Run(box, bag[at], Math.Min(bag[at].itemCount, parallelCount), bag[at].itemCount, []);
            opened += batch.used;
            bag[at] = bag[at] with { itemCount = bag[at].itemCount - batch.used };
            progress.Show(opened);
            isFull = batch.failure is not null;
            // Stops if there was no answer at all, because the connection is then lost, or after a second refusal in a row.
            isStop |= batch is { used: 0, failure: null } || isFull && batch.used == 0 && failure is not null;
            failure = batch.failure;
        }
        isStop |= progress.isStop;
        if (isFull || isStop || opened >= progress.total)
            yield return StoreContents();
    }

    int BoxesIn(List<Bag> items) => items.Where(IsBox).Sum(item => item.itemCount);

    bool IsBox(Bag item) => item.itemNo == box.itemNo && item.itemCount > 0 && !item.locked;

    bool IsRelevant(Bag item) => item.itemNo == box.itemNo || contents.Contains(item.itemNo);
}
