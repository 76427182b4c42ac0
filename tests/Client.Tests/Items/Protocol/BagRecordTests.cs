using static InventoryListResponsePacket;
using Part = (int Since, string Bytes, System.Func<InventoryListResponsePacket.Bag, object?> Field, object? Told);
using static PacketBytes;

/// <summary>
/// Each version of the item record has the right layout, byte by byte. A version contains all fields that were added up to it.
/// </summary>
public class BagRecordTests
{
    const string Day = "0000018BCFE56800";
    static readonly DateTime Moment = new DateTime(2023, 11, 14, 22, 13, 20, DateTimeKind.Utc).ToLocalTime();

    static readonly Part[] Start =
    [
        (0, "0000000000000101", bag => bag.itemUniqueNo, 0x101L),
        (0, "00000102", bag => bag.itemNo, 0x102),
        (0, "00000103", bag => bag.itemCount, 0x103),
    ];

    // Order of the item's values in the message: additional defence directly follows the normal defence, and unknown values come last.
    static readonly Part[] Statuses =
    [
        (0, "00000108", bag => bag.monster_type, 0x108),
        (0, "00000109", bag => bag.type_release_character_no, 0x109),
        (0, "0003 00000063 00000001 00000005 00000014 0000000D 0000001E",
            bag => string.Join(' ', bag.additional_status_array!.Select(status => $"{(int)status.status_type}:{status.status_value}")), "13:30 5:20 99:1"),
        (0, "0000010B", bag => bag.tradeState, 0x10B),
    ];

    static Part[] Power(int since) =>
    [
        (since, "00000000", bag => bag.upgrade_count, 1),
        (since, "0000010D", bag => bag.atkToPlayer, 0x10D),
        (since, "0000010E", bag => bag.atkToMob, 0x10E),
        (since, "0000010F", bag => bag.matkToPlayer, 0x10F),
        (since, "00000110", bag => bag.matkToMob, 0x110),
        (since, "00000111", bag => bag.defToPlayer, 0x111),
        (since, "00000112", bag => bag.mdefToPlayer, 0x112),
    ];

    static Part[] Slots(int since) =>
    [
        (since, "00000002", bag => bag.slot_cap, 2),
        (since, "00000001", bag => bag.slot_cnt, 1),
        (since, "00000118 00000119", bag => bag.slot_item_no, new[] { 0x118, 0x119 }),
    ];

    static Part Orb(int since) => (since, "01 00000005 0000000000000006 00000001 00000002 3F800000 00000002 00000007 00000008",
        bag => bag.growSoulOrbData is { growInfoS: [var first, ..] } orb
            ? $"{orb.soulOrbLevel} {orb.soulOrbExp} {first.growType} {first.optionValuesS?[1]}" : "", "5 6 2 8");

    static readonly Part[] End =
    [
        (15, "40000000", bag => bag.min_guaranteed_rate, 2f),
        (17, Day, bag => bag.getDate, Moment),
        (18, "01 00000003", bag => bag.refineData, new RefineData { isEnableRefine = true, refineLevel = 3 }),
        (19, "0000012E", bag => bag.defToMob, 0x12E),
        (19, "0000012F", bag => bag.mdefToMob, 0x12F),
    ];

    static readonly Part[] First =
    [
        .. Start,
        (0, "0001", bag => bag.locked, true),
        (0, "00000105", bag => bag._released_character_no, 0x105),
        (0, "FF 07", bag => bag.arousal_count, (byte)7),
        .. Statuses, .. Power(0),
        (0, "FFFFFFFD", bag => bag.adjusted_exp, -3L),
        (0, "00000114", bag => bag._originElement, 0x114),
        (0, "15", bag => bag.weapon_type, (byte)0x15),
        (0, "FFFFFFFE", bag => bag.exp, -2L),
        .. Slots(0),
        (0, "01", bag => bag.enable_mail_attach, true),
        (0, "01", bag => bag.enable_trade, true),
        (0, "0000011C FFFFFFFF", bag => bag.sellHistoryData.historyIndex, 0x11C),
        (0, Day, bag => bag.sellHistoryData.sellDate, Moment),
        (0, "01", bag => bag.enable_peltomarket, true),
        (0, "20", bag => bag.cash_type, (byte)0x20),
        (0, "00000001 0141", bag => bag.commonCaseData.crystalCaseMarkingChr, new[] { "A" }),
        (0, "00000001 0142", bag => bag.commonCaseData.elementCaseMarkingChr, new[] { "B" }),
        (0, "01", bag => bag.isRestrictEquip, true),
        (0, "00000001 0143", bag => bag.commonCaseData.badStatusResistCaseMarkingChr, new[] { "C" }),
        (0, "01 00000003 0000000000000126", bag => bag.limitOverData, new LimitOverData { isEnableLimitOver = true, limitOverLevel = 3, limitOverExp = 0x126 }),
        (0, "0000000000000127", bag => bag.sellHistoryData.sellTotalPrice, 0x127L),
        (0, "0000000000000128 0000000000000129", bag => bag.slot_item_uid, new[] { 0x128L, 0x129L }),
        Orb(0),
        (0, "0000012B", bag => bag.rift_release_character_no, 0x12B),
        .. End,
    ];

