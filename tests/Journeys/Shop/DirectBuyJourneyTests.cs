/*
 * Puts the player into situations where a missing item can be bought on the spot: after a fall,
 * when an item is asked for by code, and with a full bag. Coins, letters and bag are prepared
 * directly on the server, and then the client's windows are answered as a player would. Three
 * tests end by comparing the coins left and the number of items, so that a needless or double
 * purchase is noticed; the last one checks that the windows give way to each other properly.
 */
using GELM;

/// <summary>Players can buy a missing item with coins at the moment when they need it.</summary>
public sealed class DirectBuyJourneyTests : BagJourney
{
    const int Morning = 6037001, Stone = 6037003, Parcel = 101010201, Cleaver = 2010013, Boots = 3030011, Wool = 4010021;

    Account Account => Server.Accounts.Of(OnServer!.Character);

    [Fact]
    public void DeadPlayerCanBuyRevivalItemAndRevive()
    {
        EnterField();
        GoThroughPortal(Meadow);
        Fall();
        Click(Dialog<HomePointReturnDialog>().itemBuyButton);
        // If the player has too few coins, the window stays open and says so.
        Choose<Button>("Buy");
        Until(() => Messages.Contains("You do not have enough coins for that."), "a refusal", seconds: 5);
        Choose<Button>("Get coins");
        Choose<Button>("Buy for 100");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Account.BoughtCoins == 100, "the coins", seconds: 10);
        Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>()!.CloseWebView();
        Until(() => Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>() is null, "the shop's page to close", seconds: 5);
        Pass(1);
        Choose<Button>("Buy");
        Until(() => !Own.isDead && OnServer!.IsAlive, "life", seconds: 15);
        Until(() => IsFree, "play", seconds: 5);
        // The item costs 5 of the 100 coins and is used up at once, so none is left.
        Assert.Equal((95, 0), (Account.BoughtCoins, Count(Morning)));
    }

    [Fact]
    public void DeliveredRevivalItemIsUsedInsteadOfBoughtAgain()
    {
        EnterField();
        GoThroughPortal(Meadow);
        Server.Get<Purse>().Give(Account, 100);
        Server.Get<Letters>().Deliver(Account, [(Server.Tables.itemData.Find(Morning)!, 2)]);
        Give(Parcel, 1);
        // With every place taken, the delivered items cannot be received until something is thrown
        // away. The parcel was added before, so that there is something to give up.
        while (OnServer!.Bag.HasRoom(Server.Tables.itemData.Find(Cleaver)!, 1))
            Give(Cleaver, 1);
        Fall();
        Click(Dialog<HomePointReturnDialog>().itemBuyButton);
        Window<ItemListContentView>();
        Command(Parcel, "Throw away");
        AnswerYes();
        // The question about throwing away must be gone first, or the next yes could answer it a
        // second time.
        Until(() => Scenes.FindComponent<ItemBagDestroyController>() is null, "room for it", seconds: 5);
        AnswerYes();
        Until(() => !Own.isDead && IsFree, "life", seconds: 15);
        Assert.Equal((100, 0), (Account.GivenCoins, Count(Morning)));
    }

    [Fact]
    public void LockedItemIsNotBoughtAgain()
    {
        EnterField();
        Server.Get<Purse>().Give(Account, 100);
        Give(Stone, 1);
        var stone = Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(item => item.No == Stone)!;
        stone.IsLocked = true;
        // The lock is set on the server's item, and Save makes the change count before the
        // purchase is started.
        Server.Items.Save(stone);
        var isOver = false;
        // An empty result means that it ended without a purchase. If items came instead, isOver
        // would stay false and the wait below would fail.
        GameSystem.inst.StartTask(WebItemBuyAndReceiveControl.Create(items => isOver = items.Length == 0, ProductSituationCodeType.hair_salon,
            GlobalResources.instance.itemData.Find(Stone)!, "", withGarage: false));
        Until(() => Messages.Contains("Makeup stone: 1 locked. Unlock them in your bag."), "the reason", seconds: 5);
        Until(() => isOver, "the end", seconds: 5);
        Assert.Equal((100, 1), (Account.GivenCoins, Count(Stone)));
    }

    [Fact]
    public void NotificationClickedDuringPurchaseReplacesShopWindow()
    {
        EnterField();
        // Add returns false when no more of that kind fits, which ends the loop. The step after
        // each item lets the game run in between.
        foreach (var kind in (int[])[Boots, Wool])
            while (OnServer!.Bag.Add(Server.Tables.itemData.Find(kind)!, 1))
                Step();
        OnServer!.Bag.TellFull();
        Until(() => Scenes.FindComponent<YesNoDialog>() is not null, "the offer", seconds: 30);
        Pass(0.5);
        Click(Dialog<YesNoDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Scenes.FindComponent<WebItemDirectBuyWindow>() is not null, "the shop", seconds: 10);
        Invite("Suli").Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        Window<ApplyCheckContentView>();
        Pass(1);
        Assert.False(UIManager.MainUIVisible);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
        // The shop was replaced by another window here, and the mark that it is open must be
        // cleared in that case too.
        Assert.False(SceneManager.IsOpenGuideInventoryACShop);
    }
}
