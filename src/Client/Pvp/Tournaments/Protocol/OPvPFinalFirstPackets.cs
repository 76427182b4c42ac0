/// <summary>Tells the server that the player has seen the start of the final rounds.</summary>
public sealed class OPvPFinalFirstRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPFinalFirstResponse : ResultResponsePacket;
