using static ServerApiResult;

namespace LocalServer;

public sealed class ShopTests : TownTest
{
    public ShopTests() => Visit(NPCType.Shop);

    [Theory]
    [InlineData(Tea, 3, GAMEAPIRESULT_OK)]
    [InlineData(Tea, 0, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(Tea, -5, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(Tea, int.MaxValue, GAMEAPIRESULT_TOO_MANY_AMOUNT)]
    [InlineData(Tea, 67, GAMEAPIRESULT_TOO_LOW_MONEY)]
    [InlineData(Wool, 1, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData(1, 1, GAMEAPIRESULT_NO_SUCH_ITEMMASTER)]
    public void ShopSellsAvailableItemsAtTheirPrice(int item, int amount, ServerApiResult result)
    {
        Assert.Equal(result, Buy(item, amount));
        Crash();
        var (money, bought) = result == GAMEAPIRESULT_OK ? (1000 - 3 * 15, 3) : (1000, 0);
        Assert.Equal(money, Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inAccountMoney);
        Assert.Equal(bought, Peer.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest(InventoryType.BAG, 0)).dataS.Where(stack => stack.itemNo == item)
            .Sum(stack => stack.itemCount));
    }

    [Fact]
    public void PurchaseIsRefusedWhenBagIsFull()
    {
        Player.Character.AddMoney(100_000, Server);
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Blade, 97));
        Peer.Wait<BagFullIconNotifyResponsePacket>();
        var money = Player.Character.Money;
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Buy(Tea, 1));
        Assert.Equal(money, Player.Character.Money);
        Assert.Equal(GAMEAPIRESULT_OK, Sell(In(InventoryType.BAG).FindLast(item => item.No == Blade)!.Uid, 1));
        Peer.Wait<BagFreeIconNotifyResponsePacket>();
    }

    [Fact]
    public void LoginReportsThatBagIsFull()
    {
        Player.Character.AddMoney(100_000, Server);
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Blade, 97));
        Crash();
        Peer.Wait<BagFullIconNotifyResponsePacket>();
    }

    [Fact]
    public void LockedOrWornItemsCannotBeSold()
    {
        Player.Bag.Add(Server.Tables.itemData.Find(Wool)!, 5);
        var wool = ItemOf(Wool);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Sell(wool, 6));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Sell(wool, -1));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Sell(wool + 1000, 1));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Sell(ItemOf(Blade), 1));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ItemLockResponse>(new ItemLockRequest(wool, true)).result);
        Assert.Equal(GAMEAPIRESULT_ITEM_LOCKED, Sell(wool, 1));
        Peer.Ask<ItemLockResponse>(new ItemLockRequest(wool, false));
        var sold = Peer.Ask<SellSomeItemsResponsePacket>(new SellSomeItemsRequestPacket([wool, wool], [2, 3]));
        Assert.Equal((GAMEAPIRESULT_OK, 2, 1000 + 5 * 9), (sold.result, sold.successSellItems!.Length, (int)Player.Character.Money));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Sell(wool, 1));
        // A changed client could hold up the server with thousands of sales in one request.
        wool = Give(Wool, 50);
        sold = Peer.Ask<SellSomeItemsResponsePacket>(new SellSomeItemsRequestPacket([.. Enumerable.Repeat(wool, 50)], [.. Enumerable.Repeat(1, 50)]));
        Assert.Equal((GAMEAPIRESULT_INVAILD_PARAMETER, 50), (sold.result, Count(Wool)));
    }

    ServerApiResult Buy(int item, int amount) => Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(item, amount)).result;

    ServerApiResult Sell(long uid, int amount) => Peer.Ask<SelResponsePacket>(new SelRequestPacket(uid, amount)).result;
}
