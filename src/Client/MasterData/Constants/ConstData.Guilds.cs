// Guilds.
public sealed partial class ConstData
{
    public int guildDefaultMaxMember => GetValue("GuildDefaultMaxMember", 10);
    public int guildCreateCostMoney => GetValue("GuildCreateCostMoney", 5000);
    public int guildCreateNeedLv => GetValue("GuildCreateNeedLv", 10);
    public int guildRoomCreateRank => GetValue("GuildRoomCreateRank", 999);
    public int guildRoomCreateGP => GetValue("GuildRoomCreateGP", 99999);
    public int guildNameChangePoint => GetValue("GuildNameChangePoint", 99999);
    public int guildBoardTextMax => GetValue("GuildBulletBoardMsgMaxCount", 200);
    public int guildNoticeTextMax => GetValue("GuildNoticeTextMaxCount", 500);
    public int guildSubMasterMax => GetValue("GuildSubMasterMax", 2);
}
