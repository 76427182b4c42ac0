/// <summary>Tells the server what auto-play does: nothing, lead the way, or hunt.</summary>
public sealed class AutoHuntChangeStatusRequest(int status) : RequestPacket
{
    public byte autorun_status = (byte)status;

    public AutoHuntChangeStatusRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_AUTO_HUNT_CHANGE_STATUS;

    public override void Body(Codec c) => c.U8(ref autorun_status);
}
