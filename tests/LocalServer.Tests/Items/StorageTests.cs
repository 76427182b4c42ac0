using static ServerApiResult;

namespace LocalServer;

public sealed class StorageTests : TownTest
{
    const int DryStone = 3040051, EmberRing = 3040021, Charm = 3040041;

    [Fact]
    public void TheGarageTakesAndGives()
    {
        var wool = Give(Wool, 5);
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Move(ItemOf(Blade), -1).result);
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Move(Give(DryStone, 1), -1).result);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Move(wool, -6).result);
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Move(wool, 1).result);

        var part = Move(wool, -2);
        Assert.Equal((InventoryType.BAG, 3, InventoryType.GARAGE, 2), (part.fromItemInfo.inventoryType, part.fromItemInfo.itemCount, part.toItemInfo.inventoryType, part.toItemInfo.itemCount));
        Assert.Equal(5, Move(wool, -3).toItemInfo.itemCount);
        Crash();
        var stored = Assert.Single(Peer.Ask<GarageListByPageResponsePacket>(new GarageListByPageRequest()).dataS);
        Assert.Equal((Wool, 5), (stored.itemNo, stored.itemCount));
        Assert.Equal(stored.itemUniqueNo, Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(stored.itemUniqueNo, 5, InventoryType.GARAGE, InventoryType.BAG)).toItemInfo.itemUniqueNo);
    }

    [Fact]
    public void WhatWasSoldCanBeBoughtBack()
    {
        var wool = Give(Wool, 5);
        Peer.Ask<SelResponsePacket>(new SelRequestPacket(wool, 4));
        var money = Player.Character.Money;
        var sold = Assert.Single(Peer.Ask<ItemSellHistoryByPageResponsePacket>(new ItemSellHistoryByPageRequest(0)).dataS);
        Assert.Equal((Wool, 4, 4 * 9, Running.Now.LocalDateTime), (sold.itemNo, sold.itemCount, sold.sellHistoryData.sellTotalPrice, sold.sellHistoryData.sellDate));

        Player.Character.Money = 0;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, BuyBack().result);
        Player.Character.Money = money;
        Assert.Equal((GAMEAPIRESULT_OK, false, 4), BuyBack() is var back ? (back.result, back.sendGarage, back.buyBackCount) : default);
        Assert.Equal((money - 36, 5), (Player.Character.Money, Running.Server.Items.Find(Player.Character, wool)!.Count));
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, BuyBack().result);

        ItemSellHistoryBuybackResponsePacket BuyBack() =>
            Peer.Ask<ItemSellHistoryBuybackResponsePacket>(new ItemSellHistoryBuybackRequest(sold.sellHistoryData.historyIndex, sold.itemUniqueNo, sold.itemNo));
    }

    [Fact]
    public void CasesCountWhatFitsThem()
    {
        var (ring, charm, wool) = (Give(EmberRing, 1), Give(Charm, 1), Give(Wool, 1));
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_LOAD, PutIn(ring));
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_LOAD, Peer.Ask<CommonCaseLoadCheckResponsePacket>(new CommonCaseLoadCheckRequest()).result);
        Peer.Ask<CommonCaseInventoryLoadResponsePacket>(new CommonCaseInventoryLoadRequest());
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_ITEMMAS_PERMISSION, GAMEAPIRESULT_ITEM_NOTFOUND_UID], new[] { ring, charm, wool, ring }.Select(PutIn));

        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Mark(ring));
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING], new[] { charm, charm }.Select(Mark));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ElementCaseInResponse>(new ElementCaseInRequest(ring, 1, 3)).result);
        Assert.Equal(0.05f, Peer.Ask<BadStatusResistCaseGetAddStatusResponse>(new BadStatusResistCaseGetAddStatusRequest()).resist_sleep);
        Assert.Equal(0.05f, Peer.Ask<CharacterBuffAffectInfoResponsePacket>(new CharacterBuffAffectInfoRequestPacket()).total.addSleepResistRate);
        var fire = Assert.Single(Peer.Ask<HighElementCaseGetStatusResponsePacket>(new HighElementCaseGetStatusRequest()).resist_statusS!);
        Assert.Equal((1, 2f, 0.02f), (fire.attribute, fire.level, fire.value));
        Assert.Equal([0, 0, 0, ring, 0, 0, 0, 0, 0, 0], Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).elementCaseAffectList!);

        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING, Peer.Ask<CommonCasePutOutResponsePacket>(new CommonCasePutOutRequest(charm, InventoryType.BAG)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<BadStatusResistCaseUnMarkingResponse>(new BadStatusResistCaseUnMarkingRequest(charm)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CommonCasePutOutResponsePacket>(new CommonCasePutOutRequest(charm, InventoryType.GARAGE)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ElementCaseOutResponse>(new ElementCaseOutRequest(ring, 1, (int)InventoryType.BAG)).result);
        Assert.Empty(Peer.Ask<CommonCaseByPageResponsePacket>(new CommonCaseByPageRequest(0)).dataS);
        Assert.Equal(ring, ItemOf(EmberRing));

        ServerApiResult PutIn(long uid) => Peer.Ask<CommonCasePutInResponsePacket>(new CommonCasePutInRequest(uid)).result;
        ServerApiResult Mark(long uid) => Peer.Ask<BadStatusResistCaseMarkingResponse>(new BadStatusResistCaseMarkingRequest(uid)).result;
    }

    GarageMovetoBagRespons Move(long uid, int amount) =>
        Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(uid, amount, InventoryType.GARAGE, InventoryType.BAG));
}
