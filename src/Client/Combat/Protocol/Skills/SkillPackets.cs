/*
 * Registers the message types for hits, casting and invoking skills when the module loads. Some
 * packet types have only a request, one has only a reply, and the others pair both under the same
 * number. SkillPushes attaches the handlers for several of the responses registered here.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class SkillPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // These reports are registered without a response type.
        PacketRegistry.AddRequest<HitAttackRequestPacket>(PACKET_TYPE_HITATTACK);
        PacketRegistry.AddRequest<HitDefenseRequestPacket>(PACKET_TYPE_HITDEFENSE);
        PacketRegistry.AddRequest<SummonAttackRequestPacket>(PACKET_TYPE_ATTACK_SUMMON);
        PacketRegistry.AddRequest<SummonHitRequestPacket>(PACKET_TYPE_HIT_SUMMON);
        PacketRegistry.AddRequest<ThirdAttackRequestPacket>(PACKET_TYPE_HIT_THIRDATTACK_KBN);
        // From here on, a packet type serves both directions: the request reports the player's own
        // action, and the response describes a character by seat number.
        PacketRegistry.Add<AdjustMoveRequestPacket, AdjustMoveResponsePacket>(PACKET_TYPE_ADJUSTMOVE);
        PacketRegistry.Add<CastSpellRequestPacket, CastSpellResponsePacket>(PACKET_TYPE_CASTSPELL);
        PacketRegistry.Add<InvokeSkillRequestPacket, InvokeSkillResponsePacket>(PACKET_TYPE_INVOKESKILL);
        PacketRegistry.Add<InvokeSkillWithDirectionRequestPacket, InvokeSkillWithDirectionResponsePacket>(PACKET_TYPE_INVOKESKILL_WITH_DIRECTION);
        // The only entry here without a request type.
        PacketRegistry.AddReply<HitSkillResponsePacket>(PACKET_TYPE_HITSKILL);
        PacketRegistry.Add<AutoHuntChangeStatusRequest, AutoHuntChageStatusResponse>(PACKET_TYPE_AUTO_HUNT_CHANGE_STATUS);
    }
}
