using static ServerApiResult;

namespace LocalServer;

public sealed class FeedingTests : TownTest
{
    const int Thread = 4030011, Spool = 4030013, Cap = 3010011, RingPolish = 6038511;

    [Fact]
    public void UpgradeMaterialsRaiseWeaponLevelAndAttack()
    {
        var blade = ItemOf(Blade);
        var thread = Give(Thread, 5);
        var attack = Player.Status.inAtkToMob;
        var money = Player.Character.Money;
        var reply = Feed(blade, (thread, 3));
        Assert.Equal((GAMEAPIRESULT_OK, 60, 0), (reply.result, reply.buildup_value, reply.not_use_cost_items!.Length));
        Assert.Equal((3, 15L), (Item(blade).Level, Item(blade).Exp));
        var status = Peer.Wait<ChrStatResponsePacket>(status => status.inAtkToMob > attack);
        Assert.Equal((attack + 2, money - 30, 2), (status.inAtkToMob, Player.Character.Money, Count(Thread)));
        Crash();
        Assert.Equal((3, attack + 2), (Item(blade).Level, Player.Status.inAtkToMob));
    }

    [Fact]
    public void UpgradeOccasionallyGivesBonusExperience()
    {
        var blade = ItemOf(Blade);
        var thread = Give(Thread, 99);
        ItemBuildup2Respons reply;
        do
        {
            Become(blade, item => (item.Level, item.Exp) = (1, 0));
            reply = Feed(blade, (thread, 1));
            Assert.Equal(GAMEAPIRESULT_OK, reply.result);
        }
        while (reply.success_code != ItemBuildup2Respons.SUCCESS_CODE.SUCCESS_CODE_GREAT);
        Assert.Equal(30, reply.buildup_value);
    }

    [Fact]
    public void SurplusUpgradeMaterialsAreReturned()
    {
        var blade = ItemOf(Blade);
        var spool = Give(Spool, 4);
        var thread = Give(Thread, 9);
        var money = Player.Character.Money;
        var reply = Feed(blade, (spool, 4), (thread, 9));
        Assert.Equal([(spool, 2), (thread, 9)], reply.not_use_cost_items!.Select(left => (left.item_uid, left.item_amount)));
        Assert.Equal((10, 0L, 2, 9, money - 500), (Item(blade).Level, Item(blade).Exp, Count(Spool), Count(Thread), Player.Character.Money));
        Assert.Equal(GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT, Feed(blade, (thread, 1)).result);
    }

    [Fact]
    public void UnsuitableLockedOrWornItemsAreNotUsedForUpgrades()
    {
        var blade = ItemOf(Blade);
        var thread = Give(Thread, 5);
        var cap = Give(Cap, 1);
        var wool = Give(Wool, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Feed(blade, (blade, 1)).result);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Feed(blade, (thread, 1), (thread, 1)).result);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Feed(blade, (wool, 1)).result);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Feed(blade, (Give(RingPolish, 1), 1)).result);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Feed(blade, (thread, 6)).result);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Feed(blade, (thread, -1)).result);
        Become(cap, item => item.IsLocked = true);
        Assert.Equal(GAMEAPIRESULT_ITEM_LOCKED, Feed(blade, (cap, 1)).result);
        Become(cap, item => item.IsLocked = false);
        Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(cap, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Feed(blade, (cap, 1)).result);
        Player.Character.Money = 9;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Feed(blade, (thread, 1)).result);
        Assert.Equal((1, 5, 9), (Item(blade).Level, Count(Thread), Player.Character.Money));
    }

    // Requests for features that are not built yet must fail instead of seeming to work.
    [Fact]
    public void UnsupportedUpgradeRequestsReportFailure()
    {
        var blade = ItemOf(Blade);
        Assert.NotEqual("16", Peer.Ask("ChangeUnevenType", blade, 1));
        Assert.NotEqual(GAMEAPIRESULT_OK, Peer.Ask<BuildArosalResponse>(new BuildArosalRequest(blade, 0, [], [], [])).result);
    }

    Item Item(long uid) => Server.Items.Find(Player.Character, uid)!;

    ItemBuildup2Respons Feed(long uid, params (long uid, int count)[] costs) =>
        Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(uid, [.. costs.Select(cost => new AmountStackInfo(cost.uid, cost.count))]));
}
