using System.Runtime.CompilerServices;
using static PacketType;

static class FieldEntryPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOBFIELDIN_V2, () => new MobfieldInRequest(), () => new MobfieldInResponseV2());
        PacketRegistry.Add(PACKET_TYPE_MOBFIELDIN, null, () => new MobfieldInResponse());
        PacketRegistry.Add(PACKET_TYPE_MOBFIELDOUT, () => new MobfieldOutRequest(), () => new MobfieldOutResponse());
        PacketRegistry.Add(PACKET_TYPE_MOBFIELD_INFO, () => new MobfieldInfoRequest(), () => new MobfieldInfoRespons());
        PacketRegistry.Add(PACKET_TYPE_MOBFIELDCHANGE, null, () => new MobfieldChangeResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_FORCE_CLIENT_SHOW_SESSION, null, () => new ForceShowSessionResponse());
    }
}
