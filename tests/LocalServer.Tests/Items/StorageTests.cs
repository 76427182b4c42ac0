/*
 * Checks moving items between bag and storage, where items go when the bag is full, and buying
 * back sold items. Some tests send requests as a client, others call the player's Bag directly to
 * reach cases such as a reward of several items. Full-bag tests put wool in before calling
 * FillBag, so that more wool still fits on its pile while a new item finds no place.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class StorageTests : TownTest
{
    const int DryStone = 3040051;

    [Fact]
    public void ItemsCanBeMovedBetweenBagAndStorage()
    {
        var wool = Give(Wool, 5);
        // The blade is worn, and worn equipment cannot be stored.
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Move(ItemOf(Blade), -1).result);
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Move(Give(DryStone, 1), -1).result);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Move(wool, -6).result);
        // A positive amount takes an item out of storage, and this wool is still in the bag.
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Move(wool, 1).result);

        var part = Move(wool, -2);
        Assert.Equal((InventoryType.BAG, 3, InventoryType.GARAGE, 2),
            (part.fromItemInfo.inventoryType, part.fromItemInfo.itemCount, part.toItemInfo.inventoryType, part.toItemInfo.itemCount));
        // The 3 join the 2 already stored, so the reply reports a pile of 5.
        Assert.Equal(5, Move(wool, -3).toItemInfo.itemCount);
        Crash();
        var stored = Assert.Single(Peer.Ask<GarageListByPageResponsePacket>(new GarageListByPageRequest(InventoryType.GARAGE, 0)).dataS);
        Assert.Equal((Wool, 5), (stored.itemNo, stored.itemCount));
        // The pile keeps its ID on the way back to the bag.
        Assert.Equal(stored.itemUniqueNo,
            Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(stored.itemUniqueNo, 5, InventoryType.GARAGE, InventoryType.BAG)).toItemInfo.itemUniqueNo);
    }

    /// <summary>All items of a reward go to the same inventory, because the player is told about only one.</summary>
    [Fact]
    public void ItemsOfOneRewardGoToSameInventory()
    {
        Give(Wool, 1);
        FillBag();
        (ItemElement, int)[] reward = [(Server.Tables.itemData.Find(Blade)!, 1), (Server.Tables.itemData.Find(Wool)!, 2)];
        // The wool alone would still fit on its pile, but the blade needs a place of its own, so
        // both go to the storage.
        Assert.Equal(InventoryType.GARAGE, Player.Bag.Trade([], reward, overflow: InventoryType.GARAGE));
        Assert.Equal((1, 2, 1), (Count(Wool), Count(Wool, InventoryType.GARAGE), Count(Blade, InventoryType.GARAGE)));
    }

    [Fact]
    public void BagExpansionItemCanBeReceivedWithFullBag()
    {
        var pocket = Server.Tables.itemData.values.First(item => item.itemsubKind == BagSize.Places.Expansion);
        Give(Wool, 1);
        FillBag();
        Player.Bag.Hand(Server.Tables.itemData.Find(Blade)!);
        // The bag has no place for another blade, as the refusal below shows, but an expansion
        // item is accepted all the same.
        Assert.True(Player.Bag.Add(pocket, 1));
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Wool)!, 1));
        Assert.False(Player.Bag.Add(Server.Tables.itemData.Find(Blade)!, 1));
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(ItemOf(pocket.itemNo), false, 0)).inResult);
        // Using the expansion item made room for the blade refused before.
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Blade)!, 1));
    }

    [Fact]
    public void FurnitureTakenFromStorageGoesToHomeStorage()
    {
        Player.Bag.Add(Server.Tables.itemData.Find(360011)!, 1, InventoryType.GARAGE);
        var lamp = Assert.Single(In(InventoryType.GARAGE));
        // The request names the bag as its target, but the server redirects furniture to the home
        // storage.
        Assert.Equal(InventoryType.MYROOM_FURNITURE, Move(lamp.Uid, 1).toItemInfo.inventoryType);
    }

    [Fact]
    public void SoldItemCanBeBoughtBack()
    {
        var wool = Give(Wool, 5);
        Peer.Ask<SelResponsePacket>(new SelRequestPacket(wool, 4));
        // Read after the sale, so the buyback price can be checked as a difference from it.
        var money = Player.Character.Money;
        var sold = Assert.Single(Peer.Ask<ItemSellHistoryByPageResponsePacket>(new ItemSellHistoryByPageRequest(0)).dataS);
        Assert.Equal((Wool, 4, 4 * 9, running.Now.LocalDateTime), (sold.itemNo, sold.itemCount, sold.sellHistoryData.sellTotalPrice, sold.sellHistoryData.sellDate));

        Player.Character.Money = 0;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, BuyBack().result);
        Player.Character.Money = money;
        Assert.Equal((GAMEAPIRESULT_OK, false, 4), BuyBack() is var back ? (back.result, back.sendGarage, back.buyBackCount) : default);
        // Buying back costs the 4 * 9 = 36 received for the sale, and the 4 return to the single
        // wool left, under its old ID.
        Assert.Equal((money - 36, 5), (Player.Character.Money, Server.Items.Find(Player.Character, wool)!.Count));
        // The entry is gone after one buyback, so it cannot be used twice.
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, BuyBack().result);

        ItemSellHistoryBuybackResponsePacket BuyBack() =>
            Peer.Ask<ItemSellHistoryBuybackResponsePacket>(new ItemSellHistoryBuybackRequest(sold.sellHistoryData.historyIndex, sold.itemUniqueNo, sold.itemNo));
    }

    /// <summary>
    /// Both directions name the same two inventories. The sign of the amount decides: negative
    /// stores the item, positive takes it out.
    /// </summary>
    GarageMovetoBagRespons Move(long uid, int amount) =>
        Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(uid, amount, InventoryType.GARAGE, InventoryType.BAG));
}
