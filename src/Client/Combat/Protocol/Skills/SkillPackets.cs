using System.Runtime.CompilerServices;
using static PacketType;

static class SkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_HITATTACK, () => new HitAttackRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_HITDEFENSE, () => new HitDefenseRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ATTACK_SUMMON, () => new SummonAttackRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_HIT_SUMMON, () => new SummonHitRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_HIT_THIRDATTACK_KBN, () => new ThirdAttackRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ADJUSTMOVE, () => new AdjustMoveRequestPacket(), () => new AdjustMoveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CASTSPELL, () => new CastSpellRequestPacket(), () => new CastSpellResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVOKESKILL, () => new InvokeSkillRequestPacket(), () => new InvokeSkillResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVOKESKILL_WITH_DIRECTION, () => new InvokeSkillWithDirectionRequestPacket(), () => new InvokeSkillWithDirectionResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_HITSKILL, null, () => new HitSkillResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_AUTO_HUNT_CHANGE_STATUS, () => new AutoHuntChangeStatusRequest(), () => new AutoHuntChageStatusResponse());
    }
}
