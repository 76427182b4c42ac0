/// <summary>Asks for the processes of a server group.</summary>
public sealed class GetProcessMappingRequest(int server_group_no) : RequestPacket
{
    public int server_group_no = server_group_no;

    public GetProcessMappingRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GET_MAPPING;

    public override void Body(Codec c) => c.I32(ref server_group_no);
}
