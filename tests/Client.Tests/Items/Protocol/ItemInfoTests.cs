/// <summary>
/// Read turns hand-written hex text into bytes, runs Body and then Received on a new packet, and
/// the tests compare its fields with the numbers in the text. One test reads the whole weapon
/// record, the other a shortened copy of it. Integers have their highest byte first, so 0000000B is
/// 11.
/// </summary>
public class ItemInfoTests
{
    // Record of a weapon with two orbs. The levels and the options of the orbs come in opposite order.
    const string Weapon = """
        0000000000000005 00000001 0000000A 0000000B 0000000C 0000000D 00000001
        00000000 02 00000007 00000008 00000002 00000002 09
        00000003 00000000 00000000 00000000 01 00000002 0000000000000004
        0000000000000021 0000000000000022
        00000002 0000000000000021 01 00000005 0000000000000006 0000000000000022 00 00000000 0000000000000000
        0000000000000022 00000000  0000000000000021 00000001 00000003 3F800000 00000009
        0000000000000022 00000000  0000000000000021 00000001 00000002 00000001 00000002
        40000000
        """;

    [Fact]
    public void BeadDetailsAreMatchedByItemId()
    {
        var info = Read<ItemInfoWeaponResponsePacket>(Weapon);
        Assert.Equal((5L, 1, 11, 9, 3L, 2), (info.inUniqueNo, info.inUpgradeCount, info.inAtkToMob, (int)info.weapon_type, info.exp, info.limitOverData.limitOverLevel));
        Assert.Equal([0x21, 0x22], info.slot_item_uid!);
        // Orb 0x21 is first in the list of levels but second, behind the empty entry of 0x22, in
        // the next two lists. Matching by position would leave it without growth data.
        var orb = info.growSoulOrbDataDic[0x21];
        Assert.Equal((5, 3, 1f), (orb.soulOrbLevel, orb.growInfoS![0].growType, orb.growInfoS[0].growValue));
        Assert.Equal([1, 2], orb.growInfoS[0].optionValuesS!);
        Assert.Equal((2f, default), (info.min_guaranteed_rate, info.getDate));
    }

    [Fact]
    public void ShortItemDetailsLeaveMissingFieldsEmpty()
    {
        // The cut is behind the weapon type. The slot count 2 has been read by then, but not the
        // ids, so the array has two entries.
        var info = Read<ItemInfoWeaponResponsePacket>(Weapon[..Weapon.IndexOf("09\n", StringComparison.Ordinal)] + "09");
        Assert.Equal((0L, 2, 0, 0f), (info.exp, info.slot_item_uid!.Length, info.growSoulOrbDataDic.Count, info.min_guaranteed_rate));
        // 7FFFFFFF is the largest int and nothing follows it. That must be an error, not a missing
        // field.
        Assert.Throws<InvalidDataException>(() => Read<ItemInfoClothingResponsePacket>("0000000000000005 00000001 00000000 00000000 00000000 00000000 00 7FFFFFFF"));
    }

    static T Read<T>(string bytes) where T : ResponsePacket, new()
    {
        var packet = new T();
        packet.Body(Codec.Reader(Convert.FromHexString(string.Concat(bytes.Where(char.IsAsciiHexDigit)))));
        packet.Received();
        return packet;
    }
}
