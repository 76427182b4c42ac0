/// <summary>The player has seen that the final stage began.</summary>
public sealed class OPvPFinalFirstRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPFinalFirstResponse : ResultResponsePacket;
