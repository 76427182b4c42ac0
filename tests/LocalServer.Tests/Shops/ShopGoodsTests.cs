/*
 * Tests the shop that clients reach through web requests: products, prize draws, their prices,
 * limits and seasons. Tests give coins to the account, often move the server's clock, and then use
 * Buy or Draw, which return the answer code as text; "10000" means success. Goods are then looked
 * up in the shop mailbox, and costs by comparing the account's coins. All web requests pass
 * through Ask, which signs in with the account's secret, while the mailbox and the use of products
 * go through Peer.
 */
using System.Text.Json;
using static ServerApiResult;

namespace LocalServer;

public sealed class ShopGoodsTests : TownTest
{
    /// <summary>
    /// Except for Feather, an item number, these are product numbers for Buy. The next line holds
    /// numbers of prize draws for Draw. The two overlap: 3701 and 3704 occur in both.
    /// </summary>
    const int Feather = 6037001, Bed = 3766, SnowKnight = 3704, KiteRunner = 3701;
    const int Trunk = 3702, Letter = 3701, ByTicket = 3703, Cart = 3704, FirstDress = 3705;

    Account Account => Server.Accounts.Of(Player.Character);

    [Fact]
    public void PurchaseCostsServerPriceAndArrivesInShopMailbox()
    {
        Server.Get<Purse>().Give(Account, 12);
        // One piece costs 5 coins. Three would cost 15, more than the 12 available, and two leave
        // 2.
        Assert.Equal("20003", Buy(3761, 3));
        Assert.Equal("10000", Buy(3761, 2));
        Crash();
        Assert.Equal(2, Account.GivenCoins);
        Assert.Equal([(Feather, 2)], Box());
        // Numbers of 0, -1 and 100 and two products that are not for sale are all refused with the
        // same code, and none of them may change the coins.
        foreach (var (product, number) in new[] { (3761, 0), (3761, -1), (3761, 100), (3799, 1), (1, 1) })
            Assert.Equal("20001", Buy(product, number));
        Assert.Equal(2, Account.GivenCoins);
    }

    [Fact]
    public void AccountWithThousandsOfParcelsHasToTakeThemFirst()
    {
        Server.Get<Purse>().Give(Account, 1000);
        // Blades do not share a letter, so this makes 10,000 parcels. Product purchases and prize
        // draws report the full mailbox with different codes.
        Server.Get<Letters>().Deliver(Account, Enumerable.Repeat((Server.Tables.itemData.Find(Blade)!, 1), 10_000));
        Assert.Equal(("20002", "20008"), (Buy(3761), Draw(Cart, 1, "gacha_purchase").Item1));
        Assert.Equal(1000, Account.GivenCoins);
    }

    [Fact]
    public void SeasonalProductsAndShopRevisionChangeOnSchedule()
    {
        Server.Get<Purse>().Credit(Account, 3000);
        running.Now = new(2027, 1, 10, 12, 0, 0, TimeSpan.Zero);
        var winter = Revision();
        var goods = Products();
        // The last day of sale that clients see is 27 February, so the purchase on the 10th of
        // January succeeds and the one on the 28th of February does not.
        Assert.Equal("2027-02-27", goods.First(product => product.GetProperty("product_id").GetInt32() == SnowKnight).GetProperty("purchase_end_date").GetString());
        Assert.Equal(("10000", "20001"), (Buy(SnowKnight), Buy(KiteRunner)));
        running.Now = new(2027, 2, 28, 12, 0, 0, TimeSpan.Zero);
        Assert.Equal(("20001", "10000"), (Buy(SnowKnight), Buy(KiteRunner)));
        // The revision has to change along with the goods on offer.
        Assert.NotEqual(winter, Revision());
    }

    [Fact]
    public void ThursdayEveningSaleOffersPackCostumeAndHalfPriceDraw()
    {
        const int pack = 3781, usual = 3707, onSale = 3785, coatTicket = 3789, halfPrice = 3706;
        Server.Get<Purse>().Credit(Account, 1000);
        // A Thursday, one minute before the sale ends at 23:00 UTC. Nine hours added give 08:00 on
        // the next day, and one hour gives 00:00.
        running.Now = new(2027, 3, 4, 22, 59, 0, TimeSpan.Zero);
        Assert.Equal("10000", Buy(pack));
        Assert.Equal([(6037101, 1), (6037122, 1), (6037206, 1)], Box().Order());
        // The server adds some hours to the times that it sends, because clients subtract them: one hour in Chinese, and nine hours in all
        // other languages but Japanese.
        Assert.Equal("2027-03-05 08:00:00", End());
        running.Language = "zh-TW";
        Assert.Equal("2027-03-05 00:00:00", End());
        // The draw at half price is allowed once; the second answer contains no prizes.
        Assert.Equal((("10000", 1), ("20008", 0)), (Draw(halfPrice, 1, "gacha_purchase"), Draw(halfPrice, 1, "gacha_purchase")));
        // A client whose list was loaded before the sale can still buy at the usual price.
        Assert.Equal(("10000", "20001", "20003"), (Buy(onSale), Buy(usual), Buy(coatTicket)));
        // Three requests were accepted: the pack, the first draw and the product on sale. Together
        // they cost 775 and leave 225. The refused ones, among them the usual product while the
        // sale lasts, cost nothing.
        Assert.Equal(1000 - 560 - 15 - 200, Account.BoughtCoins);
        Assert.Equal([onSale], Offers());
        // Two minutes later it is 23:01. The sale product can no longer be bought, and the usual
        // one takes its place in the list.
        running.Now = running.Now.AddMinutes(2);
        Assert.Equal("20001", Buy(onSale));
        Assert.Equal([usual], Offers());

        string? End() => Products().Single(product => product.GetProperty("product_id").GetInt32() == onSale).GetProperty("sale_limit_date").GetString();
        IEnumerable<int> Offers() => Products().Select(product => product.GetProperty("product_id").GetInt32()).Where(id => id is usual or onSale);
    }

