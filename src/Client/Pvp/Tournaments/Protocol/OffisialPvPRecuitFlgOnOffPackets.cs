/// <summary>Begins or ends to look for members.</summary>
public sealed class OfficialPvPRecruitOnOffRequestPacket(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public OfficialPvPRecruitOnOffRequestPacket() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_OFFICIAL_PVP_RECRUIT_ON_OFF;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OffisialPvPRecuitFlgOnOffResponse : ResultResponsePacket;
