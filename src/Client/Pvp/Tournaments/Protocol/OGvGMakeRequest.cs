/// <summary>Registers the player's guild for a tournament.</summary>
public sealed class OGvGMakeRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}