    [Fact]
    public void ExpansionProductsAreOfferedOnlyInWindowsThatNeedThem()
    {
        Assert.Equal([3764, 3765], Offered("inventory_expand"));
        Assert.Equal([Bed], Offered("character_select"));
        Assert.Empty(Offered("nowhere"));
        // The general list leaves this product out, although it can be bought and is offered in
        // the window for choosing a character.
        Assert.DoesNotContain(Products(), product => product.GetProperty("product_id").GetInt32() == Bed);
    }

    [Fact]
    public void CharacterSlotIsBoughtForAccountAndUsedOnce()
    {
        Server.Get<Purse>().Credit(Account, 3000);
        // Using the product before buying it must fail, so the success below comes from the
        // purchase.
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Use(Bed));
        // The answer to the first purchase may get lost. Therefore a second purchase of the same item also succeeds, and costs nothing.
        Assert.Equal(("10000", "10000", 2800), (Buy(Bed), Buy(Bed), Account.BoughtCoins));
        // The purchase is recorded for the account and does not arrive as a parcel.
        Assert.Empty(Box());
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_NO_SUCH_ITEMSTACK), (Use(Bed), Use(Bed)));
        Assert.Equal(CharacterDesk.FreePlaces + 1, Peer.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inChrMax);
        // Together with the first one, three extra places can be bought. The fourth purchase is
        // refused although enough coins are left.
        for (var more = 2; more > 0; more--)
            Assert.Equal(("10000", GAMEAPIRESULT_OK), (Buy(Bed), Use(Bed)));
        Assert.Equal("20002", Buy(Bed));
    }

    /// <summary>
    /// Nothing that was bought for coins can be turned into gold, points or gifts, because players could then buy endless amounts of them.
    /// </summary>
    [Fact]
    public void ItemsBoughtForCoinsCannotBeSoldOrGivenAway()
    {
        // Collects the contents of all products and the prizes of all draws that are not free.
        // Numbers without an entry in the item table are dropped by OfType.
        var bought = Server.Tables.shopProductData.values.SelectMany(product => product.things).Select(thing => thing.item)
            .Concat(Server.Tables.shopDrawData.values.Where(draw => !draw.isFree).SelectMany(draw => Server.Tables.shopDrawPrizeData.Find(draw.prizes)).Select(prize => prize.item))
            .Distinct().Select(no => Server.Tables.itemData.Find(no)).OfType<ItemElement>().ToArray();
        // Without this check, an empty list would let the next one pass without testing anything.
        Assert.NotEmpty(bought);
        // Selects names, so a failure shows which items break the rule. A costume also counts as a
        // breach if it is not marked isRecycle.
        Assert.Empty(bought.Where(item => item.isTrade != 0 || item.isTradeMaster || item.enable_mail_attach || item.sellPrice > 0 || item.paymentValue > 0
            || item is { isAvatar: true, isRecycle: false }).Select(Server.Named));
    }

    [Fact]
    public void EveryKindOfPrizeDrawHasItsPriceAndLimit()
    {
        // The account has neither coins nor tickets yet, and each way of paying has its own code
        // for that.
        Assert.Equal("20002", Draw(Trunk, 2, "gacha_purchase").code);
        Assert.Equal("20004", Draw(ByTicket, 1, "gacha_point_use").code);
        Server.Get<Purse>().Give(Account, 400, tickets: 1);
        Assert.Equal(("10000", 10), Draw(Trunk, 1, "gacha_purchase"));
        Assert.Equal(("10000", 1), Draw(ByTicket, 1, "gacha_point_use"));
        // Prize draws that cost something cannot be obtained with the request for a free draw.
        Assert.Equal("20001", Draw(Trunk, 1, "gacha_daily_free").code);
        Assert.Equal((("10000", 1), ("20006", 0)), (Draw(Letter, 1, "gacha_daily_free"), Draw(Letter, 1, "gacha_daily_free")));
        // The ten prizes cost 270 of 400 coins. With one prize each from the ticket and the free
        // draw, 12 letters have arrived.
        Assert.Equal((130, 0, 12), (Account.GivenCoins, Account.Tickets, Box().Length));
        running.Now = running.Now.AddDays(1);
        Assert.Equal(("10000", 1), Draw(Letter, 1, "gacha_daily_free"));
    }

    [Fact]
    public void LimitedPrizeDrawGivesListedPrizesAndRefillsNextDay()
    {
        Server.Get<Purse>().Give(Account, 3000);
        // Each purchase takes 5 prizes, so six of them empty the stock of 30.
        for (var load = 0; load < 6; load++)
            Assert.Equal(("10000", 5), Draw(Cart, 1, "gacha_purchase"));
        Assert.Equal("20007", Draw(Cart, 2, "gacha_purchase").code);
        // For this draw, share is the number of pieces in stock and not a chance. Each prize comes
        // in a letter of its own, so counting letters per item must give exactly that number.
        Assert.Equal(Server.Tables.shopDrawPrizeData.Find(Cart).Select(prize => (prize.item, (int)prize.share)).Order(),
            Box().GroupBy(thing => thing.Item1).Select(kind => (kind.Key, kind.Count())).Order());
        // The two answers count prizes and not purchases: six purchases make 30. A day later both
        // start again at 0.
        Assert.Equal((30, 30), Drawn());
        running.Now = running.Now.AddDays(1);
        Assert.Equal((0, 0), Drawn());
        Assert.Equal(("10000", 5), Draw(Cart, 1, "gacha_purchase"));

        // Clients stop offering a prize draw when the number of draws has reached the limit.
        (int, int) Drawn() => (
            Ask("gacha/detail_list_light").EnumerateArray().Single(draw => draw.GetProperty("gacha_id").GetInt32() == Cart).GetProperty("user_revolving").GetInt32(),
            Ask("gacha/sale_status", ("gacha_id", $"{Cart}")).GetProperty("user_revolving").GetInt32());
    }

    [Fact]
    public void BeginnerPrizeDrawIsAvailableForOneWeekFromLevelTen()
    {
        Server.Get<Purse>().Give(Account, 3000);
        Assert.DoesNotContain(FirstDress, Draws());
        // Set directly on the character in the server's memory; the next list must already take it
        // into account.
        Player.Character.Level = 10;
        Assert.Contains(FirstDress, Draws());
        // The price rises by 5 with each draw, from 5 to 25 coins. A sixth draw is refused.
        foreach (var price in new[] { 5, 10, 15, 20, 25 })
        {
            var before = Account.GivenCoins;
            Assert.Equal("10000", Draw(FirstDress, 1, "gacha_purchase").code);
            Assert.Equal(price, before - Account.GivenCoins);
        }
        Assert.Equal("20008", Draw(FirstDress, 1, "gacha_purchase").code);
        // Seven days are enough to end the offer.
        running.Now = running.Now.AddDays(7);
        Assert.DoesNotContain(FirstDress, Draws());
    }

    string Buy(int product, int number = 1) => Ask("product/purchase", ("product_id", $"{product}"), ("purchase_number", $"{number}")).GetProperty("product_obtain_code").GetString()!;

    JsonElement[] Products() => [.. Ask("product").EnumerateArray()];

    int[] Offered(string situation) => [.. Ask("product/situation", ("situation_code", situation)).EnumerateArray().Select(product => product.GetProperty("product_id").GetInt32())];

    int[] Draws() => [.. Ask("gacha/detail_list_light").EnumerateArray().Select(draw => draw.GetProperty("gacha_id").GetInt32())];

    (string code, int prizes) Draw(int draw, int set, string way)
    {
        var answer = Ask("gacha/purchase", ("gacha_id", $"{draw}"), ("set_id", $"{set}"), ("revolving_type_code", way));
        // The number of prizes is returned with the code, so tests can also see that a refused
        // draw gave nothing.
        return (answer.GetProperty("purchase_code").GetString()!, answer.GetProperty("obtain_product").GetArrayLength());
    }

    ServerApiResult Use(int product) => Peer.Ask<ShopProductConsumeResponse>(new ShopProductConsumeRequest(0, 0, false, product)).result;

    /// <summary>
    /// The text is compared only with an earlier one, so its format does not matter here.
    /// </summary>
    string Revision() => running.Ask("version").text;

    (int, int)[] Box() => [.. Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.Shop)).infoS!.Select(letter => (letter.appended_item_no, letter.appended_item_count))];

    // Gets a new token for each request, because tokens are valid for only half a day.
    JsonElement Ask(string path, params (string, string)[] form) => JsonDocument.Parse(running.Ask(path,
        [("dravono_id", Peer.Account.id), ("dravono_token", running.SignIn(Peer.Account.secret).token), .. form]).text).RootElement;
}
