/*
 * Compares character messages with the exact bytes of the server's format. Requests and responses
 * are written out and compared as hexadecimal text, while the list of deleted characters is read
 * from such text and checked field by field.
 */
using static PacketBytes;

public class CharacterPacketsTests
{
    /// <summary>
    /// Numbers have their highest byte first, and spaces only separate fields.
    /// JobModifyRequest(0x103, 5) gives the low byte 03, then 5, then the full 00000103, because
    /// one byte cannot hold 0x103. Text follows a two-byte length: "Ai" is 0002 4169.
    /// </summary>
    public static TheoryData<Packet, string> Layouts => new()
    {
        { new JobModifyRequest(0x103, 5), "03 00000005 00000103" },
        { new ChangeNameByItemRequest(7, "Ai"), "0000000000000007 0002 4169" },
        { new CanChangeNameResponse { result = ServerApiResult.GAMEAPIRESULT_OK, rest_sec = 60 }, "00000010 0000003C" },
        { new ChrGenderChangeResponse { result = ServerApiResult.GAMEAPIRESULT_OK, gender = 1, face_type = 4, hair_type = 0x105 }, "00000010 01 04 0105" },
        { new HairSalonModifyRequest(0x107, 2, 3, -1, true), "01 02 03 FFFF 01 0107" },
        { new DeleteChrResurrectionRequest(3, 9), "00000003 0000000000000009" },
        { new AchieveEventRequest(AchieveEvent.NPC_TALK, 7), "0003 0000000000000007" },
        { new AchieveGainRequest(7), "00000007 01" },
        { new AchieveGainResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, gainInventoryType = InventoryType.GARAGE, failed_item_nos = [9] },
            "00000010 02 00000001 00000009" },
    };

    [Theory]
    [MemberData(nameof(Layouts), DisableDiscoveryEnumeration = true)]
    public void CharacterMessagesMatchServerFormat(Packet packet, string bytes)
    {
        Assert.Equal(bytes.Replace(" ", ""), Write(packet));
    }

    /// <summary>
    /// Without the tail, the job is the single byte 07. With it, the last four bytes, 00000107,
    /// take precedence.
    /// </summary>
    [Theory]
    [InlineData("", 7, false)]
    [InlineData("00 00000000 00 00000000 00 00000000 01 00000058 00000107", 0x107, true)]
    public void DeletedCharacterMessageKeepsLooksAndLargeJobId(string tail, int job, bool hasLastAccessory)
    {
        // Consecutive numbers make a field's value show its position: head_no must be the tenth.
        var numbers = string.Concat(Enumerable.Range(1, 20).Select(number => $"{number:X8}"));
        var reply = new DeleteChrListResponse();
        reply.Body(Codec.Reader(Convert.FromHexString($"0502 01 00000009 0141 0028 07 00000002{numbers}{tail}".Replace(" ", ""))));
        var character = Assert.Single(reply.characterInfo!);
        Assert.Equal((9, "A", 40, job, 2), (character.number, character.name, character.level, character.feature_no, character.reincarnationCount));
        Assert.Equal((1, 10, 11, 12, 13, 18),
            (character.sex_no, character.head_no, character.avatarTops_no, character.avatarBottoms_no, character.avatarHead_no, character.avatarAccessoryCapacity));
        Assert.Equal(hasLastAccessory, character.avatarAccessoryHAvailable);
    }
}
