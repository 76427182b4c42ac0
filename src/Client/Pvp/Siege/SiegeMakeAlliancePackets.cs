public sealed class SiegeMakeAllianceRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_SIEGE_MAKE_ALLIANCE);

public sealed class SiegeMakeAllianceResponse : ResultResponsePacket;
