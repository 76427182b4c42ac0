/*
 * Registers factories for combat request packets when the module loads, with null as the last
 * argument of each call. PacketRegistry gets a lambda rather than an instance, so a packet is
 * constructed only when its factory runs.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class SkillRequests
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_HITATTACK, () => new HitAttackRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_HITDEFENSE, () => new HitDefenseRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ATTACK_SUMMON, () => new SummonAttackRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_HIT_SUMMON, () => new SummonHitRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ADJUSTMOVE, () => new AdjustMoveRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_CASTSPELL, () => new CastSpellRequestPacket(), null);
        // The deferred construction matters here: the packet reads the clock in a field
        // initializer, so an instance created at registration would carry the time of program
        // start.
        PacketRegistry.Add(PACKET_TYPE_INVOKESKILL, () => new InvokeSkillRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_AUTO_HUNT_CHANGE_STATUS, () => new AutoHuntChangeStatusRequest(), null);
    }
}
