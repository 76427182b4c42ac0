using GELM;

/// <summary>What is missing can be bought on the spot.</summary>
public sealed class DirectBuyJourneyTests : FieldJourney
{
    const int Meadow = 10101, Morning = 6037001;

    Account Account => Server.Accounts.Of(OnServer!.Character);

    [Fact]
    public void WhoeverHasFallenBuysASecondMorningAndGetsUp()
    {
        EnterField();
        GoThroughPortal(Meadow);
        Fall();
        Click(Dialog<HomePointReturnDialog>().itemBuyButton);
        // Without coins the window stays, and says why.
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
        Assert.Equal((95, 0), (Account.BoughtCoins, Count(Morning)));
    }

    int Count(int no) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(item => item.No == no).Sum(item => item.Count);
}
