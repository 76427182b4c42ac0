using System.Runtime.CompilerServices;
using static PacketType;

static class GuildSkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<LerningGuildSkillRequest, LerningGuildSkillRespons>(PACKET_TYPE_GUILD_LERNING_KBN);
        PacketRegistry.Add<GuildSkillListRequest, GuildSkillListResponse>(PACKET_TYPE_GUILD_SKILL_LIST);
        PacketRegistry.Add<GuildSkillUseRequest, GuildSkillUseResponse>(PACKET_TYPE_GUILD_SKILL_USE);
        PacketRegistry.Add<GuildLevelUpCheckRequest, GuildLevelUpCheckResponse>(PACKET_TYPE_GUILD_LEVEL_UP_CHECK);
        PacketRegistry.Add<GuildStyleUseRequest, GuildStyleUseResponse>(PACKET_TYPE_GUILD_STYLE_USE);
        PacketRegistry.Add<GuildStyleListRequest, GuildStyleListResponse>(PACKET_TYPE_GUILD_STYLE_LIST);
    }
}
