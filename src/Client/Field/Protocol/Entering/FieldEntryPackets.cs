/*
 * Registers the packets for entering, leaving and changing maps. The module initializer runs
 * before other code of the module uses its types, so the registry is filled without an explicit
 * call.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class FieldEntryPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The request is paired with the V2 response; the older response is registered only as a
        // reply.
        PacketRegistry.Add<MobfieldInRequest, MobfieldInResponseV2>(PACKET_TYPE_MOBFIELDIN_V2);
        PacketRegistry.AddReply<MobfieldInResponse>(PACKET_TYPE_MOBFIELDIN);
        PacketRegistry.Add<MobfieldOutRequest, MobfieldOutResponse>(PACKET_TYPE_MOBFIELDOUT);
        PacketRegistry.Add<MobfieldInfoRequest, MobfieldInfoRespons>(PACKET_TYPE_MOBFIELD_INFO);
        PacketRegistry.AddReply<MobfieldChangeResponsePacket>(PACKET_TYPE_MOBFIELDCHANGE);
        PacketRegistry.AddReply<ForceShowSessionResponse>(PACKET_TYPE_FORCE_CLIENT_SHOW_SESSION);
    }
}
