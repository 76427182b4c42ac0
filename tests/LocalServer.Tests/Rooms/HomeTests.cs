using static ServerApiResult;

namespace LocalServer;

/// <summary>What happens in a home while its owner is there.</summary>
public sealed class HomeTests : TownTest
{
    const int Room = 30101, Cabin = 1, Lantern = 110011, Banner = 220031, Thimble = 1030101, Recipe = 1;

    Character Owner => Player.Character;

    public HomeTests()
    {
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Owner.Money = 1000;
        Player.Save();
        Running.Server.Characters.Save(Owner);
    }

    [Fact]
    public void FurnitureIsBoughtAndSoldAtHomeOnly()
    {
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Buy(Lantern));
        GoHome();
        var price = Running.Server.Tables.myRoomShopItemData.Find(Lantern)!.purchase_price;
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Lantern));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Buy(Lantern, -1));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Buy(Lantern, 99));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMMASTER, Buy(Blade));
        Assert.Equal((1000 - price, 1), (Owner.Money, Count(Lantern, InventoryType.MYROOM_FURNITURE)));

        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE, Sell(ItemOf(Blade)));
        var piece = Assert.Single(In(InventoryType.MYROOM_FURNITURE)).Uid;
        Assert.Equal(GAMEAPIRESULT_OK, Sell(piece));
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE, Sell(piece));
        Crash();
        Assert.Equal((1000 - price + Running.Server.Tables.itemData.Find(Lantern)!.sellPrice, 0), (Owner.Money, Count(Lantern, InventoryType.MYROOM_FURNITURE)));
    }

    [Fact]
    public void WhatIsMadeGoesOnOverARestartAndIsFetchedOnce()
    {
        Owner.MyRoom!.Crafts[0] = new() { Recipe = Recipe, End = Running.Now.AddMinutes(40) };
        Running.Server.Characters.Save(Owner);
        Give(Thimble, 5);
        Crash();
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_YET_FINISH, Fetch());
        Assert.Equal(40 * 60, Assert.Single(Peer.Ask<MyRoomGetCreateInfoResponsePacket>(new MyRoomGetCreateInfoRequestPacket()).ActiveSlotArray!).left_time);

        // Three of them are enough, a fourth would be wasted; and nothing else helps.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Thimble, 4));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Thimble, -1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Blade, 1));
        Assert.Equal(GAMEAPIRESULT_OK, Hurry(Thimble, 2));
        Assert.Equal(3, Count(Thimble));
        Running.Now = Running.Now.AddMinutes(10);
        Assert.Equal(GAMEAPIRESULT_OK, Fetch());
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX, Fetch());
        Assert.Equal((1, 30), (Count(Banner, InventoryType.MYROOM_FURNITURE), Owner.MyRoom!.Exp));
    }

    void GoHome()
    {
        Peer.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Room, 0, 0, 0, 0, Owner.No));
        Assert.Equal(Room, Peer.Enter(isLogin: false).inFieldNumber);
    }

    ServerApiResult Buy(int product, int count = 1) => Peer.Ask<MyRoomPurchaseFurniureResponsePacket>(new MyRoomPurchaseFurniureRequestPacket(product, count)).result;
    ServerApiResult Sell(long uid) => Peer.Ask<MyRoomSellFurniureResponsePacket>(new MyRoomSellFurniureRequestPacket(uid)).result;
    ServerApiResult Fetch() => Peer.Ask<MyRoomReceiveCreateItemResponsePacket>(new MyRoomReceiveCreateItemRequestpacket(0)).result;
    ServerApiResult Hurry(int item, int count) => Peer.Ask<MyRoomFurnitureBuildShorteningResponsePacket>(new MyRoomFurnitureBuildShorteningRequestPacket(0, item, count)).result;
}
