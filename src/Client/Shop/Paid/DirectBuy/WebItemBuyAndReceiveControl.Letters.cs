using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;

// Counts the items that the player already has, and takes items out of letters from the shop.
public partial class WebItemBuyAndReceiveControl
{
    InventoryListResponsePacket? bagResponse;
    Bag[] garage = [];

    /// <summary>
    /// Lets the player throw items away until the bag has this many free slots and can carry this much more weight. Calls back with whether
    /// this was achieved.
    /// </summary>
    public static Func<Action<bool>, int, int, int[], IEnumerator> makeRoom { get; set; } = (dst, _, _, _) =>
    {
        dst(false);
        return Enumerable.Empty<object>().GetEnumerator();
    };

    IEnumerator UpdateInventories()
    {
        yield return CommonApi.GetInventoryItemListStart(reply => bagResponse = reply);
        if (withGarage)
            yield return CommonApi.ListupGarageStart((items, _) => garage = [.. items]);
    }

    // Locked items do not count, because they must not be used up.
    Bag[] Held() => [.. (bagResponse?.inBag ?? []).Concat(garage).Where(pile => !pile.locked && pile.itemElement is { } item && targetItemInfos.ContainsKey(item))];

    Dictionary<ItemElement, int> Missing()
    {
        var held = Held();
        return targetItemInfos.Select(wanted => (wanted.Key, Value: wanted.Value - held.Where(pile => pile.itemElement == wanted.Key).Sum(pile => pile.itemCount)))
            .Where(wanted => wanted.Value > 0).ToDictionary(wanted => wanted.Key, wanted => wanted.Value);
    }

    // Names locked stacks of the missing items, so that the player unlocks them and does not pay for items that he already has.
    string LockedText => string.Join('\n', Missing().Keys
        .Select(item => (item.fullName, count: bagResponse!.inBag.Where(pile => pile.locked && pile.itemNo == item.itemNo).Sum(pile => pile.itemCount)))
        .Where(pile => pile.count > 0).Select(pile => string.Format(StringTable.QuestItemsAreLocked, pile.fullName, pile.count)));

    static (int bag, int garage)? MostOf(ItemElement item)
    {
        if (item.maxStack < 2)
            return null;
        var status = PlayerController.inst.playerStatus;
        return (item.maxStack + status.bagStackBonus, status.garageStack);
    }

    /// <summary>Takes missing items out of letters from the shop.</summary>
    /// <param name="onNoRoom">Called if some items have to stay in the letters because there is no room for them.</param>
    IEnumerator ReceiveMissing(Action? onNoRoom = null)
    {
        MailInfo[] letters = [];
        yield return CommonApi.MailLoadListStart(mails => letters = mails, MailGroup.Shop);
        var isReceived = false;
        foreach (var (item, count) in Missing())
        {
            var left = count;
            foreach (var letter in letters.Where(letter => letter.appended_item_no == item.itemNo && letter.appended_item_count > 0))
            {
                if (left < 1)
                    break;
                var amount = Math.Min(left, letter.appended_item_count);
                var result = ServerApiResult.GAMEAPIRESULT_FAIL;
                yield return CommonApi.MailGainItemStart(answer => result = answer, MailGroup.Shop, letter.mail_no, amount);
                if (NoRoomText.Of(result, item) is not null)
                    onNoRoom?.Invoke();
                if (result != ServerApiResult.GAMEAPIRESULT_OK)
                    break;
                left -= amount;
                isReceived = true;
            }
        }
        if (isReceived)
            yield return UpdateInventories();
    }

    IEnumerator BagSpaceCheck(Action<bool> dst, Dictionary<ItemElement, int> missing)
    {
        var bag = bagResponse!;
        // Items that enlarge the bag need no free slot, because they can be received even if the bag is full.
        var places = missing.Keys.Count(item => item.itemsubKind != ItemElement.NewItemSubKind.BAG_LIMIT_EXPAND
            && !Array.Exists(bag.inBag, pile => pile.itemNo == item.itemNo));
        var weight = missing.Sum(wanted => wanted.Key.weight * wanted.Value);
        var carried = bag.inBag.Sum(pile => (pile.itemElement?.weight ?? 0) * pile.itemCount);
        if ((places == 0 || bag.inBagFrameCount >= bag.inBagItemCount + places) && PlayerController.inst.playerStatus.maxWeight >= carried + weight)
        {
            dst(true);
            yield break;
        }
        yield return OkDialog.Tell(StreetStallSellCancelUI10, ReviveDialogUI16);
        yield return makeRoom(dst, places, weight, [.. missing.Keys.Select(item => item.itemNo)]);
        UIManager.MainUIVisible = false;
    }
}
