using static ServerApiResult;

namespace LocalServer;

/// <summary>Two players trade on the player market, next to Barter, the NPC who manages it.</summary>
public sealed class MarketTests : IDisposable
{
    const int Blade = 2010011, Tea = 1010027, Rune = 3048011, Lamp = 360011, Quay = 10002;

    readonly RunningServer _running = new(isGame: true);
    Peer _seller, _buyer;

    public MarketTests()
    {
        _seller = Enter("Rowan");
        _buyer = Enter("Suli");
    }

    Player Rowan => Find("Rowan");
    Player Suli => Find("Suli");

    public void Dispose()
    {
        _seller.Dispose();
        _buyer.Dispose();
        _running.Dispose();
    }

    [Fact]
    public void MarketItemKeepsUpgradesAndSellerIsPaidAfterCrash()
    {
        var blade = Give(Rowan, Blade);
        blade.Level = 7;
        blade.Arousals = 2;
        blade.Race = 3;
        blade.OpenSlots = 1;
        blade.Slots = [new(1042011)];
        blade.LiftedFor = Rowan.Character.No;
        _running.Server.Items.Save(blade);
        Assert.Equal(GAMEAPIRESULT_OK, Offer(blade.Uid, 1, 100));

        var offer = Assert.Single(Search(new() { limit = 50, searchItemNos = [Blade] }));
        Assert.Equal((7, 2, 3, DateTimeKind.Local), (offer.buildCount, offer.arousalCount, offer.monsterType, offer.getDate.Kind));
        var detail = _buyer.Ask<ItemInfoWeaponResponsePacket>(new UserMarketItemDetailRequest(offer.itemUid, offer.productsNo));
        Assert.Equal((7, 1042011), (detail.inUpgradeCount, detail.slot_item_no![0]));
        Assert.Equal((GAMEAPIRESULT_OK, -100), Buy(offer.productsNo));
        _seller.Wait<CommandPacket>(news => news.all_args == $"notify_market_sold {Blade}");
        Crash();
        _seller.Wait<CommandPacket>(news => news.all_args == $"notify_market_sold {Blade}");

        var bought = _running.Server.Items.Find(Suli.Character, blade.Uid)!;
        Assert.Equal((7, 1042011, 0, (int)InventoryType.BAG), (bought.Level, bought.Slots[0]!.No, bought.LiftedFor, bought.Place));
        Assert.Equal(0, Assert.Single(Own()).currentItemCount);
        Assert.Equal((GAMEAPIRESULT_OK, 95), TakeBack(offer.productsNo));
        Assert.Equal((GAMEAPIRESULT_AUCTION_NOT_SALE, 0), TakeBack(offer.productsNo));
        Assert.Equal((595, 400), (CoinsOf(Rowan), CoinsOf(Suli)));
    }

    [Fact]
    public void OffersThatAreTakenBackDoNotPileUp()
    {
        var blade = Give(Rowan, Blade).Uid;
        for (var i = 0; i < 60; i++)
        {
            Assert.Equal(GAMEAPIRESULT_OK, Offer(blade, 1, 100));
            TakeBack(Assert.Single(Own()).productsNo);
        }
        Assert.Equal(51, _running.Server.Database.Find<long>("SELECT COUNT(*) FROM market_offers WHERE record->>'Seller' = $1", Rowan.Character.No));
    }

    [Fact]
    public void FailedMarketPurchaseTakesNeitherCoinsNorItem()
    {
        var offer = OfferTea(3, 30);
        _running.Server.Database.Run("CREATE TRIGGER stop BEFORE UPDATE ON items BEGIN SELECT RAISE(ABORT, 'The disk is gone.'); END");
        _buyer.Ask<ErrorResponsePacket>(new UserMarketBuyProductsRequest { productsNo = offer, password = "" });
        Assert.Equal(500, CoinsOf(Suli));
        Crash();
        _running.Server.Database.Run("DROP TRIGGER stop");
        Assert.Equal((500, 0), (CoinsOf(Suli), Count(Suli, Tea)));
        Assert.Equal((GAMEAPIRESULT_OK, -30), Buy(offer));
        Assert.Equal((470, 3), (CoinsOf(Suli), Count(Suli, Tea)));
    }

