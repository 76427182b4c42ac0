/*
 * Loads item packets and descriptions for offers on demand and keeps them in two dictionaries
 * under the item's unique number, until Clear empties both before a new list is built.
 */
using System.Collections;
using static ItemDescription;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Descriptions of offered items, cached so that each is loaded only once.</summary>
public sealed class ProductsItemCacheData
{
    readonly Dictionary<long, ItemDescInfo> cachedDescriptionMessageDic = [];
    readonly Dictionary<long, Bag> cachedItemPacketDic = [];

    public void Clear()
    {
        cachedDescriptionMessageDic.Clear();
        cachedItemPacketDic.Clear();
    }

    public IEnumerator GetItemPacketTask(Action<Bag> callBack, AuctionDisplayInfo offer)
    {
        // The callback runs only if a packet exists afterwards. If loading yields none, nothing is
        // stored, the caller gets no item, and the next call tries again.
        if (!cachedItemPacketDic.ContainsKey(offer.itemUid))
            yield return UserMarketUtil.CreateFakeItemPacketTask(item => cachedItemPacketDic[offer.itemUid] = item, offer);
        if (cachedItemPacketDic.TryGetValue(offer.itemUid, out var known))
            callBack(known);
    }

    public IEnumerator GetItemDescInfoTask(Action<ItemDescInfo> callBack, Bag item)
    {
        // The key equals the itemUid of the offer, since ProductOf matches rows and offers by
        // these two numbers.
        if (!cachedDescriptionMessageDic.ContainsKey(item.itemUniqueNo))
            yield return SetDescription(info => cachedDescriptionMessageDic[item.itemUniqueNo] = info, item, null, SpecialFlag.AuctionItem);
        if (cachedDescriptionMessageDic.TryGetValue(item.itemUniqueNo, out var known))
            callBack(known);
    }
}
