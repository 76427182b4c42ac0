public sealed class SiegeMakeAllianceRequest : EmptyRequestPacket;

public sealed class SiegeMakeAllianceResponse : ResultResponsePacket;
