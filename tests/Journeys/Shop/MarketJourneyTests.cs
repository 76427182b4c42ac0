/*
 * Sells and buys on the player market from both sides. The player works through the market's
 * windows, while a guest made by Shopper sends the requests directly, so that an offer can change
 * while a window is open. GoToTheQuay comes first, then Visit opens the menu from which the
 * windows for offering, buying and taking back are chosen. Coins from a sale arrive when the
 * player next deals with the market, less a twentieth: 200 brings 190, and 60 brings 57.
 */
using static ServerApiResult;

/// <summary>Players can sell items to each other on the player market.</summary>
public sealed class MarketJourneyTests : FieldJourney
{
    const int Quay = 10002, Blade = 2010011, Cleaver = 2010013, Tea = 1010027, Lamp = 360011;

    Character Me => OnServer!.Character;
    LocalServer.Account Purse => Server.Accounts.Of(Me);

    [Fact]
    public void UpgradedWeaponsCanBeSoldAndBoughtOnMarket()
    {
        GoToTheQuay();
        OnServer!.Bag.Add(Kind(Blade), 1);
        // The character may be wearing a blade of the same kind, so the worn one is left out.
        var mine = In(Me, Blade).Single(item => !OnServer.Bag.IsWorn(item));
        // The level marks this blade, so that it can be recognised in the guest's bag after the
        // sale.
        mine.Level = 4;
        Server.Items.Save(mine);

        Visit("Barter");
        var guest = Shopper();
        var suli = Server.World.Find(guest.No)!;
        Choose<Button>("Offer something");
        var offering = Window<ProductsRegistContentView>();
        Pick(offering.itemList, "Leaf blade");
        Type(offering.priceValueInput, "5000");
        // A price above the limit is cut to 999 when the input ends.
        Assert.Equal("999", offering.priceValueInput.Text);
        Type(offering.priceValueInput, "200");
        Click(offering.registButton);
        AnswerYes();
        Until(() => Messages.Contains("It is on the market. Come back for your coins."), "the offer", seconds: 5);
        // One of the five places for offers is taken.
        Until(() => offering.FrameCountText.Value == "1/5", "the count", seconds: 5);
        Leave();

        var found = Assert.Single(guest.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 9, searchItemNos = [Blade] }).infoS!);
        Assert.Equal(GAMEAPIRESULT_OK, guest.Ask<UserMarketBuyProductsResponse>(new UserMarketBuyProductsRequest { productsNo = found.productsNo, password = "" }).result);
        Assert.Contains(In(suli.Character, Blade), item => item.Level == 4);

        suli.Bag.Add(Kind(Cleaver), 1);
        var hers = In(suli.Character, Cleaver).Single();
        hers.Level = 3;
        Server.Items.Save(hers);
        Assert.Equal(GAMEAPIRESULT_OK,
            guest.Ask<UserMarketRegistProductsResponse>(new UserMarketRegistProductsRequest { itemUid = hers.Uid, amount = 1, price = 150, password = "" }).result);
        // The player sees the other player's offer, because it was made before the player opened the market.
        Choose<Button>("Buy");
        var shop = Window<ProductsBuyContentView>();
        Assert.Contains(Messages, text => text.StartsWith("Sold:") && text.EndsWith("Coins: 190"));
        // The sale for 200 is paid out when the window opens, with 10 coins kept back.
        Assert.Equal(190, Purse.GivenCoins);
        Type(shop.keywordInputField, "ember cleaver");
        Click(shop.searchButton);
        Until(() => shop.itemList.displayItemUniqueNoCount == 1, "what was looked for", seconds: 5);
        Settle();
        Assert.Contains("Lv3", shop.itemList.dispAreaCellDic.Values.Single().Data!.name);
        Click(shop.priceView.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("It is yours, and in your bag."), "the blade", seconds: 5);
        // 190 coins less the price of 150 leave 40, and the cleaver has kept its level.
        Assert.Equal((40, 3), (Purse.GivenCoins, In(Me, Cleaver).Single().Level));
        Until(() => shop.priceView.haveMoneyValueText.Value == "40", "the rest of the coins", seconds: 5);
        Leave();
        Leave();
        Until(() => IsFree, "the harbour");
    }

    [Fact]
    public void UnsoldMarketOfferCanBeWithdrawn()
    {
        GoToTheQuay();
        OnServer!.Bag.Add(Kind(Tea), 9);
        // Counted over all stacks and after the 9 were added, so tea that the player already had
        // does not disturb the sums below.
        var tea = In(Me, Tea).Sum(item => item.Count);
        Visit("Barter");
        var guest = Shopper();
        Choose<Button>("Offer something");
        var offering = Window<ProductsRegistContentView>();
        // Both rounds offer 4 pieces, 3 typed and 1 added with the button, for 60 and for 20 coins
        // in all.
        foreach (var price in (string[])["60", "20"])
        {
            Pick(offering.itemList, "Dew tea");
            Type(offering.amountValueInput, "3");
            Click(offering.amountMoreButton);
            // The window already proposes the highest price. Holding the button down must stop
            // there, while a new click goes round to 5.
            var highest = offering.priceValueInput.Text;
            Input.MoveMouse(PlaceOf(offering.priceMoreButton));
            Press(KeyCode.Mouse0, seconds: 1);
            Assert.Equal(highest, offering.priceValueInput.Text);
            Click(offering.priceMoreButton);
            Assert.Equal("5", offering.priceValueInput.Text);
            Type(offering.priceValueInput, price);
            Click(offering.registButton);
            AnswerYes();
            // The same message comes in both rounds, so it has to be counted; looking for it would
            // succeed at once in the second round.
            Until(() => Messages.Count(text => text.StartsWith("It is on the market")) == (price == "60" ? 1 : 2), "the offer", seconds: 5);
            Settle();
        }
        Leave();

        Choose<Button>("Take back an offer");
        var own = Window<ProductsUnRegistContentView>();
        Until(() => own.itemList.displayItemUniqueNoCount == 2, "both offers", seconds: 5);
        own.SortDropDown.Value = 2;
        Settle();
        // The cells are put in order by their keys, and the colour marks are removed. Sorted this
        // way the cheaper offer comes first: 20 for 4 pieces is 5 each, and 60 is 15 each.
        Assert.Equal(["Coins: 20 (5 each)", "Coins: 60 (15 each)"], own.itemList.dispAreaCellDic.OrderBy(cell => cell.Key).Select(cell => cell.Value.AmountText.Value
            .Replace("<color=#FFFFFF>", "").Replace("<color=#00FF00>", "").Replace("</color>", "")));
        // Picks the first cell with that name, which is the offer for 20 after the sorting.
        Pick(own.itemList, "Dew tea");
        Click(own.priceView.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("It is back in your bag."), "the tea", seconds: 5);
        // Two offers took 8 pieces out of the bag and one has brought 4 back.
        Assert.Equal(tea - 4, In(Me, Tea).Sum(item => item.Count));
        Until(() => own.itemList.displayItemUniqueNoCount == 1, "the other offer", seconds: 5);
        Settle();

        // The guest buys the remaining offer while the player's window still lists it.
        var last = guest.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 9, searchItemNos = [Tea] }).infoS!.Single();
        Assert.Equal(GAMEAPIRESULT_OK, guest.Ask<UserMarketBuyProductsResponse>(new UserMarketBuyProductsRequest { productsNo = last.productsNo, password = "" }).result);
        // Taking it back is too late now: the player gets the coins for the sale, 60 less 3, and
        // the amount of tea stays as it was.
        Click(own.priceView.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("Sold:\nCoins: 57"), "the coins", seconds: 5);
        Until(() => own.priceView.haveMoneyValueText.Value == "57", "what the player has now", seconds: 5);
        Assert.Equal((57, tea - 4), (Purse.GivenCoins, In(Me, Tea).Sum(item => item.Count)));
    }

    [Fact]
    public void FurnitureCanBeSoldAndBoughtBackOnMarket()
    {
        GoToTheQuay();
        OnServer!.Bag.Add(Kind(Lamp), 1);
        Visit("Barter");
        var guest = Shopper();
        Choose<Button>("Offer something");
        var offering = Window<ProductsRegistContentView>();
        Pick(offering.itemList, "Lamp with a hat");
        Type(offering.priceValueInput, "60");
        Click(offering.registButton);
        AnswerYes();
        Until(() => Messages.Contains("It is on the market. Come back for your coins."), "the offer", seconds: 5);
        Leave();

        var offer = guest.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 9, searchItemNos = [Lamp] }).infoS!.Single();
        Assert.Equal(GAMEAPIRESULT_OK, guest.Ask<UserMarketBuyProductsResponse>(new UserMarketBuyProductsRequest { productsNo = offer.productsNo, password = "" }).result);
        // The lamp keeps its number when it changes hands, so the guest can offer it again under
        // the number from the first offer.
        Assert.Equal(GAMEAPIRESULT_OK,
            guest.Ask<UserMarketRegistProductsResponse>(new UserMarketRegistProductsRequest { itemUid = offer.itemUid, amount = 1, price = 50, password = "" }).result);
        // The first sale brings 57 of 60 coins, which is enough for the price of 50.
        Choose<Button>("Buy");
        var shop = Window<ProductsBuyContentView>();
        Pick(shop.itemList, "Lamp with a hat");
        Click(shop.priceView.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("In your storeroom for furniture now: Lamp with a hat"), "the lamp", seconds: 5);
        // Bought furniture goes to the storeroom and not into the bag. The equal number shows that
        // it is the very same lamp.
        Assert.Equal(offer.itemUid, Server.Items.In((int)InventoryType.MYROOM_FURNITURE, Me).Single().Uid);
    }

    // Another player with 300 coins, beside the player's character.
    Guest Shopper()
    {
        var guest = Invite("Suli");
        var suli = Server.World.Find(guest.No)!.Character;
        suli.Level = 16;
        Server.Get<LocalServer.Purse>().Give(suli, 300);
        return guest;
    }

    [Fact]
    public void OfferedItemIsFollowedByNextOneInList()
    {
        GoToTheQuay();
        foreach (var item in (int[])[Blade, Cleaver, Tea])
            OnServer!.Bag.Add(Kind(item), 1);
        Visit("Barter");
        Choose<Button>("Offer something");
        var offering = Window<ProductsRegistContentView>();
        var list = offering.itemList;
        Until(() => list.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        // Places are counted from 0. The item at place 1 is offered, so the one at place 2 must be
        // selected afterwards; this is why the wait above asks for more than two.
        var next = list.displayItemUniqueNoList[2];
        Click(list.dispAreaCellDic[1]);
        Settle();
        Click(offering.registButton);
        AnswerYes();
        Until(() => offering.FrameCountText.Value == "1/5", "the count", seconds: 5);
        Settle();
        Assert.Equal(next, list.selectingCellItemUniqueNo);
        Leave();
    }

    void GoToTheQuay()
    {
        EnterField();
        GrowTo(16);
        Travel.Send(OnServer!, Places.At(Server, Quay, 0));
        Until(() => Net.channelFieldNo == Quay && IsPlaying, "the harbour");
    }

    /// <summary>
    /// Selects the first cell, in the order of the list, whose name contains the text. It looks
    /// among the cells on display and fails if none of them matches, so the item must be in view.
    /// </summary>
    void Pick(ItemList list, string name)
    {
        Until(() => list.displayItemUniqueNoCount > 0, name, seconds: 5);
        Settle();
        Click(list.dispAreaCellDic.OrderBy(cell => cell.Key).First(cell => cell.Value.Data!.name.Contains(name)).Value);
        Settle();
    }

    /// <summary>
    /// Setting the text is followed by the event for finished input, since the window checks the
    /// value there, and by one step in which it can react.
    /// </summary>
    void Type(InputField field, string text)
    {
        field.Text = text;
        field.OnEndEdit.Raise(text);
        Step();
    }

    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;

    /// <summary>
    /// Searches the bag alone; furniture in the storeroom is not found here.
    /// </summary>
    List<LocalServer.Item> In(Character owner, int no) => Server.Items.In((int)InventoryType.BAG, owner).FindAll(item => item.No == no);
}
