using System.Runtime.CompilerServices;
using static PacketType;

static class GuildSkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_LERNING_KBN, () => new LerningGuildSkillRequest(), () => new LerningGuildSkillRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_SKILL_LIST, () => new GuildSkillListRequest(), () => new GuildSkillListResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_SKILL_USE, () => new GuildSkillUseRequest(), () => new GuildSkillUseResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_LEVEL_UP_CHECK, () => new GuildLevelUpCheckRequest(), () => new GuildLevelUpCheckResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_STYLE_USE, () => new GuildStyleUseRequest(), () => new GuildStyleUseResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_STYLE_LIST, () => new GuildStyleListRequest(), () => new GuildStyleListResponse());
    }
}