    [Fact]
    public void OfferedMarketItemCannotBeDiscardedAndLostItemEndsOffer()
    {
        var offer = OfferTea(3, 30);
        var uid = Own().Single().itemUid;
        Assert.Equal(InventoryItemDumpResponsePacket.Result.NG_NON,
            _seller.Ask<InventoryItemDumpResponsePacket>(new InventoryItemDumpRequestPacket(uid, 3, InventoryType.AUCTION)).result);
        _running.Server.Database.Run("DELETE FROM items WHERE uid = $1", uid);
        Assert.Equal((GAMEAPIRESULT_AUCTION_NOT_SALE, 0), TakeBack(offer));
        Assert.Empty(Own());
    }

    [Theory]
    [InlineData(5, 60, GAMEAPIRESULT_OK)]
    [InlineData(0, 60, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(11, 60, GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW)]
    [InlineData(5, 4, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(5, 1000, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(5, 60, GAMEAPIRESULT_ITEM_LOCKED, "locked")]
    [InlineData(5, 60, GAMEAPIRESULT_ITEMMAS_PERMISSION, "bound")]
    [InlineData(5, 60, GAMEAPIRESULT_INVAILD_STATE, "away")]
    [InlineData(5, 60, GAMEAPIRESULT_TOO_MANY_AUCTION_DISPLAY, "many")]
    public void OnlyUnlockedTradableItemsCanBeOfferedOnMarket(int amount, long price, ServerApiResult result, string state = "")
    {
        if (state == "many")
        {
            for (var i = 0; i < 5; i++)
                OfferTea(1, 5);
        }
        var tea = Give(Rowan, Tea, 10);
        tea.IsLocked = state == "locked";
        tea.BoundTo = state == "bound" ? Rowan.Character.No : 0;
        _running.Server.Items.Save(tea);
        if (state == "away")
            Rowan.Warp(Rowan.Position + new Vector3(20, 0, 0));
        Assert.Equal(result, Offer(tea.Uid, amount, price));
        Assert.Equal(result == GAMEAPIRESULT_OK ? 10 - amount : 10, Count(Rowan, Tea));
    }

    [Theory]
    [InlineData("market")]
    [InlineData("letter")]
    [InlineData("shop")]
    [InlineData("points")]
    public void FurnitureCanBeSoldOrMailedFromHomeStorage(string way)
    {
        Rowan.Bag.Add(KindOf(Lamp), 1);
        var lamp = Assert.Single(StoreroomOf(Rowan));
        if (way == "points")
            GoToRummage();
        // Furniture that came with a house cannot be given away.
        lamp.BoundTo = Rowan.Character.No;
        _running.Server.Items.Save(lamp);
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, GiveAway());
        lamp.BoundTo = 0;
        _running.Server.Items.Save(lamp);
        Assert.Equal(GAMEAPIRESULT_OK, GiveAway());
        Assert.Empty(StoreroomOf(Rowan));

        if (way == "market")
            Assert.Equal(GAMEAPIRESULT_OK, Buy(Assert.Single(Own()).productsNo).result);
        if (way == "letter")
        {
            var letter = Assert.Single(_buyer.Ask<FriendMailResponsePacket>(new FriendMailRequestPacket { maxCount = 50 }).mailInfos!);
            Assert.Equal(GAMEAPIRESULT_OK, _buyer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.Friend, id = letter.mail_no }).result);
        }
        if (way is "market" or "letter")
            Assert.Equal(lamp.Uid, Assert.Single(StoreroomOf(Suli)).Uid);

        ServerApiResult GiveAway() => way switch
        {
            "market" => Offer(lamp.Uid, 1, 50),
            "letter" => _seller.Ask<MailPostResponse>(new MailPostRequest
            {
                group = MailGroup.Friend, tgt_no = Suli.Character.No, title = "A lamp", message = "For you", item_uid = lamp.Uid, item_count = 1,
            }).result,
            "shop" => _seller.Ask<SelResponsePacket>(new SelRequestPacket(lamp.Uid, 1)).result,
            _ => _seller.Ask<RecycleExchageItemForPointResponsePacket>(new RecycleExchageItemForPointRequestPacket([new(lamp.Uid, 1)])).result,
        };

        void GoToRummage()
        {
            var rummage = _running.Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.Recycle);
            Rowan.Character.Level = rummage.showLevel;
            Rowan.Warp(rummage.position);
        }
    }

    [Fact]
    public void FailedMarketPurchaseReportsItsReason()
    {
        var sold = OfferTea(1, 5);
        var withdrawn = OfferTea(1, 6);
        var late = OfferTea(1, 7);
        var dear = OfferTea(1, 501);
        Assert.Equal(GAMEAPIRESULT_OK, Buy(sold).result);
        Assert.Equal((GAMEAPIRESULT_AUCTION_SOLD_OUT, 0), Buy(sold));
        Assert.Equal(GAMEAPIRESULT_OK, TakeBack(withdrawn).result);
        Assert.Equal((GAMEAPIRESULT_AUCTION_SALE_CANCELED, 0), Buy(withdrawn));
        Assert.Equal((GAMEAPIRESULT_TOO_LOW_MONEY, 0), Buy(dear));
        Assert.Equal(GAMEAPIRESULT_AUCTION_NOT_SALE, Buy(_seller, late).result);
        Suli.Bag.Add(KindOf(Rune), Bag.Capacity - _running.Server.Items.In((int)InventoryType.BAG, Suli.Character).Count);
        foreach (var tea in _running.Server.Items.In((int)InventoryType.BAG, Suli.Character).FindAll(item => item.No == Tea))
            Suli.Bag.Take(tea, tea.Count);
        Suli.Bag.Add(KindOf(Rune), 1);
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 0), Buy(late));
        _running.Now += TimeSpan.FromDays(3);
        Assert.Equal((GAMEAPIRESULT_AUCTION_NOT_SALE, 0), Buy(late));
        Assert.Equal(495, CoinsOf(Suli));
    }

    [Fact]
    public void ExpiredMarketOfferWaitsUntilSellerHasBagSpace()
    {
        var offer = OfferTea(2, 20);
        _running.Now += TimeSpan.FromDays(30);
        Assert.DoesNotContain(Search(new() { limit = 50 }), found => found.productsNo == offer);
        Rowan.Bag.Add(KindOf(Rune), Bag.Capacity - _running.Server.Items.In((int)InventoryType.BAG, Rowan.Character).Count);
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 0), TakeBack(offer));
        Rowan.Bag.Take(_running.Server.Items.In((int)InventoryType.BAG, Rowan.Character).Last(), 1);
        Assert.Equal((GAMEAPIRESULT_OK, 0), TakeBack(offer));
        Assert.Equal((2, 500), (Count(Rowan, Tea), CoinsOf(Rowan)));
    }

    [Fact]
    public void ExpiredItemIsNotSoldOnMarket()
    {
        var crown = _running.Server.Tables.itemData.values.First(item => item is { gettingExpirationMinits: > 0, isTradeMaster: true });
        Assert.Equal(GAMEAPIRESULT_OK, Offer(Give(Rowan, crown.itemNo).Uid, 1, 100));
        var offer = Assert.Single(Own()).productsNo;
        _running.Now += TimeSpan.FromMinutes(crown.gettingExpirationMinits);
        Assert.DoesNotContain(Search(new() { limit = 50 }), found => found.productsNo == offer);
        Assert.Equal((GAMEAPIRESULT_AUCTION_NOT_SALE, 0), Buy(offer));
        Assert.Equal(GAMEAPIRESULT_OK, TakeBack(offer).result);
    }

    [Fact]
    public void DeletingCharacterEndsItsMarketOffersAndPaysSales()
    {
        var sold = OfferTea(1, 100);
        var open = OfferTea(2, 50);
        Buy(sold);
        var rowan = Rowan.Character;
        _running.Server.Get<Market>().EndAllOf(rowan);
        Assert.Equal((595, GAMEAPIRESULT_AUCTION_SALE_CANCELED), (CoinsOf(Rowan), Buy(open).result));
        Assert.Equal(2, _running.Server.Items.In((int)InventoryType.GARAGE, rowan).Single(item => item.No == Tea).Count);
    }

    [Fact]
    public void TownOffersFiveNewMarketItemsPerDay()
    {
        _running.Run();
        var first = Search(new() { limit = 50 });
        Assert.Equal(5, first.Length);
        Assert.Equal(GAMEAPIRESULT_OK, Buy(first[0].productsNo).result);
        Assert.Equal(4, Search(new() { limit = 50 }).Length);
        _running.Now += TimeSpan.FromDays(1);
        _running.Run();
        var next = Search(new() { limit = 50 });
        Assert.Equal(5, next.Length);
        Assert.Empty(next.Select(offer => offer.productsNo).Intersect(first.Select(offer => offer.productsNo)));
    }

    [Fact]
    public void MarketOffersCanBeFilteredAndSorted()
    {
        OfferTea(10, 50);
        OfferTea(1, 20);
        var blade = Give(Rowan, Blade);
        Offer(blade.Uid, 1, 100);
        (UserMarketProductsSearchRequest search, long[] prices)[] cases =
        [
            (new() { order = AuctionOrder.PriceAsc }, [20, 50, 100]),
            (new() { order = AuctionOrder.PriceDesc }, [100, 50, 20]),
            (new() { order = AuctionOrder.UnitPriceAsc }, [50, 20, 100]),
            (new() { order = AuctionOrder.PriceAsc, orderStartIndex = 1 }, [50, 100]),
            (new() { order = AuctionOrder.PriceAsc, maxPrice = 50 }, [20, 50]),
            (new() { fullCategoryMin = 2000, fullCategoryMax = 2129 }, [100]),
            (new() { order = AuctionOrder.PriceAsc, fullCategoryMin = 1000, fullCategoryMax = 1129 }, [20, 50]),
        ];
        foreach (var (search, prices) in cases)
        {
            search.limit = 50;
            search.searchItemNos = [Tea, Blade];
            Assert.Equal(prices, Search(search).Select(offer => offer.price));
        }
    }

    long OfferTea(int count, long price)
    {
        Assert.Equal(GAMEAPIRESULT_OK, Offer(Give(Rowan, Tea, count).Uid, count, price));
        return Own().Max(offer => offer.productsNo);
    }

    ServerApiResult Offer(long uid, int amount, long price) =>
        _seller.Ask<UserMarketRegistProductsResponse>(new UserMarketRegistProductsRequest { itemUid = uid, amount = amount, price = price, password = "" }).result;

    AuctionDisplayInfo[] Own() => _seller.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { onlyOwn = true, limit = 50 }).infoS!;

    AuctionDisplayInfo[] Search(UserMarketProductsSearchRequest request) => _buyer.Ask<UserMarketProductsSearchResponse>(request).infoS!;

    (ServerApiResult result, long paid) Buy(long no) => Buy(_buyer, no);

    static (ServerApiResult result, long paid) Buy(Peer peer, long no)
    {
        var reply = peer.Ask<UserMarketBuyProductsResponse>(new UserMarketBuyProductsRequest { productsNo = no, password = "" });
        return (reply.result, reply.payedMoney);
    }

    (ServerApiResult result, long coins) TakeBack(long no)
    {
        var reply = _seller.Ask<UserMarketUnRegistProductsResponse>(new UserMarketUnRegistProductsRequest(no));
        return (reply.result, reply.gainMoney);
    }

    Item Give(Player player, int no, int count = 1)
    {
        Assert.True(player.Bag.Add(KindOf(no), count));
        return _running.Server.Items.In((int)InventoryType.BAG, player.Character).FindLast(item => item.No == no)!;
    }

    ItemElement KindOf(int no) => _running.Server.Tables.itemData.Find(no)!;

    int Count(Player player, int no) => _running.Server.Items.In((int)InventoryType.BAG, player.Character).Where(item => item.No == no).Sum(item => item.Count);

    List<Item> StoreroomOf(Player player) => _running.Server.Items.In((int)InventoryType.MYROOM_FURNITURE, player.Character);

    int CoinsOf(Player player) => _running.Server.Accounts.Of(player.Character).GivenCoins;

    Player Find(string name) => _running.Server.World.Players.First(player => player.Character.Name == name);

    void Crash()
    {
        _running.Kill();
        _seller = Again(_seller);
        _buyer = Again(_buyer);

        Peer Again(Peer peer)
        {
            peer.Dispose();
            var next = Peer.SignedIn(_running, peer.Account);
            next.Enter();
            return next;
        }
    }

    // Creates a player with coins, an empty bag and the level that the player market requires.
    Peer Enter(string name)
    {
        var peer = Peer.SignedIn(_running);
        var character = _running.Server.Characters.Find(peer.Create(name))!;
        var barter = _running.Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.StreetStall);
        character.Field = Quay;
        character.Position = barter.position;
        character.Level = barter.showLevel;
        _running.Server.Characters.Save(character);
        _running.Server.Get<Purse>().Give(character, 500);
        peer.Enter(character.No, channel: 1);
        _running.EmptyBag(Find(name));
        return peer;
    }
}
