/// <summary>The player has seen that the final stage began.</summary>
public sealed class OPvPFinalFirstRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public OPvPFinalFirstRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_OFFICIAL_PVP_FINAL_FIRST;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPFinalFirstResponse : ResultResponsePacket;
