/*
 * Works out which items in the player's bag can be offered on the market, and how many places are
 * left. GetRegistableDataTask loads the bag and the own offers, then hands that one bag to the
 * item and ticket tasks, so it is not requested twice. Both narrow it through
 * GetFilterItemListTask, which asks GetEquipCheckerTask what is in use; that answer is kept in
 * _equipChecker between calls. Results come only through callbacks.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

// What of the own bag can be offered.
public partial class UserMarketData
{
    public IEnumerator GetRegistableDataTask(Action<RegistableData> callBack)
    {
        Bag[]? bag = null;
        AuctionDisplayInfo[]? own = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return GetOwnRegistedProductsList(offers => own = offers);
        // Without both replies the callback is never called, so a caller has to keep a default for
        // that case.
        if (bag is null || own is null)
            yield break;
        List<Bag> items = [], tickets = [];
        yield return GetRegistableItemListTask(found => items = found, bag);
        yield return GetPremiumTicketListTask(found => tickets = found, bag);
        // Own offers use up places, and the result stops at zero: 5 places and 7 offers give 0,
        // not -2.
        callBack(new(items, tickets.Count > 0 ? tickets[0].itemUniqueNo : null, Math.Max(0, registableNum - own.Length)));
    }

    /// <summary>What belongs to one character for good stays with it.</summary>
    public IEnumerator GetRegistableItemListTask(Action<List<Bag>> callBack, Bag[]? bagItems = null) => GetFilterItemListTask(callBack,
        item => item.itemNo != premiumTicketItemNo && item is { itemElement.isTradeMaster: true, tradeState: not (2 or 3), _released_character_no: 0 }, bagItems);

    public IEnumerator GetPremiumTicketListTask(Action<List<Bag>> callBack, Bag[]? bagItems = null) =>
        GetFilterItemListTask(callBack, item => item.itemNo == premiumTicketItemNo, bagItems);

    /// <summary>Calls back with what is neither locked nor in use, and passes a test.</summary>
    public IEnumerator GetFilterItemListTask(Action<List<Bag>> callBack, Predicate<Bag>? func, Bag[]? bagItems)
    {
        // Only null loads the bag; an empty array is taken as it is and gives an empty list.
        if (bagItems is null)
            yield return CommonApi.GetInventoryItemListStart(reply => bagItems = reply.inBag);
        ConsumableEquipChecker? checker = null;
        yield return GetEquipCheckerTask(found => checker = found, isForce: false);
        if (bagItems is not null && checker is not null)
            callBack([.. bagItems.Where(item => !item.locked && !checker.CheckConsumable(item.itemUniqueNo) && (func?.Invoke(item) ?? true))]);
    }

    /// <summary>What is in use is asked once, or anew where that is forced.</summary>
    public IEnumerator GetEquipCheckerTask(Action<ConsumableEquipChecker> callBack, bool isForce)
    {
        if (isForce || _equipChecker is null)
        {
            // The field is set only after Initialize has ended, so a first load that breaks off
            // leaves it null and the next call loads again.
            var checker = _equipChecker ?? new();
            yield return checker.Initialize();
            _equipChecker = checker;
        }
        callBack(_equipChecker);
    }
}
