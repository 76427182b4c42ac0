using static CreatinRequest;
using static PenaltyItemGetInfoResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Characters may owe items as a penalty. Until they have handed them in, they cannot use such items for crafting or upgrades.
/// </summary>
public sealed class OwedItemTests : TownTest
{
    const int DewTea = 1, Thread = 4030011;

    [Fact]
    public void CraftingIsBlockedUntilOwedItemsAreHandedIn()
    {
        Visit(NPCType.Production);
        Owe(new(PenaltyType.Delivery, Dewdrop, 10), new(PenaltyType.Delivery, Wool, 1));
        var dew = Give(Dewdrop, 14);
        var wool = Give(Wool, 5);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, MakeTea());
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Pay(PenaltyType.Delivery, (dew, 11)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Pay(PenaltyType.Upgrade, (dew, 1)));
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Pay(PenaltyType.Delivery, (dew, 10), (wool, 2)));
        Assert.Equal((14, 5), (Count(Dewdrop), Count(Wool)));

        Assert.Equal(GAMEAPIRESULT_OK, Pay(PenaltyType.Delivery, (dew, 4)));
        Crash();
        Assert.Equal([(Dewdrop, 6L), (Wool, 1L)],
            Peer.Ask<PenaltyItemGetInfoResponsePacket>(new PenaltyItemGetInfoRequestPacket()).penalty_item_infoS!.Select(due => (due.item_no, due.need_item_amount)));
        Assert.Equal(GAMEAPIRESULT_OK, Pay(PenaltyType.Delivery, (dew, 6)));
        Visit(NPCType.Production);
        Assert.Equal(GAMEAPIRESULT_OK, MakeTea());

        ServerApiResult MakeTea() => Peer.Ask<CreationResponsePacket>(new CreatinRequest(DewTea, [dew], CreationMode.Npc, null, false, null)).result;
    }

    // The character owes items worth 50 experience. Threads are worth 20 each, so three are taken.
    [Fact]
    public void LastItemHandedInMayExceedOwedAmount()
    {
        Owe(new Due(PenaltyType.Upgrade, 0, 50));
        var thread = Give(Thread, 9);
        var wool = Give(Wool, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Feed());
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Pay(PenaltyType.Upgrade, (wool, 1)));
        Assert.Equal(GAMEAPIRESULT_OK, Pay(PenaltyType.Upgrade, (thread, 3)));
        Assert.Equal((6, 0), (Count(Thread), Player.Character.Dues.Count));
        Assert.Equal(GAMEAPIRESULT_OK, Feed());

        ServerApiResult Feed() => Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(ItemOf(Blade), [new(thread, 1)])).result;
    }

    void Owe(params Due[] dues)
    {
        Player.Character.Dues = [.. dues];
        Player.Save();
    }

    ServerApiResult Pay(PenaltyType kind, params (long uid, int count)[] things) =>
        Peer.Ask<PenaltyItemPayResponsePacket>(new PenaltyItemPayRequestPacket([.. things.Select(thing => new AmountStackInfo(thing.uid, thing.count))], kind)).result;
}
