/*
 * Makes the messages for learned skills and skill boosts known to PacketRegistry, pairing each
 * request type with its response type under one packet type. The module initializer runs when the
 * module loads, so no other code has to call it.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class LearnedSkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<LerningSkillLoadRequest, LerningSkillLoadResponsePacket>(PACKET_TYPE_LERNING_SKILL_LOAD_KBN);
        PacketRegistry.Add<LerningSkillLernRequest, LerningSkillLernResponsePacket>(PACKET_TYPE_LERNING_SKILL_LERN_KBN);
        PacketRegistry.Add<LerningSkillResetRequest, LerningSkillResetResponsePacket>(PACKET_TYPE_LERNING_SKILL_RESET_KBN);
        PacketRegistry.Add<LerningSkillUseRequest, LerningSkillUseResponse>(PACKET_SKILL_USE);
        PacketRegistry.Add<SkillBoostInfoRequestPacket, SkillBoostInfoResponsePacket>(PACKET_TYPE_SKILLBOOST_INFO);
    }
}
