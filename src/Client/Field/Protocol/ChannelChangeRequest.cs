/// <summary>The player goes to another channel of the field. The client leaves by itself and logs in there.</summary>
public sealed class ChannelChangeRequest : RequestPacket
{
    public override int packetId => (int)PacketType.PACKET_TYPE_CHANNEL_CHANGE;

    public override void Body(Codec c)
    {
    }
}
