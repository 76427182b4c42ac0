/// <summary>The player has changed what it wears, and others may look at it.</summary>
public sealed class InspectionNotifyRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_INSPECTION_NOTIFY);

/// <summary>Lets others see how strong the character is, or not.</summary>
public sealed class InspectionDisplayRequestPacket(bool display) : RequestPacket
{
    public bool display = display;

    public InspectionDisplayRequestPacket() : this(false)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_INSPECTION_DISPLAY;

    public override void Body(Codec c) => c.Bool(ref display);
}

public sealed class InspectionDisplayResponsePacket : ResultResponsePacket;

public sealed class InspectionDisplayFlagRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_GET_INSPECTION_DISPLAY);

public sealed class InspectionDisplayFlagResponsePacket : ResponsePacket
{
    public bool isRelease;

    public override void Body(Codec c) => c.Bool(ref isRelease);
}
