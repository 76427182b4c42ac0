using GELM;
using PaidShop;

// Tasks of the simulated player (errands) in shops that are paid with coins, points or items, and tasks that use the bought items.
public sealed partial class EverydayLife
{
    (string name, Action run)[] AtShops =>
    [
        ("buys something for coins", BuyForCoins),
        ("draws in the shop", DrawInShop),
        ("buys coins", BuyCoins),
        ("buys a larger bag", BuyLargerBag),
        ("opens parcels", OpenParcels),
        ("gives wool to Old Fennel", ExchangeWool),
        ("draws out of Hamper's basket", DrawFromHamper),
        ("takes something from Rummage", SpendPoints),
    ];

    LocalServer.Account Account => Server.Accounts.Of(Mine);

    long ParcelCount => Server.Database.Find<long>("SELECT COUNT(*) FROM letters WHERE receiver = $1 AND kind = $2", Mine.Account, (int)MailGroup.Shop);

    void OpenPaidShop(PaidShopCategory page)
    {
        GrowTo(Math.Max(Mine.Level, 10));
        Server.Get<Purse>().Give(Account, 600, tickets: 2);
        GoTo(Town);
        ShopNews.openShop(page, null);
        Until(() => PaidShopManager.window is { currentPage: not null, isPageChanging: false, interactable: true }, "the shop", seconds: 20);
        Pass(0.5);
    }

    void LookAtSomething()
    {
        var icon = Pick(PaidShopManager.window!.currentPage!.Object.GetAllBelow<PaidShopIconBase>()
            .Where(icon => icon.Object.ActiveInHierarchy && icon.type is not (IconType.WebView or IconType.Cource)
                && icon.gachaDetailInfo is not ({ isOverRevoling: true } or { isTaken: true }) && icon.productData is not { isOverPurches: true }).ToArray());
        icon.onClick.Raise(icon);
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the details", seconds: 10);
        Pass(0.5);
    }

    void LeavePaidShop()
    {
        for (var n = 0; n < 6 && Scenes.FindComponent<PaidShopManager>() is not null; n++)
        {
            Press(KeyCode.Escape, 0.1);
            Pass(1);
        }
        Until(() => Scenes.FindComponent<PaidShopManager>() is null && IsFree, "the street", seconds: 10);
    }

    void BuyForCoins()
    {
        OpenPaidShop(PaidShopCategory.Shop);
        LookAtSomething();
        var coins = Account.GivenCoins;
        Choose<Button>("Buy");
        AnswerYes();
        Until(() => Account.GivenCoins < coins, "a purchase", seconds: 10);
        Pass(1);
        LeavePaidShop();
    }

    void DrawInShop()
    {
        OpenPaidShop(PaidShopCategory.AvatarGacha);
        LookAtSomething();
        var parcels = ParcelCount;
        Click(Scenes.FindComponents<PaidShopGachaButton>().Find(button => button.Object.ActiveInHierarchy)!);
        AnswerYes();
        Until(() => ParcelCount > parcels, "a prize", seconds: 10);
        for (var n = 0; n < 20 && Scenes.FindComponents<GachaDirectionCard>().Count == 0; n++)
        {
            Press(KeyCode.Escape, 0.1);
            Pass(0.5);
        }
        Pass(2);
        Choose<Button>("Done");
        Pass(1);
        LeavePaidShop();
    }

    void BuyCoins()
    {
        OpenPaidShop(PaidShopCategory.Pickup);
        var coins = Account.BoughtCoins;
        PaidShopManager.window!.frameArea.onClickAddPaidGem.Raise();
        Choose<Button>("Buy for 100");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Account.BoughtCoins > coins, "coins", seconds: 20);
        Pass(1);
        LeavePaidShop();
    }

    /// <summary>Buys a larger bag while the bag is full. The purchase must be delivered all the same.</summary>
    void BuyLargerBag()
    {
        Server.Get<Purse>().Give(Account, 100);
        GoTo(Town);
        while (Me.Bag.Add(Tables.itemData.Find(Wool)!, 1)) { }
        Own.StartTask(SceneManager.ACShopOpenInventoryFullOnTask());
        AnswerYes();
        Settle();
        // Waits for the offer to buy more space. If the player already has an item that gives more space, it is used, and nothing is offered.
        Until(() => Scenes.FindComponent<WebItemDirectBuyWindow>() is not null || Scenes.FindComponent<ItemBagDestroyController>() is not null
            || Scenes.FindComponent<YesNoDialog>() is not null || !SceneManager.IsOpenGuideInventoryACShop, "the offer", seconds: 10);
        Settle();
        Press("Buy", "Yes");
        Pass(3);
        Leave();
    }

    void OpenParcels()
    {
        const int costume = 6037113, morning = 6037001, bed = 6037201;
        Server.Get<Letters>().Deliver(Account, [(Tables.itemData.Find(costume)!, 2), (Tables.itemData.Find(morning)!, 3), (Tables.itemData.Find(bed)!, 1)]);
        var parcels = ParcelCount;
        Look(MainMenuExec.UIManagerKind.SHOP_MAIL_BOX);
        Mark(Window<ItemListContentView>().itemList, "");
        Choose<Button>(Pick(["Take it out", "Take out all"]));
        // A full bag takes nothing.
        Until(() => ParcelCount < parcels || !Me.Bag.HasRoom(Tables.itemData.Find(costume)!, 1), "something", seconds: 20);
        Pass(1);
        Leave();
    }

    void ExchangeWool()
    {
        Give(Wool, 60);
        Call("Old Fennel");
        var chest = Window<ItemExchangeContentView>();
        Click(Pick(Scenes.FindComponents<ExchangeProductCell>().FindAll(cell => cell.Object.ActiveInHierarchy)).toggle);
        Settle();
        if (chest.button.Interactable)
        {
            Click(chest.button);
            AnswerYes();
            Pass(2);
        }
        Leave();
    }

    void DrawFromHamper()
    {
        GrowTo(Math.Max(Mine.Level, 27));
        Give(6035002, 3);
        Call("Hamper");
        Window<BoxGameGachaContentView>();
        Choose<Button>("Draw 1 x");
        AnswerYes();
        Click(Window<BoxGameGachaResultContentView>().button);
        Leave();
    }

    void SpendPoints()
    {
        GrowTo(Math.Max(Mine.Level, 19));
        Mine.Points = Math.Max(Mine.Points, 5000);
        Call("Rummage");
        Choose<Button>("Take things for points");
        var page = Window<RecyclePointTradeContentView>();
        var points = Mine.Points;
        Click(Pick(page.recipeView.Object.GetAllBelow<ItemCell>(withInactive: false).Where(cell => cell.Data is not null).ToArray()));
        Settle();
        Choose<Button>("Add");
        Settle();
        Click(page.basketView.buyButton);
        AnswerYes();
        Until(() => Mine.Points < points, "something for points", seconds: 10);
        Leave();
        Leave();
    }
}
