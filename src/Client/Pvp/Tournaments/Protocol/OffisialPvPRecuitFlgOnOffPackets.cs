/// <summary>Turns on or off whether the player's team is recruiting members.</summary>
public sealed class OfficialPvPRecruitOnOffRequestPacket(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OffisialPvPRecuitFlgOnOffResponse : ResultResponsePacket;
