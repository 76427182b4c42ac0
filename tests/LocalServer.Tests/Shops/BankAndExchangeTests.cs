using static ServerApiResult;

namespace LocalServer;

public sealed class BankAndExchangeTests : TownTest
{
    const int Parcel = 101010201;

    // Each row holds the gold in the bag, the gold in the bank, the amount to move (positive for a deposit), and the result.
    [Theory]
    [InlineData(1000, 0, 399, GAMEAPIRESULT_OK, 601L, 380L)]
    [InlineData(1000, 0, 99, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(1000, 0, 1001, GAMEAPIRESULT_TOO_LOW_MONEY)]
    [InlineData(1000, 9_999_999_500, 1000, GAMEAPIRESULT_TOO_MANY_BANK_MONEY)]
    [InlineData(1000, 500, -500, GAMEAPIRESULT_OK, 1500L, 0L)]
    [InlineData(1000, 500, -501, GAMEAPIRESULT_TOO_LOW_BANK_MONEY)]
    [InlineData(999_999_999, 500, -1, GAMEAPIRESULT_TOO_MANY_MONEY)]
    public void BankDepositsAndWithdrawalsRespectFeesAndLimits(long carried, long saved, long amount, ServerApiResult result, long? carriedThen = null, long? savedThen = null)
    {
        Player.Character.Money = carried;
        Player.Character.Savings = saved;
        Player.Save();
        Assert.Equal(result, amount > 0
            ? Peer.Ask<BankDepositResponse>(new BankDepositRequest(amount)).result
            : Peer.Ask<BankWithdrawResponse>(new BankWithdrawRequest(-amount)).result);
        Crash();
        Assert.Equal((carriedThen ?? carried, savedThen ?? saved), (Player.Character.Money, Peer.Ask<BankStatusResponse>(new BankStatusRequest()).money));
    }

    [Theory]
    [InlineData(40, 0, GAMEAPIRESULT_OK)]
    [InlineData(10, 10, GAMEAPIRESULT_OK)]
    [InlineData(10, 7, GAMEAPIRESULT_TOO_LOW_COSTITEM)]
    [InlineData(40, 0, GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, true)]
    [InlineData(40, 0, GAMEAPIRESULT_INVAILD_STATE, false, true)]
    public void ItemExchangeTakesItemsFromBagAndStorage(int inBag, int inGarage, ServerApiResult result, bool isFull = false, bool isAway = false)
    {
        Visit(NPCType.ItemExchange);
        Give(Dewdrop, inBag);
        Bag.Add(Server, Player.Character, InventoryType.GARAGE, Server.Tables.itemData.Find(Dewdrop)!, inGarage);
        if (isFull)
            FillBag();
        if (isAway)
            LeaveTown();
        Assert.Equal(result, Peer.Ask<ItemExchangeExecResponsePacket>(new ItemExchangeExecRequestPacket(1)).result);
        var isDone = result == GAMEAPIRESULT_OK;
        Assert.Equal((isDone ? 1 : 0, inBag + inGarage - (isDone ? 18 : 0)), (Count(Parcel), Count(Dewdrop) + Count(Dewdrop, InventoryType.GARAGE)));
    }
}
