/// <summary>Selects the character to play. The server does not respond.</summary>
public sealed class CharaChangeRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
