/// <summary>Switches on or off whether the player's team looks for members.</summary>
public sealed class OfficialPvPRecruitOnOffRequestPacket(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OffisialPvPRecuitFlgOnOffResponse : ResultResponsePacket;
