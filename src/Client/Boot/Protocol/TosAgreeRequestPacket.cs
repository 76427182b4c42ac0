/// <summary>The player agrees to the terms of service.</summary>
public sealed class TosAgreeRequestPacket : RequestPacket
{
    public override int packetId => (int)PacketType.PACKET_TYPE_TOS_AGREE;

    public override void Body(Codec c)
    {
    }
}
