/// <summary>Names the character that will play. It has no reply.</summary>
public sealed class CharaChangeRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
