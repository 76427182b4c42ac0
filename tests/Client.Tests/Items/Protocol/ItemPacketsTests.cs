/*
 * Requests are written to hex and compared with expected text, and responses are read from hex
 * text and compared field by field. Write and Read do the conversion, so a test holds only the
 * values and the bytes. The request cases come from one table that feeds a single theory. The
 * response tests mostly send messages that end early, which shows what a field holds when its
 * bytes are missing.
 */
using static PacketBytes;

/// <summary>
/// Messages about items have the right layout. The expected bytes are written by hand, because only they reveal a field in the wrong
/// position.
/// </summary>
public class ItemPacketsTests
{
    /// <summary>
    /// The width of a field depends on the message. An inventory type takes four bytes in
    /// InventoryItemDumpRequestPacket but one in GarageMovetoBagRequest, and the count before a
    /// list takes one byte or four. An amount of 40000 is sent whole as 00009C40 where four bytes
    /// are available, but is limited to 7FFF, which is 32767, where there are only two. A null list
    /// is written like an empty one. ItemBuildup2Request sends both ids before both amounts, while
    /// ItemRefineUpRequestPacket puts each amount behind its id.
    /// </summary>
    public static TheoryData<RequestPacket, string> Requests => new()
    {
        { new InventoryUseRequestPacket(5, true, 3), "0000000000000005 01 00000003" },
        { new InventoryDumpRequestPacket(5, 40000), "0000000000000005 00009C40" },
        { new InventoryItemDumpRequestPacket(5, 2, InventoryType.SUBBAG), "0000000000000005 00000002 00000005" },
        { new GarageMovetoBagRequest(5, -3, InventoryType.GARAGE, InventoryType.BAG), "0000000000000005 FFFFFFFD 02 01" },
        { new SellSomeItemsRequestPacket([5, 6], [1, 2]), "00000002 0000000000000005 00000001 0000000000000006 00000002" },
        { new ItemSellHistoryByPageRequest(2), "0E 00000002 0011" },
        { new ItemSellHistoryBuybackRequest(1, 5, 7), "00000001 0000000000000005 00000007" },
        { new CommonCaseByPageRequest(0), "0F 00000000 0011" },
        { new CommonCasePutOutRequest(5, InventoryType.GARAGE), "0000000000000005 02" },
        { new ElementCaseInRequest(5, 1), "0000000000000005 00000001 0F FFFFFFFF" },
        { new ElementCaseOutRequest(5, 1, 15), "0000000000000005 00000001 0F" },
        { new ElementCaseByPageRequest(1), "11 00000001 0011" },
        { new BadStatusResistCaseMarkingRequest(5), "0000000000000005 FFFFFFFF" },
        { new BadStatusResistCaseByPageRequest(1), "12 00000001 0011" },
        { new BankDepositRequest(1000), "00000000 00000000000003E8" },
        { new OpenSomeSetBoxsPacket(5, 2), "0000000000000005 00000002" },
        { new CreatinRequest(7, [], CreatinRequest.CreationMode.Evolution, null, true, null), "00000007 00 02 00 01 00000000" },
        { new CreatinRequest(7, [5], CreatinRequest.CreationMode.Npc, [new(6, 0, 40000)], false, [9]),
            "00000007 01 0000000000000005 01 01 0000000000000006 7FFF 00 00000001 00000009" },
        { TwoCrafts(), "00000002 00000007 01 01 0000000000000005 00 00 00000000 01 0000000000000006 00 00 00000000" },
        { new CreationListForSkillRequest(3, 7, [5]), "00000003 00000007 01 0000000000000005 00" },
        { new ItemBuildup2Request(5, [new(6, 1), new(7, 2)]), "0000000000000005 00000002 0000000000000006 0000000000000007 0001 0002" },
        { new ItemRefineUpRequestPacket(5, [new(6, 1), new(7, 2)]), "0000000000000005 00000002 0000000000000006 0001 0000000000000007 0002" },
        { new GrowSoulOrbBuildUpRequestPacket(5, InventoryType.GARAGE, 8, [new(6, 40000)]), "0000000000000005 02 0000000000000008 00000001 0000000000000006 7FFF" },
        { new BuildArosalRequest(5, 6, [], [new(7, 1)], []), "0000000000000005 0000000000000006 00 01 0000000000000007 0001 00" },
        { new WeaponSlotInstallingRequest(5, 1, 0, 0, 6, 0), "0000000000000005 00000001 00000000 00000000 0000000000000006 0000000000000000" },
        { new WeaponSlotInstallingRequest(5, 0, 2, 3, 0, 7), "0000000000000005 00000000 00000002 00000003 0000000000000000 0000000000000007" },
        { new CrystalCaseByPageRequest(1), "10 00000001 0011" },
        { new PenaltyItemPayRequestPacket([new(6, 1)], PenaltyItemGetInfoResponsePacket.PenaltyType.Upgrade), "00000001 0000000000000006 0001 00000001" },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void ItemRequestsMatchServerFormat(RequestPacket request, string bytes)
    {
        // The spaces in the expected text only separate the fields for the reader.
        Assert.Equal(bytes.Replace(" ", ""), Write(request));
    }

    [Fact]
    public void ShortItemResponsesUseDefaultsForMissingFields()
    {
        // After the first four bytes come two stacks of equal layout: inventory type, a number,
        // unique id and count. The first is the source, with type 2 for the garage, and the second
        // is the target.
        var moved = Read<GarageMovetoBagRespons>("00000010 00000002 00000007 0000000000000005 00000001 00000001 00000007 0000000000000006 00000003");
        Assert.Equal((InventoryType.GARAGE, 1, 6L, 3),
            (moved.fromItemInfo.inventoryType, moved.fromItemInfo.itemCount, moved.toItemInfo.itemUniqueNo, moved.toItemInfo.itemCount));
        // The count is missing here and must become -1, not 0. The pattern with var matches any
        // value, so it only gives the packet a name and both fields come from one read.
        Assert.Equal((true, -1), Read<ItemSellHistoryBuybackResponsePacket>("00000010 01") is var back ? (back.sendGarage, back.buyBackCount) : default);
        Assert.Equal([(5L, 60L)], Read<EnableItemSpecialBuffResponsePacket>("00000010 00000001 0000000000000005 000000000000003C").infoList!.Select(info => (info.itemUid,
            info.remainingTime)));
        // The time 3C is 60 and belongs to the head, which is site 2.
        Assert.Equal(60, Read<ItemSpecialBuffResponsePacket>("00000010 00000002 000000000000003C").remainingTimes[EquipSite.Head]);
        // The same site comes twice. The second time must not silently replace the first.
        Assert.Throws<InvalidDataException>(() => Read<ItemSpecialBuffResponsePacket>("00000010 00000002 000000000000003C 00000002 000000000000003C"));

        // Six floats are sent. Fire is the first and dark the sixth, and the soulgem values would
        // follow them, so they stay 0.
        var elements = Read<ElementCaseGetAddStatusResponse>("3F800000 00000000 00000000 00000000 00000000 40000000");
        Assert.Equal((1f, 2f, 0f), (elements.regist_fire, elements.regist_dark, elements.soulgem_regist_fire));
        // The first list has the count 0 and the second the count 1. Its entry is attribute 2 with
        // two floats, 2 and 0.5, and value is the latter.
        var high = Read<HighElementCaseGetStatusResponsePacket>("00000000 00000001 00000002 40000000 3F000000");
        Assert.Equal((0, 2, 0.5f), (high.up_statusS!.Length, high.resist_statusS![0].attribute, high.resist_statusS[0].value));
        // Nineteen floats of 1 are sent. The field resist_restrictDash lies behind them and
        // therefore stays 0.
        var conditions = Read<BadStatusResistCaseGetAddStatusResponse>(string.Concat(Enumerable.Repeat("3F800000", 19)));
        Assert.Equal((1f, 1f, 0f), (conditions.resist_curse, conditions.resist_atkSpdDown, conditions.resist_restrictDash));
    }

    [Fact]
    public void CraftingMessageListsAllResultCodesBeforeItemNumbers()
    {
        // The count 2 is followed by two groups of result, amount and garage flag, then the recipe
        // number 7, and only then the item numbers 500 and 600. They are matched to the groups by
        // position. The amount is unsigned, so FFFF is 65535 and not -1.
        var made = Read<CreationListResponsePacket>("00000002 00000010 FFFF 01 00000016 0000 00 00000007 000001F4 00000258");
        Assert.Equal([(16, 65535, true, 500), (22, 0, false, 600)],
            made.list!.Select(craft => ((int)craft.result, craft.amount, craft.created_in_garage, craft.item_no)));
        Assert.Equal(7, made.recipe_no);
    }

    /// <summary>
    /// Each call of Add appends one craft with its own materials. The recipe number and the mode
    /// are written once, before the first craft.
    /// </summary>
    static CreatinListRequest TwoCrafts()
    {
        var request = new CreatinListRequest(7, CreatinRequest.CreationMode.Npc);
        request.Add([5]);
        request.Add([6]);
        return request;
    }
}
