using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Parcels that have not been taken out yet.</summary>
public sealed class ShopBoxData
{
    const int Retries = 3;

    readonly Dictionary<(long letter, int piece), int> numbers = [];
    List<ShopBoxItem>? shopBoxItemList;
    Bag[]? bagItems;

    /// <param name="creationOrder">
    /// Number that the entry keeps when the list is loaded again. It distinguishes entries that come from the same letter.
    /// </param>
    /// <param name="mailID">ID of the letter that contains the item.</param>
    /// <param name="timeStamp">Time when the letter arrived.</param>
    /// <param name="itemElement">Item in the letter.</param>
    /// <param name="itemCount">Number of pieces.</param>
    public readonly record struct ShopBoxItem(int creationOrder, long mailID, DateTime timeStamp, ItemElement itemElement, int itemCount);

    public IEnumerator GetShopBoxItems(Action<List<ShopBoxItem>> callback, bool isForceUpdate)
    {
        if (isForceUpdate || shopBoxItemList is null)
        {
            shopBoxItemList = [];
            yield return CommonApi.MailLoadListStart(letters => shopBoxItemList = List(letters), MailGroup.Shop);
        }
        callback(shopBoxItemList);
    }

    public IEnumerator GetBagItems(Action<Bag[]> callback, bool isForceUpdate)
    {
        if (isForceUpdate || bagItems is null)
            yield return CommonApi.GetInventoryItemListStart(reply => bagItems = reply.inBag);
        callback(bagItems ?? []);
    }

    /// <summary>Removes pieces from an entry. An empty entry is removed from the list.</summary>
    public void SubShopBoxItem(int creationOrder, int subCount)
    {
        var index = shopBoxItemList?.FindIndex(entry => entry.creationOrder == creationOrder) ?? -1;
        if (index < 0)
            return;
        var entry = shopBoxItemList![index];
        if (entry.itemCount <= subCount)
            shopBoxItemList.RemoveAt(index);
        else
            shopBoxItemList[index] = entry with { itemCount = entry.itemCount - subCount };
    }

    /// <summary>Takes an item out of its letter. If the server is busy, the request is repeated.</summary>
    public static IEnumerator MailGainItemTask(Action<ServerApiResult> callback, long mailID, int amount)
    {
        var result = GAMEAPIRESULT_BAD_TIMING;
        for (var i = 0; i <= Retries && result == GAMEAPIRESULT_BAD_TIMING; i++)
        {
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.MailGainItemStart(answer => result = answer, MailGroup.Shop, mailID, amount);
        }
        callback(result);
    }

    // Items that do not stack get an entry for each piece.
    List<ShopBoxItem> List(MailInfo[] letters)
    {
        var entries = new List<ShopBoxItem>();
        foreach (var letter in letters.Where(letter => letter.appended_item_no > 0 && letter.appended_item_count > 0))
        {
            if (GlobalResources.instance.itemData.Find(letter.appended_item_no) is not { } item)
                continue;
            var isPile = item.maxStack > 1;
            for (var piece = isPile ? 1 : letter.appended_item_count; piece > 0; piece--)
            {
                numbers.TryAdd((letter.mail_no, piece), numbers.Count + 1);
                entries.Add(new(numbers[(letter.mail_no, piece)], letter.mail_no, letter.create_time, item, isPile ? letter.appended_item_count : 1));
            }
        }
        return entries;
    }
}
