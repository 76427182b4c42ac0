using System.Globalization;
using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// How the simulated player uses items from letters and prize draws, and spends coins, kites and feathers.
public sealed partial class Traveller
{
    const int Barter = 3401, Twist = 3501, Hamper = 3502, Rummage = 3301, Kites = 6035001, CloudGlass = 6035002;

    /// <summary>Whether an item can only be found or won. Such items are needed for quests, or pay for other items.</summary>
    static bool IsToken(int item) => item is >= 6_021_000 and < 6_037_000;

    /// <summary>Takes the attachments out of all letters, and opens pouches and boxes.</summary>
    void ReadLetters()
    {
        foreach (var group in (MailGroup[])[MailGroup.GmPerson, MailGroup.Shop])
        {
            foreach (var letter in _fighter.Peer.Ask<MailLoadResponse>(new MailLoadRequest(group)).infoS!.Where(letter => letter.appended_item_count > 0))
                _fighter.Peer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = group, id = letter.mail_no });
        }
        foreach (var box in Bag.Where(item => KindOf(item).isGemCoupon || KindOf(item).isFullMultiUseItem).ToArray())
        {
            for (var left = box.Count; left > 0; left--)
                _fighter.Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(box.Uid, false, 0));
        }
        foreach (var prize in Bag.Where(item => item.No / 10000 == 602 && (KindOf(item).isArmor || KindOf(item).isWeapon) && _treats.Add(item.No)))
            Note(Kind.Thing, Named(KindOf(prize)));
        Enjoy();
    }

    /// <summary>Spends kites and cloud glass on prize draws, and coins on the player market and on costumes.</summary>
    void Splurge()
    {
        if (Count(item => item.No == Kites) >= 5 && Visit(Twist))
        {
            while (Count(item => item.No == Kites) >= 5 && _fighter.Peer.Ask<GameGachaDoResponse>(new GameGachaDoRequest(Twist, false)) is { result: GAMEAPIRESULT_OK } drawn)
                Admire(drawn.gain_item_infoS!.Select(gain => gain.item_no));
        }
        if (Count(item => item.No == CloudGlass) >= 3 && Visit(Hamper))
        {
            var box = _fighter.Peer.Ask<BoxGachaLineupInfoResponsePacket>(new BoxGachaLineupInfoRequestPacket(Hamper, 0)).box_no;
            while (Count(item => item.No == CloudGlass) >= 3 && _fighter.Peer.Ask<BoxGachaDrawResponsePacket>(new BoxGachaDrawRequestPacket(Hamper, box, 1)) is { result: GAMEAPIRESULT_OK } drawn)
                Admire(drawn.get_item_infoS!.Select(gain => gain.item_no));
            _fighter.Peer.Ask<BoxGachaNextLineupResponsePacket>(new BoxGachaNextLineupRequestPacket(Hamper, box));
        }
        if (Needed(Eye) > Count(item => item.No == Eye) && Visit(Barter))
        {
            foreach (var offer in _fighter.Peer.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 50, searchItemNos = [Eye] }).infoS!)
                _fighter.Peer.Ask<UserMarketBuyProductsResponse>(new UserMarketBuyProductsRequest { productsNo = offer.productsNo, password = "" });
        }
        if (_running.Server.Get<ShopGoods>().OnSale.Where(product => product.section is ShopProductElement.Section.Looks or ShopProductElement.Section.Extras
            && !_treats.Contains(product.item) && product.price <= Coins).MaxBy(product => product.price) is not { } look)
            return;
        var (id, token, _) = _fighter.Peer.Account;
        _running.Ask("product/purchase", ("dravono_id", id), ("dravono_token", token), ("product_id", look.id.ToString(CultureInfo.InvariantCulture)), ("purchase_number", "1"));
        ReadLetters();
    }

    void Admire(IEnumerable<int> prizes)
    {
        foreach (var prize in prizes.Where(_treats.Add))
            Note(Kind.Thing, Named(Tables.itemData.Find(prize)!));
    }

    /// <summary>Exchanges found items for items that the simulated player does not have yet.</summary>
    void Swap()
    {
        foreach (var offer in Tables.itemExchangeLineupData.values.Where(offer => IsToken(offer.cost_item_id) && !_treats.Contains(offer.item_id)
            && Count(item => item.No == offer.cost_item_id) >= offer.cost_item_count).ToArray())
        {
            var shop = Tables.itemExchangeCategoryData.FindByCategoryNo(offer.category_id)!.shop_no;
            if (Tables.npcData.Find(keeper => keeper.npcType == NPCType.ItemExchange && keeper.ContainShopNo(shop)) is { } keeper && Visit(keeper.npcNo))
                _fighter.Peer.Ask<ItemExchangeExecResponsePacket>(new ItemExchangeExecRequestPacket(offer.id));
        }
        Enjoy();
    }

    /// <summary>Exchanges old gear that no shop buys for points, and buys the best item that the points can pay for.</summary>
    void ClearOut()
    {
        var worn = Bag.Where(item => KindOf(item).recyclePoint > 0 && !Player.Bag.IsWorn(item) && !Player.Bag.IsInUse(item) && _treats.Contains(item.No)).ToArray();
        if (worn.Length < 5 || !Visit(Rummage))
            return;
        _fighter.Peer.Ask<RecycleExchageItemForPointResponsePacket>(new RecycleExchageItemForPointRequestPacket([.. worn.Select(item => new Recycle.ExchangeItemInfo(item.Uid, 1))]));
        if (Tables.recycleShopData.FindAll(_running.Server.EventTime.Now).Where(offer => !_treats.Contains(offer.itemID) && offer.needPoint <= Character.Points)
            .MaxBy(offer => offer.needPoint) is { } wish && _fighter.Peer.Ask<RecycleExchagePointForItemResponsePacket>(
                new RecycleExchagePointForItemRequestPacket(wish.productID, 1)).result == GAMEAPIRESULT_OK)
            Admire([wish.itemID]);
    }
}