    static readonly Part[] Second =
    [
        .. Start,
        (0, "01", bag => bag.locked, true),
        (0, "00000105", bag => bag._released_character_no, 0x105),
        (0, "00000107", bag => bag.arousal_count, (byte)7),
        .. Statuses, .. Power(3),
        (3, "00000114", bag => bag._originElement, 0x114),
        (3, "FFFFFFFE", bag => bag.exp, -2L),
        .. Slots(3),
        (4, "01", bag => bag.enable_mail_attach, true),
        (4, "01", bag => bag.enable_trade, true),
        (5, "0000011C", bag => bag.sellHistoryData.historyIndex, 0x11C),
        (5, "0000000000000127", bag => bag.sellHistoryData.sellTotalPrice, 0x127L),
        (5, Day, bag => bag.sellHistoryData.sellDate, Moment),
        (6, "01", bag => bag.enable_peltomarket, true),
        (7, "00000001 0141", bag => bag.commonCaseData.crystalCaseMarkingChr, new[] { "A" }),
        (7, "00000001 0142", bag => bag.commonCaseData.elementCaseMarkingChr, new[] { "B" }),
        (8, "01", bag => bag.isRestrictEquip, true),
        (9, "00000001 0143", bag => bag.commonCaseData.badStatusResistCaseMarkingChr, new[] { "C" }),
        (10, "01 00000003 0000000000000126", bag => bag.limitOverData, new LimitOverData { isEnableLimitOver = true, limitOverLevel = 3, limitOverExp = 0x126 }),
        Orb(12),
        (12, "0000000000000128 0000000000000129", bag => bag.slot_item_uid?.Sum(), 0x251L),
        // Values of an orb that is not in the preceding list of orbs are ignored.
        (12, "00000002 0000000000000021 01 00000004 0000000000000000 0000000000000022 01 00000009 0000000000000000" +
            "0000000000000022 00000001 00000003 3F800000 00000000 0000000000000099 00000001 00000004 3F800000 00000000",
            bag => $"{bag.growSoulOrbDataDic?[0x21].soulOrbLevel} {bag.growSoulOrbDataDic?[0x22].growInfoS?[0].growType} {bag.growSoulOrbDataDic?.Count}", "4 3 2"),
        (13, "0000012B", bag => bag.rift_release_character_no, 0x12B),
        .. End,
    ];

    [Theory]
    [InlineData(14)]
    [InlineData(15)]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(19)]
    public void ItemRecordOfEachVersionIsReadCompletely(int version) => Check<InventoryListByPageResponsePacket>(First, version);

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    [InlineData(10)]
    [InlineData(11)]
    [InlineData(12)]
    [InlineData(13)]
    [InlineData(16)]
    [InlineData(19)]
    public void SecondGenerationItemRecordOfEachVersionIsReadCompletely(int version) => Check<InventoryListByPageVer2ResponsePacket>(Second, version);

    static void Check<T>(Part[] parts, int version) where T : ItemPageResponsePacket, new()
    {
        var body = $"{version:X4} 00000064 00000000 00000001 00000003 00000001" + string.Concat(parts.Where(part => part.Since <= version).Select(part => part.Bytes));
        var codec = Codec.Reader(Convert.FromHexString(body.Replace(" ", "")));
        var page = new T();
        page.Body(codec);
        Assert.Equal((0, 100, 1, 3), (codec.Left, page.capacity, page.splitIdx, page.maxSplit));
        var item = Assert.Single(page.dataS);
        foreach (var part in parts)
            Assert.Equal(part.Since <= version ? part.Told : part.Field(new()), part.Field(item));
    }

    [Fact]
    public void ItemListMessageAddsDetailsOnlyForLockedOrModifiedItems()
    {
        const string items = "0000000A 00000002 0000000000000005 00000007 00000001 0000000000000006 00000008 00000003";
        var plain = Read<GarageListResponsePacket>(items);
        Assert.Equal((10, 2, null, false), (plain.capacity, plain.dataS.Length, plain.dataS[1].arousal_count, plain.dataS[1].locked));

        var full = Read<InventoryListResponsePacket>(items
            + "0001 0001  0001 0000 00000009  0001 0000 00  0001 0001 04  0001 0000 00000002 00000003  0001 0001 0001 00000006 00000005  0001 0001 00000008");
        var first = full.inBag[0];
        var second = full.inBag[1];
        Assert.Equal((false, 9, 2, 3, 0), (first.locked, first._released_character_no, first.monster_type, first.type_release_character_no, first.tradeState));
        Assert.Equal((true, 4, 5, 8), (second.locked, second.arousalCount, second.additional_status_array![0].status_value, second.tradeState));
        Assert.Throws<InvalidDataException>(() => Read<InventoryListResponsePacket>(items + "0001 0002"));
    }
}
