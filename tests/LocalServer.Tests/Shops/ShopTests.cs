using static ServerApiResult;

namespace LocalServer;

public sealed class ShopTests : IDisposable
{
    const int Tea = 1010027, Blade = 2010011, Bow = 2010031, Cap = 3010011, Wool = 4010021;

    readonly RunningServer running = new(isGame: true);
    readonly Peer peer;

    public ShopTests()
    {
        peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        running.EmptyBag(Player);
        Player.Character.AddMoney(1000, running.Server);
        Player.Save();
    }

    Player Player => running.Server.World.Players.First(player => player.Character.Name == "Rowan");

    public void Dispose()
    {
        peer.Dispose();
        running.Dispose();
    }

    [Theory]
    [InlineData(Tea, 3, GAMEAPIRESULT_OK)]
    [InlineData(Tea, 0, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(Tea, -5, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(Tea, int.MaxValue, GAMEAPIRESULT_TOO_MANY_AMOUNT)]
    [InlineData(Tea, 67, GAMEAPIRESULT_TOO_LOW_MONEY)]
    [InlineData(Wool, 1, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData(1, 1, GAMEAPIRESULT_NO_SUCH_ITEMMASTER)]
    public void GoodsHaveTheirPrice(int item, int amount, ServerApiResult result)
    {
        Assert.Equal(result, Buy(item, amount));
        running.Kill();
        using var again = Peer.SignedIn(running, peer.Account);
        again.Enter();
        var (money, bought) = result == GAMEAPIRESULT_OK ? (1000 - 3 * 15, 3) : (1000, 0);
        Assert.Equal(money, again.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inAccountMoney);
        Assert.Equal(bought, again.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest()).dataS.Where(stack => stack.itemNo == item).Sum(stack => stack.itemCount));
    }

    [Fact]
    public void AFullBagTakesNothingMore()
    {
        Player.Character.AddMoney(100_000, running.Server);
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Blade, 97));
        peer.Wait<BagFullIconNotifyResponsePacket>();
        var money = Player.Character.Money;
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Buy(Tea, 1));
        Assert.Equal(money, Player.Character.Money);
        Assert.Equal(GAMEAPIRESULT_OK, Sell(ItemOf(Blade, last: true), 1));
        peer.Wait<BagFreeIconNotifyResponsePacket>();
    }

    [Fact]
    public void OnlyWhatIsFreeCanBeSold()
    {
        Player.Bag.Add(running.Server.Tables.itemData.Find(Wool)!, 5);
        var wool = ItemOf(Wool);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Sell(wool, 6));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Sell(wool, -1));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Sell(wool + 1000, 1));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Sell(ItemOf(Blade), 1));
        Assert.Equal(GAMEAPIRESULT_OK, peer.Ask<ItemLockResponse>(new ItemLockRequest(wool, true)).result);
        Assert.Equal(GAMEAPIRESULT_ITEM_LOCKED, Sell(wool, 1));
        peer.Ask<ItemLockResponse>(new ItemLockRequest(wool, false));
        var sold = peer.Ask<SellSomeItemsResponsePacket>(new SellSomeItemsRequestPacket([wool, wool], [2, 3]));
        Assert.Equal((GAMEAPIRESULT_OK, 2, 1000 + 5 * 9), (sold.result, sold.successSellItems!.Length, (int)Player.Character.Money));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Sell(wool, 1));
    }

    [Fact]
    public void ClothesChangeNumbersAndLooks()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Linden"), channel: 1);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == peer.Entry.inSeatNumber);
        foreach (var item in (int[])[Cap, Bow])
            Player.Bag.Add(running.Server.Tables.itemData.Find(item)!, 1);
        var before = peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());

        Assert.Equal(PacketResult.PACKET_RES_OK, PutOn(ItemOf(Cap)));
        Assert.Equal(Cap, other.Wait<EquipReloadResponse>(worn => worn.seatId == peer.Entry.inSeatNumber).CapsItemNo);
        Assert.Equal(before.inMaxHP + 10, peer.Wait<ChrStatResponsePacket>(status => status.inAddDefToMob == before.inAddDefToMob + 1).inMaxHP);
        Assert.Equal(ItemOf(Cap), peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).inEquipItemList[(int)EquipListResponsePacket.EquipParts.Head]);

        Assert.Equal(PacketResult.PACKET_RES_NG, PutOn(ItemOf(Bow)));
        Player.Character.Level = 3;
        Assert.Equal(PacketResult.PACKET_RES_OK, PutOn(ItemOf(Bow)));
        Assert.Equal(PacketResult.PACKET_RES_NG, PutOn(ItemOf(Blade), EquipPutOnRequestPacket.EquipPoint.LeftWeapon));
        Assert.Equal(PacketResult.PACKET_RES_OK, peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(ItemOf(Bow), 0)).inResult);
        Assert.Equal(PacketResult.PACKET_RES_NG, peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(ItemOf(Bow), 0)).inResult);
        Assert.Equal(0, other.Wait<EquipReloadResponse>(worn => worn.Weapon1ItemNo != Blade && worn.Weapon1ItemNo != Bow).Weapon1ItemNo);
    }

    long ItemOf(int no, bool last = false)
    {
        var items = running.Server.Items.In((int)InventoryType.BAG, Player.Character).FindAll(item => item.No == no);
        return items[last ? ^1 : 0].Uid;
    }

    ServerApiResult Buy(int item, int amount) => peer.Ask<BuyResponsePacket>(new BuyRequestPacket(item, amount)).result;

    ServerApiResult Sell(long uid, int amount) => peer.Ask<SelResponsePacket>(new SelRequestPacket(uid, amount)).result;

    PacketResult PutOn(long uid, EquipPutOnRequestPacket.EquipPoint point = EquipPutOnRequestPacket.EquipPoint.Auto) =>
        peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, point, 0)).inResult;
}
