/// <summary>Players can sell loot, and buy tea and a better blade.</summary>
public sealed class ShopJourneyTests : HuntJourney
{
    const int Town = 10001;
    const int Dewdrop = 4010011, Wool = 4010021, Jacket = 3020021, Tea = 1010027, Dagger = 2010021, Rune = 3048011;
    const int SoftLandings = 4;

    Character Me => OnServer!.Character;
    /// <summary>
    /// Reads the progress that the client shows, not the server's record. It is null while the
    /// quest is not listed.
    /// </summary>
    static int? WoolForQuest => GameSystem.inst.questData.FindQuestInfo(SoftLandings)?.collectProgresses[0];
    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;

    [Fact]
    public void LootCanBeSoldToBuyPotionsAndWeapon()
    {
        EnterField();
        WalkToMeadow();
        while (Count(Dewdrop) == 0)
            Fight(Dewbell);
        // Adds more wool. It is also needed for a quest, whose progress must be updated when the wool is sold.
        Give(Wool, 40);
        // Enters the quest on the server only. The wait after the portal makes sure that the
        // client knows it and counts all 40 pieces before the sale.
        Me.Quests[SoftLandings] = [0, 0, 0];
        GoThroughPortal(Town);
        Until(() => WoolForQuest == 40, "the wool that the quest wants", seconds: 5);

        Visit("Brannock");
        Choose<Button>("Sell");
        var sale = Window<ItemSellContentView>();
        // The hunt decides how many dewdrops there are, so the number is kept for the price. With
        // 2 of them the sale brings 40 times the wool's price plus 2 times the dewdrop's.
        var won = Count(Dewdrop);
        var money = Me.Money;
        foreach (var name in (string[])["Lost wool", "Dewdrop"])
            Move(sale.left.itemList, name);
        Click(sale.buyButton);
        Answer<YesNoDialogMultiBlock>();
        Until(() => Count(Wool) == 0 && Count(Dewdrop) == 0, "the sale", seconds: 5);
        Assert.Equal(0, WoolForQuest);
        Assert.Equal(money + 40 * Kind(Wool).sellPrice + won * Kind(Dewdrop).sellPrice, Me.Money);
        Until(() => sale.right.itemList.frameCount == 0, "an empty list", seconds: 5);
        // Closes only the sale and returns to the trader's menu, where "Buy" is chosen next.
        // Getting back to the street takes a second Leave.
        Leave();

        money = Me.Money;
        Choose<Button>("Buy");
        Buy("Guard dagger");
        Until(() => Count(Dagger) == 1, "the dagger", seconds: 5);
        Leave();
        Leave();
        Until(() => IsFree, "the street");

        var tea = Count(Tea);
        Visit("Marigold");
        Choose<Button>("Buy");
        PutIntoBasket("Dew tea");
        var basket = Window<ItemBuyContentView>().basketView;
        // Empties the basket again, which must disable the buy button. The tea bought afterwards
        // counts once, so the item put back was not charged.
        Click(basket.Object.GetAllBelow<ItemCell>(withInactive: false).Single());
        Choose<Button>("Put back");
        Assert.False(basket.buyButton.Interactable);
        Buy("Dew tea");
        Until(() => Count(Tea) == tea + 1, "the tea", seconds: 5);
        // The money was noted after the sale, so the two purchases are the whole difference.
        Assert.Equal(money - Kind(Dagger).buyPrice - Kind(Tea).buyPrice, Me.Money);
        Assert.Contains("Thank you for your purchase!", Messages);
    }

    [Fact]
    public void RefusedSaleOrPurchaseKeepsItemsAndMoney()
    {
        EnterField();
        Give(Wool, 5);
        Give(Jacket, 1);
        Visit("Brannock");
        Choose<Button>("Sell");
        var sale = Window<ItemSellContentView>();
        Move(sale.left.itemList, "Market jacket");
        Move(sale.left.itemList, "Lost wool");
        // Some of the wool is used up while the shop's window is open.
        OnServer!.Bag.Take(Piles(Wool).Single(), 2);
        Click(sale.buyButton);
        Answer<YesNoDialogMultiBlock>();
        Until(() => Messages.Contains("Not everything could be sold."), "a refusal", seconds: 5);
        // The purse holds exactly the jacket's price, which relies on the character starting
        // without gold.
        Assert.Equal((Kind(Jacket).sellPrice, 3, 0), (Me.Money, Count(Wool), Count(Jacket)));
        Assert.Equal([Wool], sale.right.itemList.GetAllItems().ConvertAll(item => item.itemNo));
        Leave();

        Choose<Button>("Buy");
        // Putting the dagger into the basket is enough to bring up the refusal; no purchase is
        // confirmed.
        PutIntoBasket("Guard dagger");
        Until(() => Messages.Contains("You do not have enough gold."), "another refusal", seconds: 5);
        Leave();
        Leave();

        Me.Money = 500;
        Visit("Marigold");
        Choose<Button>("Buy");
        Window<ItemBuyContentView>();
        // Fills the remaining places after the shop has opened. With 100 places and 12 in use it
        // would give 88 runes, which relies on each rune taking a place of its own.
        Give(Rune, LocalServer.Bag.Capacity - Server.Items.In((int)InventoryType.BAG, Me).Count);
        Buy("Feather of morning");
        Until(() => Messages.Contains("Your bag is full. Sell something, or leave it in your storage."), "a full bag", seconds: 5);
        Assert.Equal(500, Me.Money);
        Leave();
        Leave();

        Visit("Wick", hasMenu: false);
        var back = Window<ItemSellContentView>();
        Move(back.left.itemList, "Market jacket");
        // Moves the jacket back out of the list first, to show that a choice can be undone before
        // paying.
        Move(back.right.itemList, "Market jacket", "Put back");
        Assert.Equal(0, back.right.itemList.frameCount);
        Move(back.left.itemList, "Market jacket");
        Click(back.buyButton);
        AnswerYes();
        // The jacket costs what the shop paid for it. The bag is still full of runes at this
        // point, and the jacket arrives in the storage.
        Until(() => Me.Money == 500 - Kind(Jacket).sellPrice, "the jacket", seconds: 5);
        Assert.Equal(Jacket, Assert.Single(Server.Items.In((int)InventoryType.GARAGE, Me)).No);
    }

    /// <summary>
    /// Presses "yes" in a dialog of the given type, for confirmations that are not the plain
    /// yes-or-no dialog.
    /// </summary>
    void Answer<T>() where T : GELM.UIPanel => Click(Dialog<T>().Object.FindDeep("yesButton")!.Get<Button>()!);

    /// <summary>
    /// Reads the server's bag anew on each call, so a result reflects sales and purchases made up
    /// to then.
    /// </summary>
    List<LocalServer.Item> Piles(int item) => Server.Items.In((int)InventoryType.BAG, Me).FindAll(pile => pile.No == item);

    int Count(int item) => Piles(item).Sum(pile => pile.Count);

    void Give(int item, int count) => OnServer!.Bag.Add(Server.Tables.itemData.Find(item)!, count);

    [Fact]
    public void NotificationClickedInShopReplacesShopWindow()
    {
        EnterField();
        Visit("Brannock");
        Choose<Button>("Buy");
        Invite("Suli").Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        Window<GELM.ApplyCheckContentView>();
        Pass(1);
        // The main view must stay hidden, because the window with the invitation has taken the
        // shop's place. A single Leave then leads to the street, without a return to the shop or
        // its menu.
        Assert.False(UIManager.MainUIVisible);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }
}
