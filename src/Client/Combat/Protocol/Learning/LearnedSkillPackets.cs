using System.Runtime.CompilerServices;
using static PacketType;

static class LearnedSkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_LERNING_SKILL_LOAD_KBN, () => new LerningSkillLoadRequest(), () => new LerningSkillLoadResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LERNING_SKILL_LERN_KBN, () => new LerningSkillLernRequest(), () => new LerningSkillLernResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LERNING_SKILL_RESET_KBN, () => new LerningSkillResetRequest(), () => new LerningSkillResetResponsePacket());
        PacketRegistry.Add(PACKET_SKILL_USE, () => new LerningSkillUseRequest(), () => new LerningSkillUseResponse());
        PacketRegistry.Add(PACKET_TYPE_SKILLBOOST_INFO, () => new SkillBoostInfoRequestPacket(), () => new SkillBoostInfoResponsePacket());
    }
}
