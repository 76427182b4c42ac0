/*
 * Starts the clock during the sale, opens the shop from the main menu, and checks the ribbon, the
 * announced end and the price that is taken from the account.
 */
using PaidShop;

/// <summary>A sale that lasts until eleven o'clock on Thursdays lowers the price of a costume.</summary>
public sealed class EveningSaleJourneyTests : FieldJourney
{
    const int RamOnSale = 3785;

    /// <summary>
    /// A Thursday, two hours before the sale ends.
    /// </summary>
    protected override DateTime Beginning => new(2027, 3, 4, 21, 0, 0);

    [Fact]
    public void CostumeOnSaleShowsEndTimeAndCostsReducedPrice()
    {
        EnterField();
        GrowTo(10);
        var account = Server.Accounts.Of(OnServer!.Character);
        Server.Get<Purse>().Give(account, 210);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
        PaidShopIconBase? ram = null;
        Until(() => (ram = PaidShopManager.window?.GetProductIcon(RamOnSale)) is not null && ram.Object.FindDeep("saleImage")!.Active, "the ribbon", seconds: 15);
        Assert.Contains(ram!.Object.GetAllBelow<Text>(), text => text.Value == "Until 23:00 today");
        Settle();
        Click(ram!);
        Choose<Button>("Buy");
        AnswerYes();
        // Of 210 coins 10 remain, so the reduced price is 200.
        Until(() => account.GivenCoins == 10, "the purchase", seconds: 5);
    }
}
