using System.Text;

/// <summary>Messages whose layout has changed over the years are read in all their versions.</summary>
public class FeaturePacketsTests
{
    // Reads a message from hexadecimal digits. A text in single quotes, such as 'ab', stands for the length of the text followed by its
    // letters.
    static T Read<T>(string bytes) where T : Packet, new() => PacketBytes.Read<T>(string.Concat(bytes.Split(' ').Select(part =>
        part is ['\'', .. var text, '\''] ? $"{text.Length:X2}{Convert.ToHexString(Encoding.ASCII.GetBytes(text))}" : part)));

    const string Guild = "01 00000007 'G' 0003 00000000 00000009 0000 02 00000008 'a' 0005 01 0001 00 00 00000009 'b' 0006 02 0001 01 01";

    [Fact]
    public void OldGuildMessageIsReadWithoutLoginDetails()
    {
        var guild = Read<GuildInfoGetRespons>(Guild);
        Assert.Equal((7, "G", 3, "b"), (guild.info.guild_no, guild.info.name, guild.info.lv, guild.guild_master_info.name));
        Assert.False(guild.guild_master_info.login_active);
    }

    [Theory]
    [InlineData("00", 0, 0)]
    [InlineData("01 01 02 03 04 05 06 07 08 09", 1, 6)]
    public void GuildAbilitiesAreReadFromBothMessageParts(string abilities, int garage, int facility)
    {
        var later = abilities == "00" ? "" : " 06 07";
        var guild = Read<GuildInfoGetRespons>($"{Guild} 01 00 00 01 02 {abilities} 00 02{later} 0000000000000000 0000000000000001");
        Assert.Equal((garage, facility), (guild.info.garage_lv, guild.info.ability_facility_lv));
        Assert.Equal((true, 2, 2), (guild.guild_master_info.login_active, guild.guild_master_info.login_channel, guild.guild_master_info.sub_leader_flg));
        Assert.NotEqual(default, guild.guild_master_info.login_date);
    }

    [Fact]
    public void QuestCompletionMessageListsRewardsWithoutCountField()
    {
        var report = PacketBytes.Read<QuestFinishRequest>(PacketType.PACKET_TYPE_QUEST_FINISH, "0000000C 0000000000000001 0000000000000002 01 00000005");
        Assert.Equal((12, true, 5), (report.quest_id, report.useOpenItem, report.campaign_id));
        Assert.Equal([1L, 2], report.finishItemSelect);
    }

    [Theory]
    [InlineData("02 0001 00000064 01 00000005 03 0007 'p' 00000103", 100, 0x103)]
    [InlineData("02 0001 00000064 01 00000005 03 0007 'p' 00000103 0000000200000000", 0x2_0000_0000, 0x103)]
    public void LargeScoresAndJobIdsAreReadFromMessageEnd(string bytes, long score, int job)
    {
        var team = Assert.Single(Read<TechnicalBattleRankingResponsePacket>(bytes).multi_dataS!);
        Assert.Equal((score, job, 7), (team.points.score, team.memberS![0].job_no, team.memberS[0].level));
    }

    [Fact]
    public void ItemListMarksLockedAndBoundItems()
    {
        var list = Read<GarageListResponsePacket>("00000014 00000002 0000000000000001 00000064 00000003 "
            + "0000000000000002 00000065 00000001 0001 0001 0001 0000 00000009 0001 0000 01");
        Assert.Equal("1 100x3 False 9, 2 101x1 True 0",
            string.Join(", ", list.dataS.Select(item => $"{item.itemUniqueNo} {item.itemNo}x{item.itemCount} {item.locked} {item._released_character_no}")));
    }

    [Fact]
    public void SecondTeamRecordInTournamentMessageReplacesFirst()
    {
        const string numbers = "00000001 00000002 00000003 00000004";
        var team = Read<OffisialPvPGetTeaminfoResponse>($"00000001 'old' 00000005 'x' {numbers} 00000011 'new' 00000006 'y' {numbers}").infoS;
        Assert.Equal((17, "new", 6, "y", 3), (team.team_no, team.team_name, team.leader_no, team.leader_name, team.member_num));
    }
}
