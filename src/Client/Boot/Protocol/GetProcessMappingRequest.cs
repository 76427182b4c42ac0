/// <summary>Request for the server processes of a server group.</summary>
public sealed class GetProcessMappingRequest(int server_group_no) : RequestPacket
{
    public int server_group_no = server_group_no;

    public override void Body(Codec c) => c.I32(ref server_group_no);
}
