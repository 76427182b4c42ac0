/*
 * Compares guild messages with hexadecimal text in both directions: requests are written to bytes,
 * and replies are read from bytes into objects whose fields are then checked. The spaces in the
 * text only separate fields for the reader. Field widths differ between messages, so a value must
 * be spelled with the digits of its own field.
 */
using static PacketBytes;

/// <summary>
/// Messages about guilds have the right layout. The expected bytes are written by hand, because only they reveal a field in the wrong
/// position.
/// </summary>
public class GuildPacketsTests
{
    /// <summary>
    /// A missing optional flag is written as FF, and -3 as FFFFFFFD. In the guild info, the first
    /// text has a length of one byte and the second of two. A payment count takes four bytes alone
    /// but two in a list. Guardian materials share one leading count; omitted optional lists become
    /// FFFFFFFF and a zero of eight bytes, and with no materials only the count remains.
    /// </summary>
    public static TheoryData<RequestPacket, string> Requests => new()
    {
        { new GuildRecruitSetRequest { amount = 3, lv_min = 1, lv_max = 60, message = "A", policy = 2, min_fight_power = 7, max_fight_power = 8 },
            "00000000 03 0001 003C 0001 41 00000002 00000007 00000008" },
        { new GuildRecruitListRequestOrder(255, true, false), "000000FF 01 00" },
        { new GuildApplicationSetRequest(0, true, 7, null), "00000000 01 00000007 FF" },
        { new GuildApplicationSetRequest(5, false, 0, true), "00000005 00 00000000 01" },
        { new GuildInfoSetRequest(0, 0, "", "A"), "00000000 00000000 00 0001 41" },
        { new GuildGarageMovetoBagRequest(5, -3), "00000000 0000000000000005 FFFFFFFD" },
        { new GuildPaymentRequest(5, 3, true), "00000000 0000000000000005 00000003 01" },
        { new GuildPaymentListRequest([new() { uid = 5, count = 3 }]), "00000000 00000001 0000000000000005 0003" },
        { new GuildSkillUseRequest(7, 3600), "00000007 00000E10" },
        { new GuildLevelUpCheckRequest(), "02" },
        { new GuildMergeAnswerRequestPacket(5, 7, true), "00000005 00000007 01" },
        { new GuildGuardianDeliveUIDRequest(7, [new() { item_uid = 5, item_amount = 3 }]), "00000007 00000001 0000000000000005 0003" },
        { new GuildGuardianFacilityUpRequest(1, [5], [3]), "00000001 00000005 00000003 FFFFFFFF 0000000000000000" },
        { new GuildGuardianFacilityUpRequest(0, [], [], [], []), "00000000" },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void GuildRequestsMatchServerFormat(RequestPacket request, string bytes)
    {
        Assert.Equal(bytes.Replace(" ", ""), Write(request));
    }

    [Fact]
    public void GuildRecruitmentMessageIsReadCompletely()
    {
        // The name has a length of one byte (01 41), the message of two (0001 42). The level takes
        // two bytes, the amount one.
        var reply = Read<GuildRecruitListRespons>("01 00000007 01 41 0002 03 0001 003C 0001 42 01 00000009 00000004 00000005 00000006");
        var guild = Assert.Single(reply.infoS!);
        Assert.Equal((7, "A", 2, 3, 60, "B", 9, 4, 5, 6),
            (guild.guild_no, guild.name, guild.lv, guild.amount, guild.max_lv,
                guild.message, guild.guild_master_no, guild.policy, guild.min_fight_power, guild.max_fight_power));
        Assert.True(reply.exist_next);
    }

    [Fact]
    public void GuildSkillMessageIncludesRemainingTimeAndMemberCount()
    {
        // After the skill numbers come pairs of position and time, so 0001 000003E8 gives 1000 ms
        // to the second skill. The member counts carry no position and begin at the first skill.
        var skills = Read<GuildSkillListResponse>("0002 00000007 00000008 0001 0001 000003E8 0001 00000005").infoS!;
        Assert.Equal([(7, 0, 5), (8, 1000, 0)], skills.Select(skill => (skill.skill_no, skill.rest_ms, skill.member_cnt)));
        // Two member counts for a single skill cannot be assigned, so reading fails.
        Assert.Throws<InvalidDataException>(() => Read<GuildSkillListResponse>("0001 00000007 0000 0002 00000005 00000006"));
    }

    [Fact]
    public void GuildLevelUpMessageReadsEachConditionType()
    {
        // The type byte decides what follows: 3 an eight-byte number of points (64 is 100), 2 a
        // list of skills, 1 a two-byte member count.
        var conditions = Read<GuildLevelUpCheckResponse>("00000010 03 03 0000000000000064 00 02 00000001 00000007 01 00 01 0005 00").infoS!;
        Assert.Equal((100, 1, 5), (conditions[0].guild_point, conditions[1].skill_learn_cnt, conditions[2].member_cnt));
        Assert.Equal([7], conditions[1].skillarray!);
    }
}
