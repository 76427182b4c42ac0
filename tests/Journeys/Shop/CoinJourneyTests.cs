/// <summary>
/// Buys coins and a subscription through the shop's web page and checks what reaches the page, the
/// account on the server and the client's own data. The tests press buttons by their text and wait
/// until Shows finds the expected line. Two of them replace web calls of the server to make a step
/// fail, and keep the handler that Replace returns in order to restore or call it. EnterField has
/// to come first, because Account is looked up through the character on the server.
/// </summary>
public sealed class CoinJourneyTests : FieldJourney
{
    Account Account => Server.Accounts.Of(OnServer!.Character);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyConfirmedCoinPurchaseAddsCoins(bool isFromTitle)
    {
        EnterField();
        CommonUtil.LoginWebShop("/shop/", ageVerify: isFromTitle);
        Choose<Button>("Buy coins");
        Choose<Button>("Buy for 500");
        // This button refuses and YesNoUI1 further down confirms. The old balance is on the page
        // already, so a second passes before the check to let a wrong purchase show up.
        Choose<Button>(StringTable.YesNoUI2);
        Pass(1);
        Until(() => Shows("Your coins: 0"), "the page as it was");
        Choose<Button>("Buy for 500");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Shows("Your coins: 500"), "the new balance");
        Assert.Equal((0, 500), (Account.GivenCoins, Account.BoughtCoins));

        // The back key returns to the shop's first page, which also shows the new balance.
        Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>()!.OnBackKey();
        Until(() => Shows("Your coins: 500") && Shows("See the plans"), "the new balance at the start");
        Choose<Button>("See the plans");
        Until(() => Shows("Pocket plan"), "the plans");
        GemData? purse = null;
        // The task answers through the callback, so the purse stays null until the balance has
        // arrived. The total goes into gem and the given part into freeGem; with 500 and 0, the
        // paid part must be 500.
        GameSystem.inst.StartTask(PaidShopUtil.GetCoinInfo((coins, given, tickets, _) => purse = new() { gem = coins, freeGem = given, ticket = tickets }));
        Until(() => purse is not null, "the balance");
        Assert.Equal((500, 0), (purse!.paidGem, purse.freeGem));
    }

    [Fact]
    public void PaidCoinsArriveOnceWhenShopIsNextOpened()
    {
        EnterField();
        // Makes the registration of the payment fail after the player has confirmed it. The former
        // handler is kept, to be put back before the store is opened again.
        var answer = Server.WebCalls.Replace("purchase_register/googleplay_in_app_billing", _ => LocalServer.WebAnswer.NotFound);
        CommonUtil.LoginWebShop(PaidShopUtil.URI_BUYCOIN_PAGE);
        Choose<Button>("Buy for 100");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Scenes.FindComponent<OkDialog>() is not null, "the news that it is still on its way");
        Choose<Button>(StringTable.OkUI1);
        // Players who have paid are not asked to try again.
        Assert.Equal([StringTable.GetStringTable(StringTable.TableData.BillingUI9)], Messages);
        Assert.Equal(0, Account.BoughtCoins);

        Server.WebCalls.Replace("purchase_register/googleplay_in_app_billing", answer);
        // The first opening finds the unpaid receipt and turns it into 100 coins. The second must
        // find none and leave the balance at 100, which shows that the receipt was used up.
        for (var opening = 0; opening < 2; opening++)
        {
            var isOpen = false;
            GameSystem.inst.StartTask(BillingUtil.InitBilling(opened => isOpen = opened, GameSystem.inst));
            Until(() => isOpen, "the store");
            Assert.Equal(opening == 0, BillingUtil.ExistUnpaidReceipt());
            var receipts = GameSystem.inst.StartTask(PaidShopUtil.ConsumeReceiptTask());
            Until(() => receipts.IsDone, "what was paid");
            BillingUtil.CloseBilling();
            Assert.Equal(100, Account.BoughtCoins);
        }
    }

    [Fact]
    public void FailedCoinPurchaseReportsWhetherPaymentWasMade()
    {
        EnterField();
        CommonUtil.LoginWebShop(PaidShopUtil.URI_BUYCOIN_PAGE);
        // Fails before the player is asked to confirm, so the message may say that nothing was
        // paid.
        var offer = Server.WebCalls.Replace("store/offer", _ => LocalServer.WebAnswer.Text("<html>Busy</html>"));
        Choose<Button>("Buy for 100");
        Until(() => Messages.Contains("That did not work. Nothing was paid."), "a word about it");
        Pass(1);

        // The server takes the payment, but its answer is lost.
        Server.WebCalls.Replace("store/offer", offer);
        // Declared before it is assigned, because the new handler calls the former one through
        // this variable. Replace has filled it by the time a request arrives.
        Func<LocalServer.WebRequest, LocalServer.WebAnswer> buy = null!;
        buy = Server.WebCalls.Replace("store/buy", request =>
        {
            buy(request);
            return LocalServer.WebAnswer.NotFound;
        });
        Choose<Button>("Buy for 100");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Messages.Contains("The shop does not answer. What you have paid comes when you next open it."), "what becomes of the money");
        Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>()!.CloseWebView();
        Pass(1);
        GameSystem.inst.StartTask(PaidShopUtil.OpenPageWithBilling(PaidShopUtil.URI_BUYCOIN_PAGE));
        Until(() => Shows("Your coins: 100"), "the coins, with the next opening");
    }

    [Fact]
    public void PurchasedSubscriptionAppliesWhenShopPageCloses()
    {
        EnterField();
        var weight = Own.playerStatus.maxWeight;
        // Stays null until the callback runs, so the wait below tells "not finished" from "nothing
        // changed" and accepts just true.
        bool? isChanged = null;
        GameSystem.inst.StartTask(PaidShopUtil.OpenCoursePageWithBilling(changed => isChanged = changed));
        Choose<Button>("Buy for 500");
        Choose<Button>(StringTable.YesNoUI1);
        Until(() => Shows("Yours until"), "the plan");
        Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>()!.CloseWebView();
        Until(() => isChanged is true, "the change");
        Assert.Equal((int)PayingCourseInfo.COURSE_TYPE.NORMAL_500, AccountInfo.inst.user_course_types);
        Until(() => Own.playerStatus.maxWeight == weight + 400, "a stronger bag");
    }

    /// <summary>
    /// Part of a line is enough, but upper and lower case must match. Without a page the search
    /// gives null, which counts as not shown, so waits can begin before the page is there.
    /// </summary>
    static bool Shows(string text) =>
        Scenes.FindComponent<PageView>()?.Object.GetAllBelow<Text>().Exists(line => line.Value.Contains(text, StringComparison.Ordinal)) == true;
}
