/*
 * Tests the helpers that pay costs from the bag, count items, equip gear, refresh item details and
 * find the money limit. The pure helpers are called directly. Those that talk to the server run as
 * tasks on NetManager against a FakeServer, and GameLoop.Step carries requests and replies until
 * the callback has stored a result. The item table is shared, so the constructor fills it and
 * Dispose empties it.
 */
using static EquipPutOnRequestPacket;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

public sealed class BelongingsTests : GameTest
{
    const int Axe = 1, GreatAxe = 2, Shield = 3, Belt = 4;

    readonly FakeServer _server;

    public BelongingsTests()
    {
        _server = new();
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = Axe, itemKind = NewItemKind.WEAPON, dualEquip = true },
            new ItemElement { itemNo = GreatAxe, itemKind = NewItemKind.WEAPON },
            new ItemElement { itemNo = Shield, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.SHIELD },
            new ItemElement { itemNo = Belt, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.BELT });
    }

    public override void Dispose()
    {
        GlobalResources.instance.itemData.Clear();
        base.Dispose();
    }

    [Theory]
    [InlineData(250, "1x9")]
    [InlineData(300, "1x10")]
    [InlineData(301, "1x10 3x1")]
    [InlineData(310, "1x10 3x2")]
    [InlineData(311, "")]
    [InlineData(0, "")]
    public void CostIsPaidWithFirstSufficientItems(long need, string taken)
    {
        // Item 1 is worth 30 and item 3 is worth 5, while item 2 is worth nothing and item 4 has
        // no count. A need of 250 takes nine of item 1, as eight give only 240. A need of 301 uses
        // up 10 x 30 and adds one of item 3. All of it is worth 310, so 311 yields no items rather
        // than a part payment.
        Bag[] items = [new() { itemNo = 1, itemCount = 10 }, new() { itemNo = 2, itemCount = 50 }, new() { itemNo = 4 }, new() { itemNo = 3, itemCount = 2 }];
        var cost = CommonUtil.SearchCostItems(items, need, item => item.itemCount > 0, item => item.itemNo switch { 1 => 30, 3 => 5, _ => 0 });
        Assert.Equal(taken, string.Join(' ', cost.Select(item => $"{item.itemNo}x{item.itemCount}")));
    }

    [Fact]
    public void ItemsAreCountedByKind()
    {
        var counts = CommonUtil.MargeInventoryInfoToItemElement(
            [new() { itemNo = 7, itemCount = 2 }, new() { itemNo = 5, itemCount = 1 }, new() { itemNo = 7, itemCount = 3 }]);
        // Counts for item 7 add up to 2 + 3 = 5, and kinds keep the order in which they first
        // appear.
        Assert.Equal([(7, 5), (5, 1)], counts.Select(pair => (pair.itemNo, pair.count)));
    }

    [Theory]
    [InlineData(Shield, Axe, EquipPoint.LeftWeapon)]
    [InlineData(Shield, GreatAxe, null)]
    [InlineData(Shield, 0, null)]
    [InlineData(Belt, GreatAxe, EquipPoint.Belt1)]
    public void ShieldRequiresOneHandedWeapon(int item, int weapon, EquipPoint? point)
    {
        new SceneObject("MyPlayer").Add<PlayerController>();
        _server.Answer<EquipListRequestPacket>(_ =>
        {
            var worn = new EquipListResponsePacket();
            // The worn weapon's unique number matches a bag entry below, which is how its kind can
            // be looked up. Weapon 0 gives 100, which matches nothing and so stands for an empty
            // hand.
            worn.inEquipItemList[0] = 100 + weapon;
            return worn;
        }).Answer<EquipPutOnRequestPacket>(_ => new EquipPutOnResponsePacket { inResult = (PacketResult)16 });
        EquipPutOnResponsePacket? result = null;
        Bag[] bag = [new() { itemUniqueNo = 100 + Axe, itemNo = Axe }, new() { itemUniqueNo = 100 + GreatAxe, itemNo = GreatAxe }];
        NetManager.inst.StartTask(CommonUtil.ItemEquip(reply => result = reply, new() { itemNo = item, itemUniqueNo = 9 }, bag));
        for (var i = 0; i < 5; i++)
            GameLoop.Step();
        // The server always answers 16, so a result of 0 together with no recorded request shows
        // that the refusal was made on the client.
        Assert.Equal(point is null ? 0 : 16, (int)result!.inResult);
        Assert.Equal(point, _server.Received.OfType<EquipPutOnRequestPacket>().SingleOrDefault()?.outEquipPoint);
    }

    [Fact]
    public void ItemDetailsAreUpdatedFromServer()
    {
        _server.Answer<ItemInfoRequestPacket>(request => new ItemInfoWeaponResponsePacket { inUniqueNo = request.outUniqueNo, inUpgradeCount = 7, inAtkToPlayer = 70 });
        Bag? result = null;
        NetManager.inst.StartTask(CommonUtil.UpdateItemInfo(item => result = item, new() { itemNo = Axe, itemUniqueNo = 5, itemCount = 1 }));
        // This packet concerns item 4 and must not be taken as the reply for item 5.
        _server.Push(new ItemInfoWeaponResponsePacket { inUniqueNo = 4, inUpgradeCount = 2 });
        for (var i = 0; i < 3; i++)
            GameLoop.Step();
        // The count of 1 comes from the bag entry passed in, since the packet sets none.
        Assert.Equal((5L, 7, 70, 1), (result!.Value.itemUniqueNo, result.Value.upgrade_count, result.Value.atkToPlayer, result.Value.itemCount));
    }

    [Theory]
    [InlineData(0, 999)]
    [InlineData(13, 2000)]
    [InlineData(14, 2000)]
    [InlineData(9 | 2, 999)]
    public void AllSubscriptionsTogetherRaiseMoneyLimit(int courses, long limit)
    {
        // The courses are bits: 13 is 8 + 4 + 1 and 14 is 8 + 4 + 2, which both raise the limit,
        // while 11 is 8 + 2 + 1 and does not. The account object outlives the test, so the old
        // value is put back even if the assertion fails.
        var held = AccountInfo.inst.user_course_types;
        GlobalResources.instance.constData.Fill(["MoneyMax", "999", "2000"]);
        AccountInfo.inst.user_course_types = courses;
        try { Assert.Equal(limit, CommonUtil.GetMaxMoney()); }
        finally
        {
            AccountInfo.inst.user_course_types = held;
            GlobalResources.instance.constData.Clear();
        }
    }
}
